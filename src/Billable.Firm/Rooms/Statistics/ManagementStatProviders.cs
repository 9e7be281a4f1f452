/*
 * Computes the figures that the management screen shows, with one provider for each kind of room.
 * A GetZoneStats call gathers the rooms concerned, sums or averages a value over them, and formats
 * the results as coloured entries. Reception, storage and delivery list their payroll first and
 * their own figure last. Offices differ: their totals span the offices of the same procedure type,
 * not just the one selected.
 */
using Billable.Engine.Injection;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Receptions;
using Billable.Firm.Rooms.StorageRooms;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Framework.Ui.Formatting;
using Billable.Modules.Zones;
using static Billable.Firm.Rooms.Statistics.ZoneStatsConstants;

namespace Billable.Firm.Rooms.Statistics;

/// <summary>Fees, salaries and lawyers over all the staffed offices of one office's kind.</summary>
internal sealed class ProcedureManagementStatProvider(ZodZoneController zone) : ZoneStatProvider<OfficeRoomController>(zone)
{
    [Inject]
    private readonly IZonesSystem _zones = null!;

    public override List<StatModel> GetZoneStats()
    {
        // The selected office counts only if it passes the same test. The lawyer check is what the
        // Lawyer! below relies on.
        var offices = _zones.Find<OfficeRoomController>(office =>
            office.IsBuilt && office.IsLawyerAvailable && office.ProcedureType == Zone.ProcedureType
        );
        var fees = offices.Sum(office => office.GetReward());
        // The cast drops the fraction of each salary before adding: 10.9 and 10.9 would give 20,
        // not 21.
        var salaries = offices.Sum(office => (int)office.Lawyer!.GetSalary());
        return
        [
            Colored(MoneyIcon, "UI_REVENUE", $"+{fees.ToDotSeparatedDefaultOptionalDecimals()}", PositiveColor),
            Colored(MoneyIcon, "UI_COSTS", (-salaries).ToDotSeparated(), NegativeColor),
            Colored(WorkersIcon, "UI_EMPLOYEES", offices.Count.ToDotSeparated()),
        ];
    }
}

/// <summary>The reception's payroll and how many clients it gets through.</summary>
internal sealed class ReceptionManagementStatProvider(ZodZoneController zone) : ZoneStatProvider<ReceptionController>(zone)
{
    public override List<StatModel> GetZoneStats()
    {
        // UsualJobDuration is used because GetJobDuration could spend a skill merely to show a
        // figure.
        var clients = Staffed<ReceptionBoothController>().Sum(booth => PerHour(booth.UsualJobDuration));
        return [.. Payroll(), Colored(ClientsIcon, "UI_CLIENTS_PER_HOUR", clients.ToDotSeparatedOptionalDecimals(2))];
    }
}

/// <summary>A storage room's payroll and output.</summary>
internal sealed class StorageManagementStatProvider(ZodZoneController zone) : ZoneStatProvider<StorageRoomController>(zone)
{
    public override List<StatModel> GetZoneStats()
    {
        // Durations become hourly rates before they are added, since stations work side by side
        // and their rates add up while their durations do not.
        var documents = Staffed<GeneratorZoneController>().Sum(station => PerHour(station.GetGenerationDuration(false)));
        return [.. Payroll(), Colored(DocumentsIcon, "UI_DOCUMENTS_PER_HOUR", documents.ToDotSeparatedOptionalDecimals(2))];
    }
}

/// <summary>The delivery room's payroll and the mean speed of its booths, which is the normal speed while it has none.</summary>
internal sealed class DeliveryRoomManagementStatProvider(ZodZoneController zone) : ZoneStatProvider<ZodZoneController>(zone)
{
    public override List<StatModel> GetZoneStats()
    {
        var speeds = Built<DeliveryBoothController>().Select(booth => Bonuses.GetTotalDeliverySpeedMultiplier(booth.Model.Id));
        // Average throws on an empty sequence, so a room without built booths averages a single 1.
        // Booths at 1 and 1.5 give 1.25.
        var speed = speeds.DefaultIfEmpty(1).Average();
        // Only a mean of exactly 1 takes the first title; 1.25 takes the second.
        var titleKey = speed == 1 ? "UI_STAT_SPEED" : "UI_SPEED";
        return [.. Payroll(), Colored(SpeedIcon, titleKey, speed.ToPercentageOptionalDecimals(2))];
    }
}
