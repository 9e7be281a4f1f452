/*
 * Computes the figures for a room's own menu, with a provider for each kind of room or post.
 * Providers of whole rooms add up values over the posts inside, counting either the staffed or the
 * built ones, while providers of a single post read that zone directly. Results are not kept, so a
 * list is a snapshot from the moment of the call. Bonuses and durations come from the zones and
 * services, and the providers only combine and format them.
 */
using Billable.Firm.Data.Globals;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.Emergencies;
using Billable.Firm.Rooms.IntensiveCare;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Offices.Procedures;
using Billable.Firm.Rooms.Receptions;
using Billable.Firm.Rooms.StorageRooms;
using Billable.Firm.Ui.Kit.Formats;
using static Billable.Firm.Rooms.Statistics.ZoneStatsConstants;

namespace Billable.Firm.Rooms.Statistics;

/// <summary>No figures at all.</summary>
internal sealed class DefaultStatProvider : IZoneStatProvider
{
    /// <summary>
    /// An empty list, not null, so a caller can loop over it without a check.
    /// </summary>
    public List<StatModel> GetZoneStats() => [];
}

/// <summary>Clients an hour, chairs, receptionists and salaries.</summary>
internal sealed class ReceptionStatProvider(ZodZoneController zone) : ZoneStatProvider<ReceptionController>(zone)
{
    /// <summary>
    /// Booths without a receptionist add nothing, so a reception with no staff shows a rate of 0.
    /// The usual duration is read because asking for the real one could spend a skill.
    /// </summary>
    public override List<StatModel> GetZoneStats() =>
        [
            Rate(
                ClientsIcon,
                "UI_STAT_CHECK_INS",
                Staffed<ReceptionBoothController>().Sum(booth => PerHour(booth.UsualJobDuration))
            ),
            Seats(),
            Workers(),
            Costs(),
        ];
}

/// <summary>One receptionist's pace and salary.</summary>
internal sealed class ReceptionBoothStatProvider(ZodZoneController zone) : ZoneStatProvider<ReceptionBoothController>(zone)
{
    /// <summary>
    /// The rate is read from the desk without asking whether anyone works there, whereas the
    /// reception's total counts staffed desks only.
    /// </summary>
    public override List<StatModel> GetZoneStats() =>
        [Rate(ClientsIcon, "UI_STAT_CHECK_INS", PerHour(Zone.UsualJobDuration)), .. CostOf(Zone)];
}

/// <summary>Output, workers and salaries.</summary>
internal sealed class StorageRoomStatProvider(ZodZoneController zone) : ZoneStatProvider<StorageRoomController>(zone)
{
    /// <summary>
    /// Each staffed station is turned into an hourly rate first and then added; idle stations are
    /// left out.
    /// </summary>
    public override List<StatModel> GetZoneStats() =>
        [
            Rate(
                DocumentsIcon,
                "UI_STAT_OUTPUT",
                Staffed<GeneratorZoneController>().Sum(station => PerHour(station.GetGenerationDuration(false)))
            ),
            Workers(),
            Costs(),
        ];
}

/// <summary>One station's output and salary.</summary>
internal sealed class GeneratorStatProvider(ZodZoneController zone) : ZoneStatProvider<GeneratorZoneController>(zone)
{
    /// <summary>
    /// As with a single reception desk, the output is what the station's duration yields, whether
    /// or not it has a worker.
    /// </summary>
    public override List<StatModel> GetZoneStats() =>
        [Rate(DocumentsIcon, "UI_STAT_OUTPUT", PerHour(Zone.GetGenerationDuration(false))), .. CostOf(Zone)];
}

/// <summary>What the couriers can carry between them, their number and their salaries.</summary>
internal sealed class DeliveryRoomStatProvider(ZodZoneController zone) : ZoneStatProvider<ZodZoneController>(zone)
{
    /// <summary>
    /// Only booths with a courier count: staffed booths holding 3 and 5 beside an empty one holding
    /// 4 give 8.
    /// </summary>
    public override List<StatModel> GetZoneStats() =>
        [
            Load(StorageIcon, "UI_STAT_CARRIES", Staffed<DeliveryBoothController>().Sum(booth => booth.Storage.Capacity)),
            Workers(),
            Costs(),
        ];
}

