/*
 * Exposes a node's position and rotation to the walk system, with the speed and moving flag that
 * go with them.
 */
using System.Numerics;
using Billable.Engine.Paths;
using Billable.Engine.Tree;
using Billable.Modules.Walk;

namespace Billable.DevTools.Demos;

/// <summary>The least that can walk.</summary>
public sealed class WalkTestUnit : Component, INavigationUnit
{
    public float Speed { get; set; } = 1;

    /// <summary>
    /// Divides the angle of a turn to give its duration: 180 takes 2 seconds.
    /// </summary>
    public float RotationSpeed => 90;

    public bool IsMoving { get; set; }

    public Seeker? PathfindingSeeker => field ??= Node.Get<Seeker>();

    public Vector3 Position
    {
        get => Transform.Position;
        set => Transform.Position = value;
    }

    public Quaternion Rotation
    {
        get => Transform.Rotation;
        set => Transform.Rotation = value;
    }
}
