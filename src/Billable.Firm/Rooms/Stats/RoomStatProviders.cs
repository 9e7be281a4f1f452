using Billable.Firm.Hud.Formatting;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Receptions;
using Billable.Firm.Rooms.Urgent;
using Billable.Firm.Rooms.Warehouses;
using static Billable.Firm.Rooms.Stats.ZoneStatsConstants;

namespace Billable.Firm.Rooms.Stats;

/// <summary>No figures at all.</summary>
internal sealed class DefaultStatProvider : IZoneStatProvider
{
    public List<StatModel> GetZoneStats() => [];
}

/// <summary>Clients an hour, chairs, receptionists and salaries.</summary>
internal sealed class ReceptionStatProvider(ZodZoneController zone) : ZoneStatProvider<ReceptionController>(zone)
{
    public override List<StatModel> GetZoneStats() =>
    [
        Rate(ClientsIcon, Staffed<ReceptionBoothController>().Sum(booth => PerHour(booth.UsualJobDuration))),
        Count(QueueIcon, Zone.GetActiveChairsCount()),
        Workers(),
        Costs(),
    ];
}

/// <summary>One receptionist's pace and salary.</summary>
internal sealed class ReceptionBoothStatProvider(ZodZoneController zone) : ZoneStatProvider<ReceptionBoothController>(zone)
{
    public override List<StatModel> GetZoneStats() => [Rate(ClientsIcon, PerHour(Zone.UsualJobDuration)), .. CostOf(Zone)];
}

/// <summary>Output, workers and salaries.</summary>
internal sealed class StorageRoomStatProvider(ZodZoneController zone) : ZoneStatProvider<StorageRoomController>(zone)
{
    public override List<StatModel> GetZoneStats() =>
        [Rate(DocumentsIcon, Staffed<GeneratorZoneController>().Sum(station => PerHour(station.GetGenerationDuration(false)))), Workers(), Costs()];
}

/// <summary>One station's output and salary.</summary>
internal sealed class GeneratorStatProvider(ZodZoneController zone) : ZoneStatProvider<GeneratorZoneController>(zone)
{
    public override List<StatModel> GetZoneStats() => [Rate(DocumentsIcon, PerHour(Zone.GetGenerationDuration(false))), .. CostOf(Zone)];
}

/// <summary>What the couriers can carry between them, their number and their salaries.</summary>
internal sealed class DeliveryRoomStatProvider(ZodZoneController zone) : ZoneStatProvider<ZodZoneController>(zone)
{
    public override List<StatModel> GetZoneStats() =>
        [Count(StorageIcon, Staffed<DeliveryBoothController>().Sum(booth => booth.Storage.Capacity)), Workers(), Costs()];
}

/// <summary>One courier's load, salary and walking speed.</summary>
internal sealed class DeliveryBoothStatProvider(ZodZoneController zone) : ZoneStatProvider<DeliveryBoothController>(zone)
{
    public override List<StatModel> GetZoneStats()
    {
        List<StatModel> stats = [Count(StorageIcon, Zone.Storage.Capacity), .. CostOf(Zone)];
        if (Zone.Employee.AssociatedEmployee?.View is { } courier)
            stats.Add(Speed(courier.MovementSpeed));
        return stats;
    }
}

/// <summary>Procedures an hour, chairs and the fee.</summary>
internal sealed class OfficeRoomStatProvider(ZodZoneController zone) : ZoneStatProvider<OfficeRoomController>(zone)
{
    public override List<StatModel> GetZoneStats() =>
    [
        Rate(DocumentsIcon, PerHour(Zone.GetProcedureDuration(false))),
        Count(QueueIcon, Zone.GetActiveChairsCount()),
        new(MoneyIcon, $"+{Zone.GetReward().ToDotSeparatedDefaultOptionalDecimals()}"),
    ];
}

/// <summary>The places and the staff of a room of ambulance bays or of intensive-care posts.</summary>
internal sealed class EmergenciesStatProvider(ZodZoneController zone) : ZoneStatProvider<ZodZoneController>(zone)
{
    public override List<StatModel> GetZoneStats() =>
        [Count(StorageIcon, Built<ZodZoneController>().Sum(post => post.Storage.Capacity)), Workers()];
}

/// <summary>One vehicle's load, speed and chance of an extra patient.</summary>
internal sealed class EmergenciesParkingSpotStatProvider(ZodZoneController zone) : ZoneStatProvider<EmergenciesParkingSpotController>(zone)
{
    public override List<StatModel> GetZoneStats() =>
        [Count(WorkersIcon, Zone.Storage.Capacity), Speed(1 + Zone.GetAmbulanceSpeedBonus()), Chance(Zone.GetExtraPatientBonus())];
}

/// <summary>One carer's patients, speed and chance of an instant cure.</summary>
internal sealed class ICUBoothStatsProvider(ZodZoneController zone) : ZoneStatProvider<ICUBoothController>(zone)
{
    public override List<StatModel> GetZoneStats() =>
    [
        Count(WorkersIcon, Zone.Storage.Capacity),
        Speed(1 + Bonuses.GetTotalICUSpeedBonus(Zone.Model.Id)),
        Chance(Bonuses.GetICUInstantProcessChance(Zone.Model.Id)),
    ];
}
