using Billable.Engine.Tree;

namespace Billable.Framework.Core.Pools;

/// <summary>A node of an <see cref="ObjectPool"/>, and whether it is lent out.</summary>
public sealed class PoolElement(Node sceneObject)
{
    public Node SceneObject => sceneObject;

    public bool IsUsed { get; internal set; }
}
