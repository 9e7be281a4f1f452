using System.Numerics;
using Billable.Engine.Diagnostics;
using Billable.Engine.StateMachines;
using Billable.Engine.Tree;
using Billable.Firm.Rooms;
using Billable.Modules.Zones;

namespace Billable.Firm.Dialogs.Pointers;

/// <summary>Points at the active interface element of that name. The game does not use it.</summary>
public sealed class ShowScreenPointerOverElement(IScreenPointerService pointer) : StateAction
{
    public string ElementName { get; set; } = "";

    public Vector2 Offset { get; set; }

    public bool IsStatic { get; set; }

    protected override void OnEnter()
    {
        if (Machine.Stage.Root.Find(ElementName) is { } element)
            pointer.ShowScreenPointer(element, Offset, IsStatic);
        else
            Log.Error($"Unable to find object with name {ElementName}");
    }
}

/// <summary>Points at a node in the building, and finishes a second later. The game does not use it.</summary>
public sealed class ShowWorldPointerOverElement(IWorldPointerService pointer) : StateAction
{
    public Node? SceneElement { get; set; }

    public Vector3 Offset { get; set; }

    protected override void OnEnter()
    {
        var element = SceneElement ?? throw new InvalidOperationException("There is no element to point at.");
        KeepRunning();
        pointer.ShowWorldPointer(element.Transform.Position + Offset, Finish);
    }
}

/// <summary>Points at a room, and finishes a second later. The game does not use it.</summary>
public sealed class ShowWorldPointerOverZone(IWorldPointerService pointer, IZonesSystem zones) : StateAction
{
    public string ZoneId { get; set; } = "";

    public Vector3 Offset { get; set; }

    protected override void OnEnter()
    {
        var view =
            (zones.Find(ZoneId) as ZodZoneController)?.View ?? throw new InvalidOperationException($"There is no room {ZoneId}.");
        KeepRunning();
        pointer.ShowWorldPointer(view.ZoomPoint.Position + Offset, Finish);
    }
}

/// <summary>Finishes at once. The game does not use it.</summary>
public sealed class HideScreenPointer(IScreenPointerService pointer) : StateAction
{
    protected override void OnEnter() => pointer.HideScreenPointer();
}

/// <summary>Finishes a second later. The game does not use it.</summary>
public sealed class HideWorldPointer(IWorldPointerService pointer) : StateAction
{
    protected override void OnEnter()
    {
        KeepRunning();
        pointer.HideWorldPointer(Finish);
    }
}