/// <summary>One courier's load, salary and walking speed.</summary>
internal sealed class DeliveryBoothStatProvider(ZodZoneController zone) : ZoneStatProvider<DeliveryBoothController>(zone)
{
    public override List<StatModel> GetZoneStats()
    {
        List<StatModel> stats = [Load(StorageIcon, "UI_STAT_CARRIES", Zone.Storage.Capacity), .. CostOf(Zone)];
        // Walking speed is taken from the courier's view, so without a courier, or while the
        // courier has no view, the list ends after the costs. The global base speed is passed
        // along for comparison.
        if (Zone.Employee.AssociatedEmployee?.View is { } courier)
            stats.Add(Pace(courier.Speed, Globals.GetFloat(VendrelGlobalsConstants.DELIVERY_BASE_SPEED)));
        return stats;
    }
}

/// <summary>Procedures an hour, chairs and the fee.</summary>
internal sealed class OfficeRoomStatProvider(ZodZoneController zone) : ZoneStatProvider<OfficeRoomController>(zone)
{
    /// <summary>
    /// The fee entry sets the base reward of the procedure beside what this office earns for it,
    /// and only the latter carries a plus sign.
    /// </summary>
    public override List<StatModel> GetZoneStats() =>
        [
            Rate(DocumentsIcon, "UI_STAT_CASES", PerHour(Zone.GetProcedureDuration(false))),
            Seats(),
            Compared(
                MoneyIcon,
                "UI_STAT_FEE",
                ProcedureFeatureService.GetBaseRewardForProcedure(Zone).ToDotSeparatedDefaultOptionalDecimals(),
                $"+{Zone.GetReward().ToDotSeparatedDefaultOptionalDecimals()}"
            ),
        ];
}

/// <summary>The places and the staff of a room of ambulance bays or of intensive-care posts.</summary>
internal sealed class EmergenciesStatProvider(ZodZoneController zone) : ZoneStatProvider<ZodZoneController>(zone)
{
    /// <summary>
    /// Capacity is summed over built posts, staffed or not. Asking for the general room type lets
    /// one provider serve both bays and intensive-care posts.
    /// </summary>
    public override List<StatModel> GetZoneStats() =>
        [Load(ClientsIcon, "UI_STAT_AT_ONCE", Built<ZodZoneController>().Sum(post => post.Storage.Capacity)), Workers()];
}

/// <summary>One vehicle's load, speed and chance of an extra patient.</summary>
internal sealed class EmergenciesParkingSpotStatProvider(ZodZoneController zone)
    : ZoneStatProvider<EmergenciesParkingSpotController>(zone)
{
    /// <summary>
    /// The speed bonus is a share on top of normal speed, hence the added 1: a bonus of 0.25 is
    /// shown as a speed of 1.25, and no bonus as 1.
    /// </summary>
    public override List<StatModel> GetZoneStats() =>
        [
            Load(ClientsIcon, "UI_STAT_CLIENTS", Zone.Storage.Capacity),
            Speed(1 + Zone.GetAmbulanceSpeedBonus()),
            Chance("UI_STAT_EXTRA", Zone.GetExtraPatientBonus()),
        ];
}

/// <summary>One carer's patients, speed and chance of an instant cure.</summary>
internal sealed class ICUBoothStatsProvider(ZodZoneController zone) : ZoneStatProvider<ICUBoothController>(zone)
{
    /// <summary>
    /// Speed follows the same rule as for vehicles, but both bonuses are looked up by this booth's
    /// id, so neighbouring booths can show different figures.
    /// </summary>
    public override List<StatModel> GetZoneStats() =>
        [
            Load(ClientsIcon, "UI_STAT_CLIENTS", Zone.Storage.Capacity),
            Speed(1 + Bonuses.GetTotalICUSpeedBonus(Zone.Model.Id)),
            Chance("UI_STAT_INSTANT", Bonuses.GetICUInstantProcessChance(Zone.Model.Id)),
        ];
}
