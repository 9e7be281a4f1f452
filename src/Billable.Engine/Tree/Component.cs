using Billable.Engine.Diagnostics;
using Billable.Engine.Routines;

namespace Billable.Engine.Tree;

/// <summary>Behaviour or data on a <see cref="Tree.Node"/>. An error in a hook is logged and stops nothing else.</summary>
public abstract class Component
{
    private Node? _node;
    private List<Routine>? _routines;
    private bool _created;

    public Node Node => _node ?? throw new InvalidOperationException($"This {GetType().Name} is not on a node yet.");

    public Transform Transform => Node.Transform;

    public Stage Stage => Node.Stage;

    public bool IsAlive => _node?.IsAlive ?? true;

    public bool Enabled
    {
        get;
        set
        {
            field = value;
            RefreshActivity();
        }
    } = true;

    /// <summary>Enabled, on a node that is active in the tree.</summary>
    public bool IsActive { get; private set; }

    internal bool HasStarted { get; set; }

    internal bool IsScheduled { get; set; }

    /// <summary>Starts a routine that ends when this component's node is deactivated or destroyed.</summary>
    public Routine StartRoutine(IEnumerable<Wait> steps)
    {
        _routines ??= [];
        _routines.RemoveAll(static routine => !routine.IsRunning);
        return Stage.Routines.Start(steps, _routines);
    }

    public void StopRoutines()
    {
        if (_routines is not { Count: > 0 } routines)
            return;
        _routines = null;
        foreach (var routine in routines)
            routine.Stop();
    }

    internal void AttachTo(Node node) =>
        _node = _node is null
            ? node
            : throw new InvalidOperationException($"This {GetType().Name} is already on '{_node.Path}'.");

    internal void Create()
    {
        _created = true;
        Log.Guard(static c => c.OnCreated(), this);
    }

    internal void RefreshActivity()
    {
        var active = _created && Enabled && Node.IsActiveInTree;
        if (active == IsActive)
            return;
        IsActive = active;
        if (active)
        {
            Stage.Scheduler.Add(this);
            Log.Guard(static c => c.OnEnabled(), this);
        }
        else
        {
            Log.Guard(static c => c.OnDisabled(), this);
        }
    }

    internal void Demolish()
    {
        StopRoutines();
        if (_created)
            Log.Guard(static c => c.OnDestroyed(), this);
    }

    internal void Start() => OnStart();

    internal void Update(float deltaTime) => OnUpdate(deltaTime);

    internal void LateUpdate() => OnLateUpdate();

    /// <summary>On being added to a node, which may still be inert.</summary>
    internal virtual void OnAttached() { }

    /// <summary>A child of the node was added, removed, moved or switched.</summary>
    internal virtual void OnChildrenChanged() { }

    /// <summary>Once, after injection, when the node is first on a stage, whether or not it is active.</summary>
    protected virtual void OnCreated() { }

    protected virtual void OnEnabled() { }

    /// <summary>Once, before the first update.</summary>
    protected virtual void OnStart() { }

    protected virtual void OnUpdate(float deltaTime) { }

    protected virtual void OnLateUpdate() { }

    protected virtual void OnDisabled() { }

    protected virtual void OnDestroyed() { }
}
