/*
 * Keeps one unit wandering: GoToRandomPoint starts a walk, and the walk's completion or error
 * callback starts the next. Initialize joins the unit to a walk system and sets off the cycle, and
 * Dispose ends it. Between the two, segment callbacks turn the unit towards its next point.
 */
using System.Numerics;
using Billable.Engine;
using Billable.Engine.Diagnostics;
using Billable.Engine.Graphics;
using Billable.Engine.Injection;
using Billable.Engine.Paths;
using Billable.Engine.Timing;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Modules.Geometry;
using Billable.Modules.Walk;

namespace Billable.DevTools.Demos;

/// <summary>Sends a unit from one random point to the next for ever, and turns it the way it goes.</summary>
public sealed class WalkTestUnitController(WalkTestUnit unit) : Component, INavigationEventsListener
{
    [Inject]
    private readonly Dice _dice = null!;

    /// <summary>
    /// Null before Initialize and after Dispose, when pausing, speed changes and new walks are
    /// ignored.
    /// </summary>
    private UnitWalkController? _walk;

    public bool FaceSegmentSmoothed { get; init; } = true;

    public bool UseCurves { get; init; }

    /// <summary>How far from the origin it goes along x.</summary>
    public float WidthMovement { get; init; } = 50;

    /// <summary>How far from the origin it goes along z.</summary>
    public float HeightMovement { get; init; } = 50;

    public static Template CreateTemplate()
    {
        // Built once outside the factory, so the units share one mesh.
        var body = DemoSet.Block(new Vector3(0.7f, 1.4f, 1.1f), Rgba.White);
        return new Template(() =>
        {
            var node = new Node("Unit");
            node.Add(new MeshView(body));
            node.Add<Seeker>();
            // The inner Add runs first, since the controller needs the unit in its constructor.
            return node.Add(new WalkTestUnitController(node.Add<WalkTestUnit>())).Node;
        });
    }

    public void Initialize(UnitWalkSystem walkSystem)
    {
        unit.Position = Vector3.Zero;
        Node.Require<MeshView>().Tint = _dice.RandomColor();
        _walk ??= new UnitWalkController(unit.PathfindingSeeker, unit, this, UseCurves);
        _walk.Initialize(walkSystem);
        GoToRandomPoint();
    }

    public void Dispose()
    {
        _walk?.Dispose();
        _walk = null;
    }

    public void Toggle()
    {
        if (_walk is { IsPaused: true })
            _walk.Resume();
        else
            _walk?.Pause();
    }

    public void ApplySpeed(float speed) => _walk?.ApplyNewSpeed(speed);

    public void StopMoving()
    {
        unit.IsMoving = false;
        _walk?.ForceStopWalk();
    }

    public void OnNavigationCompleted() => GoToRandomPoint();

    public void OnNavigationError(string errorMessage)
    {
        Log.Error($"Navigation error -> {errorMessage}");
        // A failed path is not retried; another target is drawn so that the unit does not stand
        // still.
        GoToRandomPoint();
    }

    public void OnNavigationSegmentCompleted(Vector3 directionNextPoint)
    {
        // Ends a turn still under way, which would otherwise pull against the new one.
        Node.KillTweens();
        // A direction with no horizontal part gives no heading, so the unit keeps the one it has.
        if (directionNextPoint is { X: 0, Z: 0 })
            return;

        // The angle is measured from +Z towards +X: (0, 0, 1) gives 0 and (1, 0, 0) gives 90
        // degrees.
        var facing = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(directionNextPoint.X, directionNextPoint.Z));
        if (FaceSegmentSmoothed)
            Node.TweenRotation(facing, MathExtra.AngleBetween(unit.Rotation, facing) / unit.RotationSpeed).SetEase(Ease.Linear);
        else
            unit.Rotation = facing;
    }

    private void GoToRandomPoint()
    {
        // Must come before the flag is set, because StopMoving clears it.
        StopMoving();
        unit.IsMoving = true;
        var target = new Vector3(_dice.Range(-WidthMovement, WidthMovement), 0, _dice.Range(-HeightMovement, HeightMovement));
        _walk?.MoveWithPathfinding(unit.Position, target);
    }
}
