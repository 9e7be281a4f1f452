/*
 * Shows models through views borrowed from the ObjectPool on the same node, typed only as
 * IUpdatableView, so that one pool can serve several kinds of model. Show takes an element and
 * gives it the model; FreeView clears the view and hands its node back. No list of shown views is
 * kept here: searches read the pool's elements each time.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Framework.Core.Pools;

namespace Billable.Framework.Core.Views;

/// <summary>Shows models of any type with views from the pool on its own node. The game does not use it.</summary>
public sealed class GenericPooledController : Component, IController, IInitializable, IDisposable
{
    public ObjectPool Pool => field ??= Node.Require<ObjectPool>();

    private IEnumerable<Node> InUse =>
        Pool.PooledElements.Where(element => element is { IsUsed: true, SceneObject.IsAlive: true }).Select(e => e.SceneObject);

    public void Initialize() => Pool.Initialize();

    public void Dispose() => Pool.Dispose();

    public IUpdatableView Show(IModel? model)
    {
        Initialize();
        var view = Pool.Provide().Require<IUpdatableView>();
        view.UpdateView(model);
        return view;
    }

    public bool FreeView(IModel? model)
    {
        // A null model counts as freed already. Without this test, ReferenceEquals(null, null)
        // would match the first element that shows nothing, and that one would be freed.
        if (model is null)
            return true;
        var view = Pool
            .PooledElements.Select(element => element.SceneObject.Get<IUpdatableView>())
            .FirstOrDefault(view => ReferenceEquals(view?.BaseModel, model));
        return view is not null && FreeView(view);
    }

    public bool FreeView(IUpdatableView? view)
    {
        view?.Clean();
        return view is null || Pool.Free(view.ViewObject);
    }

    public void FreeAll()
    {
        Initialize();
        // InUse is evaluated lazily over the pool's own elements, so the whole list is taken
        // before freeing starts to touch them.
        foreach (var node in InUse.ToList())
            FreeView(node.Get<IUpdatableView>());
    }

    public Node? Find(Func<Node, bool> criteria) => InUse.FirstOrDefault(criteria);

    /// <summary>
    /// A view without a model is skipped, so the criteria never receive null.
    /// </summary>
    public TView? Find<TModel, TView>(Predicate<TModel> criteria)
        where TModel : class, IModel
        where TView : View<TModel> =>
        InUse.Select(node => node.Get<TView>()).FirstOrDefault(view => view?.Model is { } model && criteria(model));
}
