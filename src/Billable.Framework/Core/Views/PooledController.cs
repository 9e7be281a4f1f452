using Billable.Framework.Core.Pools;

namespace Billable.Framework.Core.Views;

/// <summary>A controller that draws its views from a pool. The game does not use it.</summary>
public class PooledController<TModel, TView> : Controller<TModel, TView>
    where TModel : class, IModel
    where TView : View<TModel>
{
    /// <summary>By default the pool on the controller's own node.</summary>
    public ObjectPool Pool
    {
        get => field ??= Node.Require<ObjectPool>();
        init;
    }

    public override void Initialize() => Pool.Initialize();

    /// <summary>The pool and its views stay: they belong to the scene.</summary>
    public override void Dispose() => GC.SuppressFinalize(this);

    public override TView? Find(Predicate<TModel> criteria)
    {
        Initialize();
        return Pool
            .PooledElements.Where(element => element.IsUsed)
            .Select(element => element.SceneObject.Get<TView>())
            .FirstOrDefault(view => view?.Model is { } model && criteria(model));
    }

    public override bool FreeView(IModel? model)
    {
        if (model is not TModel)
            return true;
        var view = Pool
            .PooledElements.Select(element => element.SceneObject.Get<TView>())
            .FirstOrDefault(view => ReferenceEquals(view?.Model, model));
        return view is not null && FreeView(view);
    }

    public override bool FreeView(IUpdatableView? view)
    {
        if (view is not TView)
            return true;
        view.Clean();
        return Pool.Free(view.ViewObject);
    }

    public void FreeAll()
    {
        Initialize();
        Pool.FreeAll();
    }

    protected override TView ProvideView()
    {
        Initialize();
        return Pool.Provide().Require<TView>();
    }

    protected override void OnViewDestroyed(View<TModel> view)
    {
        base.OnViewDestroyed(view);
        Pool.Unregister(view.Node);
    }
}
