/*
 * Keeps a node's placement as local position, rotation and scale, and derives the world matrix
 * from them on demand. A change to a local value or to the parent marks the node and its
 * descendants stale; reading WorldMatrix then rebuilds it, bringing stale ancestors up to date
 * first. The world setters convert into the parent's space and store local values, so the node
 * goes on following its parent afterwards.
 */
using System.Numerics;

namespace Billable.Engine.Tree;

/// <summary>A node's place in the world: metres, right-handed, y up. An unturned model faces +z.</summary>
public sealed class Transform
{
    private Matrix4x4 _world = Matrix4x4.Identity;
    private bool _stale = true;

    internal Transform(Node node) => Node = node;

    public Node Node { get; }

    public Vector3 LocalPosition
    {
        get;
        set
        {
            field = value;
            Invalidate();
        }
    }

    public Quaternion LocalRotation
    {
        get;
        set
        {
            field = value;
            Invalidate();
        }
    } = Quaternion.Identity;

    public Vector3 LocalScale
    {
        get;
        set
        {
            field = value;
            Invalidate();
        }
    } = Vector3.One;

    public Vector3 Position
    {
        get => WorldMatrix.Translation;
        // Under a parent whose matrix has no inverse, such as one scaled to zero, ToLocal answers
        // zero and the node lands on the parent's origin.
        set => LocalPosition = Parent?.ToLocal(value) ?? value;
    }

    public Quaternion Rotation
    {
        // Multiplied up the tree from quaternions, not read from the matrix, so no scale gets into
        // it.
        get => Parent is { } parent ? parent.Rotation * LocalRotation : LocalRotation;
        set => LocalRotation = Parent is { } parent ? Quaternion.Inverse(parent.Rotation) * value : value;
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// <summary>The heading in the world, in degrees: 0 faces +z and 90 faces +x. Setting it stands the node upright.</summary>
    public float Yaw
    {
        get => float.RadiansToDegrees(MathF.Atan2(Forward.X, Forward.Z));
        set => Rotation = Euler(0, value, 0);
    }

    public Matrix4x4 WorldMatrix
    {
        get
        {
            if (_stale)
            {
                var local = Matrix4x4.CreateScale(LocalScale) * Matrix4x4.CreateFromQuaternion(LocalRotation);
                local.Translation = LocalPosition;
                // Vectors are rows here, so what applies first stands first: scale, turn and move,
                // then the parent.
                _world = Parent is { } parent ? local * parent.WorldMatrix : local;
                _stale = false;
            }

            return _world;
        }
    }

    private Transform? Parent => Node.Parent?.Transform;

    /// <summary>A rotation from degrees, applied about z, then x, then y.</summary>
    public static Quaternion Euler(float x, float y, float z) =>
        Quaternion.CreateFromYawPitchRoll(float.DegreesToRadians(y), float.DegreesToRadians(x), float.DegreesToRadians(z));

    public Vector3 ToWorld(Vector3 localPoint) => Vector3.Transform(localPoint, WorldMatrix);

    public Vector3 ToLocal(Vector3 worldPoint) =>
        Matrix4x4.Invert(WorldMatrix, out var inverse) ? Vector3.Transform(worldPoint, inverse) : Vector3.Zero;

    internal void OnParentChanged(Matrix4x4? worldToKeep)
    {
        // With no world to keep, no setter runs below, so the cached matrix has to be dropped
        // here.
        Invalidate();
        if (worldToKeep is not { } world || !Matrix4x4.Invert(Parent?.WorldMatrix ?? Matrix4x4.Identity, out var toParent))
            return;
        // Kept at x = 5 under an unturned, unscaled parent at x = 2, the node gets a local x of 3.
        // If the decomposition fails, only the position is carried over.
        var local = world * toParent;
        LocalPosition = local.Translation;
        if (Matrix4x4.Decompose(local, out var scale, out var rotation, out _))
        {
            LocalScale = scale;
            LocalRotation = rotation;
        }
    }

    private void Invalidate()
    {
        // A stale transform has only stale descendants, so the walk can stop here.
        if (_stale)
            return;
        _stale = true;
        var children = Node.Children;
        for (var i = 0; i < children.Count; i++)
            children[i].Transform.Invalidate();
    }
}
