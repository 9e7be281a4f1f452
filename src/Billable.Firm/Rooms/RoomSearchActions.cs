using Billable.Engine.Injection;
using Billable.Engine.StateMachines;
using Billable.Engine.Timing;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Receptions;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms;

/// <summary>Stores the id of a room that suits, or reports that there is none.</summary>
public abstract class ZoneFindAction : ZodZoneStateMachineBaseAction
{
    [Inject]
    private readonly Dice _dice = null!;

    public required Variable<string> StoreZoneId { get; set; }

    public MachineEvent OnZoneNotFoundEvent { get; set; }

    protected void Choose(Func<ZoneController, bool> suits, bool atRandom)
    {
        if (ZonesSystem.Find(suits) is [var first, ..] candidates)
            StoreZoneId.Value = (atRandom ? _dice.Pick(candidates) : first).Model.Id;
        else
            Send(OnZoneNotFoundEvent);
    }
}

/// <summary>Finds any reception booth that can take a client.</summary>
public sealed class ZoneFindAvailableReceptionBooth : ZoneFindAction
{
    protected override void OnEnter() =>
        Choose(static room => room is ReceptionBoothController { CanRequestClient: true }, atRandom: true);
}

/// <summary>Finds a room of a type with a free slot of its own. The game does not use it.</summary>
public sealed class ZoneFindFreeByType : ZoneFindAction
{
    public string ZoneType { get; set; } = "";

    public eSlotType FreeSlotType { get; set; }

    public bool SelectRandom { get; set; }

    protected override void OnEnter() =>
        Choose(
            zone => zone is ZodZoneController room && room.ZoneType == ZoneType && room.HasFreeSlot(FreeSlotType),
            SelectRandom
        );
}

/// <summary>Finds an office that can take a client, at once or into its queue. The game does not use it.</summary>
public sealed class ZoneFindOfficeWithoutAssignedCase : ZoneFindAction
{
    public bool SelectRandom { get; set; }

    protected override void OnEnter() =>
        Choose(static room => room is OfficeRoomController { CanAcceptClientInQueue: true }, SelectRandom);
}
