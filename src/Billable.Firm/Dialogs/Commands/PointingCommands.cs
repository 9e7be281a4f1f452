using System.Numerics;
using Billable.Engine;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Firm.Core.Events;
using Billable.Firm.Dialogs.Pointers;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.Hud.MenuStack;
using Billable.Firm.Rooms;
using Billable.Modules.Cameras;
using Billable.Modules.Zones;

namespace Billable.Firm.Dialogs.Commands;

/// <summary>A command that puts the hand on an element (UI), a node in the building (WORLD) or a room (ZONE).</summary>
public abstract class DialogCommandPointing : DialogCommandBase
{
    protected const string UI_TARGET_TYPE = "UI";
    protected const string WORLD_TARGET_TYPE = "WORLD";
    protected const string ZONE_TARGET_TYPE = "ZONE";

    private const float SettleSeconds = 0.1f;

    [Inject] private readonly ZodUISystem _uiSystem = null!;
    [Inject] private readonly IZonesSystem _zonesSystem = null!;

    [Inject] protected IScreenPointerService ScreenPointer { get; private set; } = null!;

    [Inject] protected IWorldPointerService WorldPointer { get; private set; } = null!;

    [Inject] protected DialogFromFileSystem Runner { get; private set; } = null!;

    protected string TargetType { get; set; } = "";

    protected string TargetName { get; set; } = "";

    protected Vector3 Offset { get; set; }

    protected bool HasTarget => TargetType is UI_TARGET_TYPE or WORLD_TARGET_TYPE or ZONE_TARGET_TYPE;

    protected IEnumerable<Wait> WaitForMenu()
    {
        yield return Wait.Until(() => _uiSystem.CurrentMenuInStack is not { IsTransitioning: true });
        yield return Wait.Seconds(SettleSeconds);
    }

    /// <summary>The node pointed at. When there is none, the complaint is logged and the script ends.</summary>
    protected Node? PointAtTarget(bool isStatic, string complaint)
    {
        var room = TargetType == ZONE_TARGET_TYPE ? (_zonesSystem.Find(TargetName) as ZodZoneController)?.View : null;
        var target = TargetType == ZONE_TARGET_TYPE ? room?.Node : Stage.Root.Find(TargetName);
        if (target is null)
        {
            Log.Error(complaint);
            Runner.ForceTutorialToFinish();
        }
        else if (TargetType == UI_TARGET_TYPE)
        {
            ScreenPointer.ShowScreenPointer(target, Offset.AsVector2(), isStatic);
        }
        else
        {
            WorldPointer.ShowWorldPointer((room?.ZoomPoint.Position ?? target.Transform.Position) + Offset);
        }

        return target;
    }
}

/// <summary>WAIT_CLICK: points, lets taps reach only the target, and waits for the event that the tap causes.</summary>
public sealed class DialogCommandClick(IGameplayEventsListener events, ICameraService camera) : DialogCommandPointing
{
    private string _event = "";

    public override bool IsTutorialStep => true;

    public override IEnumerable<Wait> Process()
    {
        // A menu that the tap has opened would otherwise be free until the next command, and could be closed again.
        using var awaited = new AwaitedEvent(events, _event) { OnArrived = () => Runner.LockTaps(DialogFromFileSystem.NoTaps) };
        camera.Lock();
        yield return Wait.For(WaitForMenu());
        if (HasTarget)
        {
            var kind = TargetType == UI_TARGET_TYPE ? TargetType : TargetType.ToLowerInvariant();
            var complaint = $"Unable to find object with name {TargetName} to lock {kind} input into it.";
            if (PointAtTarget(isStatic: false, complaint) is not { } target)
                yield break;
            Runner.LockTaps(target.Name);
        }

        yield return awaited.Arrival;
    }

    protected override void Read(CommandLine line) {
TargetType = line.Word(1);
TargetName = line.Text(2);
_event = line.Word(3);
Offset = line.Offset(4);
}
}

/// <summary>POINT: shows a pointer, or hides it when the target is HIDE, and goes on.</summary>
public sealed class DialogCommandPoint : DialogCommandPointing
{
    public override IEnumerable<Wait> Process()
    {
        if (TargetName.Equals("HIDE", StringComparison.OrdinalIgnoreCase))
        {
            if (TargetType == UI_TARGET_TYPE)
                ScreenPointer.HideScreenPointer();
            else
                WorldPointer.HideWorldPointer();
            yield break;
        }

        yield return Wait.For(WaitForMenu());
        var kind = TargetType switch
        {
            UI_TARGET_TYPE => "UI element",
            WORLD_TARGET_TYPE => "world element",
            _ => "zone",
        };
        if (HasTarget)
            PointAtTarget(isStatic: true, $"Unable to find {kind} with name {TargetName} to point over.");
    }

    protected override void Read(CommandLine line) {
TargetType = line.Word(1);
TargetName = line.Text(2);
Offset = line.Offset(3);
}
}
