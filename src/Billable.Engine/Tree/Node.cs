using Billable.Engine.Injection;

namespace Billable.Engine.Tree;

/// <summary>
/// A named place in the scene tree that carries components. A new node is inert, so a whole subtree can be put
/// together first; it comes to life (injected, created, enabled) when it is placed under a live node.
/// </summary>
public sealed class Node
{
    private readonly List<Node> _children = [];
    private readonly List<Component> _components = [];
    private Stage? _stage;
    private Injector? _injector;

    public Node(string name)
    {
        Name = name;
        Transform = new Transform(this);
    }

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    public string Layer { get; set; } = "";

    public Transform Transform { get; }

    public Node? Parent { get; private set; }

    public IReadOnlyList<Node> Children => _children;

    public IReadOnlyList<Component> Components => _components;

    /// <summary>This node's own switch. See <see cref="IsActiveInTree"/> for whether it has any effect.</summary>
    public bool Active
    {
        get;
        set
        {
            if (field != value)
                Parent?.OnChildrenChanged();
            field = value;
            RefreshActivity();
        }
    } = true;

    /// <summary>Live, active, and under active nodes only.</summary>
    public bool IsActiveInTree { get; private set; }

    /// <summary>Whether the node has been placed in a stage's tree.</summary>
    public bool IsOnStage => _stage is not null;

    /// <summary>False from the end of the frame in which it was destroyed.</summary>
    public bool IsAlive { get; private set; } = true;

    public Stage Stage => _stage ?? throw new InvalidOperationException($"The node '{Name}' is not on a stage yet.");

    /// <summary>Injects this subtree. Taken from the first live parent, unless set before.</summary>
    public Injector Injector
    {
        get => _injector ?? Stage.Injector;
        set => _injector = value;
    }

    public int SiblingIndex
    {
        get => Parent?._children.IndexOf(this) ?? 0;
        set
        {
            if (Parent?._children is not { } siblings)
                return;
            var place = Math.Clamp(value, 0, siblings.Count - 1);
            if (siblings[place] == this)
                return;
            siblings.Remove(this);
            siblings.Insert(place, this);
            Parent.OnChildrenChanged();
        }
    }

    /// <summary>The names from the top of the tree down to this node, joined by slashes.</summary>
    public string Path => Parent is null || Parent == _stage?.Root ? Name : $"{Parent.Path}/{Name}";

    public Node AddChild(string name) => AddChild(new Node(name));

    public Node AddChild(Node child)
    {
        child.SetParent(this);
        return child;
    }

    /// <summary>Makes this the last child of another node. With no parent, a live node moves to the top of its scene.</summary>
    public void SetParent(Node? parent, bool keepWorldPlacement = false)
    {
        parent ??= _stage is null ? null : SceneRoot();
        if (parent == Parent)
            return;
        if (parent is not null && parent.IsWithin(this))
            throw new InvalidOperationException($"'{Path}' cannot be placed inside itself.");

        var world = Transform.WorldMatrix;
        Parent?._children.Remove(this);
        Parent?.OnChildrenChanged();
        Parent = parent;
        parent?._children.Add(this);
        parent?.OnChildrenChanged();
        Transform.OnParentChanged(keepWorldPlacement ? world : null);

        if (_stage is null && parent?._stage is not null)
            ComeToLife(parent);
        RefreshActivity();
    }

    public bool IsWithin(Node ancestor) => this == ancestor || (Parent?.IsWithin(ancestor) ?? false);

    public T Add<T>()
        where T : Component, new() => Add(new T());

    public T Add<T>(T component)
        where T : Component
    {
        component.AttachTo(this);
        _components.Add(component);
        component.OnAttached();
        if (_stage is not null)
        {
            Injector.Inject(component);
            component.Create();
            component.RefreshActivity();
        }

        return component;
    }

    /// <summary>The first component of a class or interface on this node.</summary>
    public T? Get<T>()
        where T : class
    {
        foreach (var component in _components)
        {
            if (component is T match)
                return match;
        }

        return null;
    }

    public T Require<T>()
        where T : class => Get<T>() ?? throw new InvalidOperationException($"'{Path}' has no {typeof(T).Name}.");

    /// <summary>Removes the node and its subtree when the frame ends. Until then it stays usable.</summary>
    public void Destroy()
    {
        if (_stage is null)
            Demolish();
        else
            _stage.Scheduler.Doom(this);
    }

    public override string ToString() => Path;

    internal static Node CreateRoot(Stage stage) => new("Stage") { _stage = stage, IsActiveInTree = true };

    internal void Demolish()
    {
        if (!IsAlive)
            return;
        Active = false;
        foreach (var child in _children.ToArray())
            child.Demolish();
        for (var i = 0; i < _components.Count; i++)
            _components[i].Demolish();
        IsAlive = false;
        Parent?._children.Remove(this);
        Parent = null;
    }

    private void OnChildrenChanged()
    {
        foreach (var component in _components)
            component.OnChildrenChanged();
    }

    private Node SceneRoot()
    {
        var top = this;
        while (top.Parent is { } above && above != Stage.Root)
            top = above;
        return top != this && top.Get<Scene>() is not null ? top : Stage.Root;
    }

    private void ComeToLife(Node parent)
    {
        // Three passes, so that any hook finds the whole subtree on stage and injected.
        var components = new List<Component>();
        Join(parent, components);
        foreach (var component in components)
            component.Node.Injector.Inject(component);
        foreach (var component in components)
            component.Create();
    }

    private void Join(Node parent, List<Component> components)
    {
        _stage = parent._stage;
        _injector ??= parent._injector;
        components.AddRange(_components);
        foreach (var child in _children)
            child.Join(this, components);
    }

    private void RefreshActivity()
    {
        var active = Active && IsAlive && _stage is not null && (Parent?.IsActiveInTree ?? this == _stage.Root);
        if (active == IsActiveInTree)
            return;
        IsActiveInTree = active;
        for (var i = 0; i < _components.Count; i++)
        {
            if (!IsActiveInTree)
                _components[i].StopRoutines();
            _components[i].RefreshActivity();
        }

        for (var i = 0; i < _children.Count; i++)
        {
            var child = _children[i];
            child.RefreshActivity();
            // A hook moved or removed children; those already refreshed return at once.
            if (i >= _children.Count || _children[i] != child)
                i = -1;
        }
    }
}
