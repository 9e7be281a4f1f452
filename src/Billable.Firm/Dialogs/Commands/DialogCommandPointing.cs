/*
 * Gives pointing commands their shared target, services and steps. A subclass fills TargetType,
 * TargetName and Offset in Read, waits with WaitForMenu, and calls PointAtTarget only if HasTarget
 * is true. UI targets get the screen pointer, and rooms and world nodes the world pointer.
 */
using System.Numerics;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Firm.Dialogs.Pointers;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Stack;
using Billable.Modules.Zones;

namespace Billable.Firm.Dialogs.Commands;

/// <summary>A command that puts the hand on an element (UI), a node in the building (WORLD) or a room (ZONE).</summary>
public abstract class DialogCommandPointing : DialogCommandBase
{
    protected const string UI_TARGET_TYPE = "UI";
    protected const string WORLD_TARGET_TYPE = "WORLD";
    protected const string ZONE_TARGET_TYPE = "ZONE";

    private const float SettleSeconds = 0.1f;

    [Inject]
    private readonly ZodUISystem _uiSystem = null!;

    [Inject]
    private readonly IZonesSystem _zonesSystem = null!;

    [Inject]
    protected IScreenPointerService ScreenPointer { get; } = null!;

    [Inject]
    protected IWorldPointerService WorldPointer { get; } = null!;

    [Inject]
    protected DialogFromFileSystem Runner { get; } = null!;

    protected string TargetType { get; set; } = "";

    protected string TargetName { get; set; } = "";

    protected Vector3 Offset { get; set; }

    /// <summary>
    /// Guards PointAtTarget, which would treat an unknown type as a world node.
    /// </summary>
    protected bool HasTarget => TargetType is UI_TARGET_TYPE or WORLD_TARGET_TYPE or ZONE_TARGET_TYPE;

    protected IEnumerable<Wait> WaitForMenu()
    {
        // An empty stack passes too, because null does not match the pattern; only a menu in
        // transition holds the script.
        yield return Wait.Until(() => _uiSystem.CurrentMenuInStack is not { IsTransitioning: true });
        yield return Wait.Seconds(SettleSeconds);
    }

    /// <summary>The node pointed at. When there is none, the complaint is logged and the script ends.</summary>
    protected Node? PointAtTarget(bool isStatic, string complaint)
    {
        var room = TargetType == ZONE_TARGET_TYPE ? (_zonesSystem.Find(TargetName) as ZodZoneController)?.View : null;
        // A room is looked up by zone id and needs a view to have a node; the other types are
        // searched for by node name from the stage's root.
        var target = TargetType == ZONE_TARGET_TYPE ? room?.Node : Stage.Root.Find(TargetName);
        if (target is null)
        {
            Log.Error(complaint);
            // The caller still gets null back and must stop by itself, as DialogCommandClick does.
            Runner.ForceTutorialToFinish();
        }
        else if (TargetType == UI_TARGET_TYPE)
        {
            ScreenPointer.ShowScreenPointer(target, Offset.AsVector2(), isStatic);
        }
        else
        {
            // A room is pointed at by its zoom point, not by the position of its node.
            WorldPointer.ShowWorldPointer((room?.ZoomPoint.Position ?? target.Transform.Position) + Offset);
        }

        return target;
    }
}
