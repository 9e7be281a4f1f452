using System.Numerics;
using Billable.Engine.Tree;

namespace Billable.Framework.Core.Views;

/// <summary>A controller with a single view, which shows whichever model came last. The game does not use it.</summary>
public class MonoController<TModel, TView> : Controller<TModel, TView>
    where TModel : class, IModel
    where TView : View<TModel>
{
    public Template? ViewTemplate { get; init; }

    public Node? ViewParent { get; init; }

    /// <summary>A view already in the scene, used in place of one made from the template.</summary>
    public TView? InitialView { get; init; }

    public TView? View { get; private set; }

    public override void Initialize() => View = InitialView ?? View;

    public override void Dispose()
    {
        View?.Node.Destroy();
        View = null;
        GC.SuppressFinalize(this);
    }

    public override TView? Find(Predicate<TModel> criteria) => View;

    public bool FreeView() => FreeView(View);

    public override bool FreeView(IModel? model) => View is not null && ReferenceEquals(View.Model, model) && FreeView(View);

    public override bool FreeView(IUpdatableView? view)
    {
        if (view is null)
            return true;
        view.Clean();
        view.ViewObject.SetParent(null);
        view.ViewObject.Active = false;
        view.ViewObject.Transform.Position = Vector3.Zero;
        return true;
    }

    protected override TView ProvideView()
    {
        if (View is not null)
            return View;
        var template =
            ViewTemplate ?? throw new InvalidOperationException($"{GetType().Name} has neither a view nor a template.");
        var node = template.Instantiate(ViewParent ?? Node);
        node.Transform.Position = Vector3.Zero;
        View = node.Require<TView>();
        return View;
    }
}
