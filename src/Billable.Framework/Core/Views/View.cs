/*
 * Binds a component to one model: UpdateView wakes the node, stores the model and lets the
 * subclass draw it in Show. The untyped members cast with "as", so Show must cope with null.
 */
using Billable.Engine.Tree;

namespace Billable.Framework.Core.Views;

/// <summary>A component that shows one model. A model of another type counts as none.</summary>
public abstract class View<T> : Component, IUpdatableView, IUpdatableView<T>
    where T : class, IModel
{
    public event Action<View<T>>? DestroyedCallbacks;

    public T? Model { get; private set; }

    public IModel? BaseModel
    {
        get => Model;
        // Changes the model alone; nothing is redrawn until UpdateView is called.
        set => Model = value as T;
    }

    public Node ViewObject => Node;

    public void UpdateView(IModel? model) => UpdateView(model as T);

    public virtual void UpdateView(T? model)
    {
        Node.Active = true;
        // Stored before Show runs, so that a subclass can already read the new value from Model.
        Model = model;
        Show(model);
    }

    public virtual void Clean() => Model = null;

    protected abstract void Show(T? model);

    protected override void OnDestroyed() => DestroyedCallbacks?.Invoke(this);
}
