/*
 * Adds child nodes in two ways that chain differently: a point returns the new node, so further
 * calls nest inside it, while a fixed mesh returns the parent, so further calls add siblings.
 */
using System.Numerics;
using Billable.Engine.Graphics;
using Billable.Engine.Tree;

namespace Billable.Firm.World.Scenery;

/// <summary>The two kinds of node that scenery is mostly made of.</summary>
internal static class SceneryNodes
{
    /// <summary>
    /// The yaw is in degrees.
    /// </summary>
    public static Node AddPoint(this Node parent, string name, Vector3 at, float yaw = 0)
    {
        var node = parent.AddChild(name);
        node.Transform.LocalPosition = at;
        node.Transform.LocalRotation = Transform.Euler(0, yaw, 0);
        return node;
    }

    public static Node AddFixed(this Node parent, string name, Mesh mesh, bool castsShadow = true)
    {
        parent.AddChild(name).Add(new MeshView(mesh) { IsStatic = true, CastsShadow = castsShadow });
        return parent;
    }
}
