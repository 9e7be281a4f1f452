using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;

namespace Billable.Framework.Core.Pools;

/// <summary>A pool that is part of a scene and hands out whole nodes. The game does not use it.</summary>
public class ObjectPool : Component, IInitializable, IDisposable
{
    private bool _isInitialized;

    public required Template Template { get; init; }

    /// <summary>The parent of free nodes; by default the pool's own node.</summary>
    public Node PooledParent
    {
        get => field ?? Node;
        init;
    }

    /// <summary>The world position at which free nodes are parked.</summary>
    public Vector3 PooledPosition { get; init; }

    public int InitialElements { get; init; }

    public bool ReparentOnFree { get; init; } = true;

    /// <summary>Nodes listed here before <see cref="Initialize"/> are adopted.</summary>
    public List<PoolElement> PooledElements { get; } = [];

    public void Initialize()
    {
        if (_isInitialized)
            return;
        _isInitialized = true;
        foreach (var element in PooledElements)
            Release(element, park: true);
        while (PooledElements.Count < InitialElements)
            Expand();
    }

    public Node Provide()
    {
        var element = PooledElements.Find(static element => !element.IsUsed) ?? Expand();
        element.IsUsed = true;
        element.SceneObject.Active = true;
        return element.SceneObject;
    }

    /// <summary>False when the node is not one of this pool's.</summary>
    public bool Free(Node node)
    {
        if (ElementOf(node) is not { } element)
            return false;
        Release(element, ReparentOnFree);
        return true;
    }

    public void FreeAll()
    {
        foreach (var element in PooledElements.ToArray())
            Release(element, ReparentOnFree);
    }

    /// <summary>Takes a node out of the pool and destroys it.</summary>
    public bool Unregister(Node node)
    {
        if (ElementOf(node) is not { } element)
            return false;
        PooledElements.Remove(element);
        node.Destroy();
        return true;
    }

    public void Dispose()
    {
        foreach (var element in PooledElements)
            element.SceneObject.Destroy();
        PooledElements.Clear();
        GC.SuppressFinalize(this);
    }

    protected PoolElement Expand() => Register(Template.Instantiate(PooledParent, active: false));

    protected PoolElement Register(Node node)
    {
        var element = new PoolElement(node);
        PooledElements.Add(element);
        Release(element, park: true);
        return element;
    }

    protected PoolElement? ElementOf(Node node) => PooledElements.Find(element => element.SceneObject == node);

    private void Release(PoolElement element, bool park)
    {
        element.IsUsed = false;
        if (park)
        {
            element.SceneObject.SetParent(PooledParent, keepWorldPlacement: true);
            element.SceneObject.Transform.Position = PooledPosition;
        }

        element.SceneObject.Active = false;
    }
}
