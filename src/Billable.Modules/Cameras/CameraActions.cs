using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.StateMachines;
using Billable.Engine.Tree;

namespace Billable.Modules.Cameras;

/// <summary>An action that drives the world camera. The game does not use it.</summary>
public abstract class CameraAction : StateAction
{
    [Inject]
    protected ICameraService CameraService { get; } = null!;
}

/// <summary>Moves to a node and finishes on arrival. The game does not use it.</summary>
public sealed class CenterCameraOnElement : CameraAction
{
    public required Node SceneObject { get; set; }

    public float Duration { get; set; }

    protected override void OnEnter() => Play(Wait.For(CameraService.CenterOn(SceneObject.Transform.Position, Duration)));
}

/// <summary>Moves to a point and finishes on arrival. The game does not use it.</summary>
public sealed class CenterCameraOnPoint : CameraAction
{
    public Vector3 FocusPoint { get; set; }

    public float Duration { get; set; }

    protected override void OnEnter() => Play(Wait.For(CameraService.CenterOn(FocusPoint, Duration)));
}

/// <summary>Stops the player's drags. The game does not use it.</summary>
public sealed class LockCamera : CameraAction
{
    protected override void OnEnter() => CameraService.Lock();
}

/// <summary>Stops the player's drags and follows a node. The game does not use it.</summary>
public sealed class LockCameraOnElement : CameraAction
{
    public Node? SceneObject { get; set; }

    protected override void OnEnter() => CameraService.LockOnElement(SceneObject);
}

/// <summary>Gives the camera back to the player. The game does not use it.</summary>
public sealed class UnlockCameraFromSceneElement : CameraAction
{
    protected override void OnEnter() => CameraService.Unlock();
}
