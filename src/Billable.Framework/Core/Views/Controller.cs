/*
 * Shows a model by taking a view from the subclass's ProvideView and updating it with that model.
 * Subclasses decide where views come from and how they are freed, and can use RegisterView to hear
 * of a view's destruction.
 */
using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;

namespace Billable.Framework.Core.Views;

/// <summary>Hands out views of one type for models of one type.</summary>
public abstract class Controller<TModel, TView> : Component, IController, IInitializable, IDisposable
    where TModel : class, IModel
    where TView : View<TModel>
{
    public abstract void Initialize();

    public abstract void Dispose();

    public abstract TView? Find(Predicate<TModel> criteria);

    public abstract bool FreeView(IModel? model);

    public abstract bool FreeView(IUpdatableView? view);

    /// <summary>
    /// A model of another type becomes null here, and a view is still provided and updated with
    /// null.
    /// </summary>
    IUpdatableView IController.Show(IModel? model) => Show(model as TModel);

    public virtual TView Show(TModel? model)
    {
        var view = ProvideView();
        view.UpdateView(model);
        return view;
    }

    public TView Show(TModel? model, Node parent)
    {
        var view = Show(model);
        // Parented first, because the local position and scale set below are relative to the
        // parent.
        view.Node.SetParent(parent);
        view.Transform.LocalPosition = Vector3.Zero;
        view.Transform.Rotation = Quaternion.Identity;
        view.Transform.LocalScale = Vector3.One;
        return view;
    }

    protected abstract TView ProvideView();

    protected void RegisterView(TView view) => view.DestroyedCallbacks += OnViewDestroyed;

    protected void UnregisterView(View<TModel> view) => view.DestroyedCallbacks -= OnViewDestroyed;

    /// <summary>
    /// An override that skips the base call leaves the handler subscribed.
    /// </summary>
    protected virtual void OnViewDestroyed(View<TModel> view) => UnregisterView(view);
}
