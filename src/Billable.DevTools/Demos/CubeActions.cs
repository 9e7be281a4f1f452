using System.Numerics;
using Billable.Engine.Graphics;
using Billable.Engine.StateMachines;
using Billable.Engine.Timing;
using Billable.Engine.Tree;
using Billable.Modules.Behaviours;

namespace Billable.DevTools.Demos;

/// <summary>Turns the cube about one of its own axes, by the same angle at every tick however long that took.</summary>
public abstract class AnimateCube(Vector3 axis) : StateAction
{
    public Node? Cube { get; set; }

    public float Speed { get; set; }

    protected override void OnEnter() => KeepRunning();

    protected override void OnUpdate(float deltaTime)
    {
        var turn = Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(Speed));
        if (Cube?.Transform is { } cube)
            cube.LocalRotation = Quaternion.Normalize(cube.LocalRotation * turn);
    }
}

/// <inheritdoc/>
public sealed class AnimateHorizontal() : AnimateCube(Vector3.UnitY);

/// <inheritdoc/>
public sealed class AnimateVertical() : AnimateCube(Vector3.UnitX);

/// <summary>Puts the cube straight.</summary>
public sealed class Reset : StateAction
{
    public Node? Cube { get; set; }

    protected override void OnEnter() => Cube?.Transform.LocalRotation = Quaternion.Identity;
}

/// <summary>Paints the cube any colour.</summary>
public sealed class SetRandomMaterialColor(Dice dice) : StateAction
{
    public Node? Cube { get; set; }

    protected override void OnEnter() => Cube?.Require<MeshView>().Tint = dice.RandomColor();
}

/// <summary>Hands the ticks and events to a nested machine.</summary>
public sealed class GoToChild : StateAction
{
    public Node? ChildObject { get; set; }

    protected override void OnEnter() => ChildObject?.Require<IFsm>().Enable();
}

/// <summary>Stops a nested machine and tells its parent.</summary>
public sealed class ReturnToParent : StateAction
{
    public Node? FsmObject { get; set; }

    public required string EventToParent { get; set; }

    protected override void OnEnter()
    {
        var child = FsmObject?.Require<IFsm>();
        child?.Disable();
        child?.Parent?.SendEvent(EventToParent);
    }
}
