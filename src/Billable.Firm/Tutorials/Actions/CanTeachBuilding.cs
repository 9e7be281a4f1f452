using Billable.Engine.StateMachines;
using Billable.Firm.Progression.Builders;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Construction;
using Billable.Modules.Zones;

namespace Billable.Firm.Tutorials.Actions;

/// <summary>Sends its event unless a room could be built now, given the money: a builder is idle and the vault would hold the price.</summary>
public sealed class CanTeachBuilding(IZonesSystem zones, IBuildersService builders, IZoneDependenciesService dependencies)
    : StateAction
{
    public required string ZoneId { get; set; }

    public required MachineEvent NoEvent { get; set; }

    protected override void OnEnter()
    {
        var canTeach =
            builders.ThereIsAnyIdle
            && zones.Find(ZoneId) is ZodZoneController { CanBuild: true } room
            && dependencies.IsVaultCapacityEnough(room, out _);
        if (!canTeach)
            Send(NoEvent);
    }
}
