using Billable.Engine.Tree;

namespace Billable.Framework.Core.Pools;

/// <summary>
/// An <see cref="ObjectPool"/> that deals in a component of its nodes, and can be grown from outside.
/// The game does not use it.
/// </summary>
public sealed class Pool<T> : ObjectPool
    where T : Component
{
    public new T Provide() => base.Provide().Require<T>();

    public bool Free(T element) => Free(element.Node);

    public bool Unregister(T element) => Unregister(element.Node);

    /// <summary>False when the element is in the pool already.</summary>
    public bool Register(T element)
    {
        if (ElementOf(element.Node) is not null)
            return false;
        Register(element.Node);
        return true;
    }

    public new T Expand() => base.Expand().SceneObject.Require<T>();

    public void Expand(int amount)
    {
        for (var i = 0; i < amount; i++)
            Expand();
    }
}
