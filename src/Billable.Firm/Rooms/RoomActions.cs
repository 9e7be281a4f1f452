using Billable.Engine.Injection;
using Billable.Engine.StateMachines;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms;

/// <summary>The base of the actions through which behaviours reach the firm's rooms.</summary>
public abstract class ZodZoneStateMachineBaseAction : StateAction
{
    [Inject]
    protected IZonesSystem ZonesSystem { get; } = null!;
}

/// <summary>Asks whether a room exists and is built.</summary>
public sealed class ZoneIsBuilt : ZodZoneStateMachineBaseAction
{
    public string ZoneID { get; set; } = "";

    public MachineEvent YesEvent { get; set; }

    public MachineEvent NoEvent { get; set; }

    protected override void OnEnter() => Send(ZonesSystem.Find(ZoneID) is { IsBuilt: true } ? YesEvent : NoEvent);
}
