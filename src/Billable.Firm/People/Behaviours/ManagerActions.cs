using Billable.Engine.Diagnostics;
using Billable.Firm.Data.Design;
using Billable.Firm.People.InRooms;
using Billable.Firm.Rooms;
using Billable.Firm.World.Buildings;
using Billable.Framework.Core.Utilities;
using Billable.Modules.Zones;

namespace Billable.Firm.People.Behaviours;

/// <summary>Sends "YES" for the manager of a season and "NO" for any other.</summary>
public sealed class ManagerIsSeasonManager(RuvAdevOzorudOvezo design) : ZodPeopleStateMachineBaseAction
{
    protected override void OnEnter()
    {
        var manager = design.GetManager(Person.Model.Template.Id);
        if (manager is null)
            Log.Error($"Could not find manager static model with id {Person.Model.Template.Id}");
        Send(manager is { IsSeasonal: true } ? YesEventName : NoEventName);
    }
}

/// <summary>Walks to a slot of the room that is meant for managers, for this manager, or of an extra type.</summary>
public sealed class ManagerMoveToRandomSlot : PeopleMoveToZoneSlot
{
    public List<eSlotType> ExtraTypes { get; set; } = [];

    internal static bool Suits(ZodPeopleController manager, SlotController slot, List<eSlotType> extraTypes) =>
        slot.Is(eSlotType.Manager)
        || slot.Is(manager.ZodModel.ZodStaticModel.SpecialSlotType.ToEnum(eSlotType.Manager))
        || extraTypes.Exists(slot.Is);

    protected override bool IsOfWantedType(SlotController slot) => Suits(Person, slot, ExtraTypes);
}

/// <summary>Places the manager on a slot of the vault that suits them.</summary>
public sealed class ManagerTeleportToRandomSlot(IVendrelDependantDataProvider ids) : PeopleTeleportToSlotBase
{
    public List<eSlotType> ExtraTypes { get; set; } = [];

    protected override string GetZoneId() => ids.GetIdByCurrentVendrel(ZodZonesConstants.VAULT_ID);

    protected override bool IsOfWantedType(SlotController slot) => ManagerMoveToRandomSlot.Suits(Person, slot, ExtraTypes);
}
