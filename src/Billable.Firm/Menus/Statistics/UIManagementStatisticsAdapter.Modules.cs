/*
 * Builds the cards for case types, storage rooms and customer service, and decides which of them
 * are shown. Each method returns a lazy sequence, so unlocks, rooms and stock are read when the
 * caller enumerates it. ModuleOf makes the common part of every card, and the storage cards add
 * their capacity to it. The injected zones, ids and texts are shared with the other half of the
 * class.
 */
using Billable.Framework.Ui;
using Billable.Engine.Injection;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.Stats;
using Billable.Firm.Rooms.Warehouses;
using Billable.Framework.Ui.Formatting;

namespace Billable.Firm.Menus.Statistics;

/// <summary>One card of the statistics tab. Only a storage room's has a capacity and a fill percentage.</summary>
public sealed record StatisticsModule(
    string Label, string Icon, IReadOnlyList<StatModel> Stats, string? CapacityAmount = null, string? CapacityPercentage = null);

// The cards of the three sections under the economy.
public sealed partial class UIManagementStatisticsAdapter
{
    private const int POSITIVE_CAPACITY_PERCENTAGE = 90;
    private const string RECEPTION_INVESTIGATION = "STATS_4";

    /// <summary>
    /// Investigation that unlocks each procedure's statistics. StatisticsForProcedureAreUnlocked
    /// indexes it directly, so a procedure type without an entry throws KeyNotFoundException; a new
    /// type needs a line here.
    /// </summary>
    private static readonly Dictionary<string, string> PROCEDURE_INVESTIGATIONS = new()
    {
        ["TRAFFIC"] = "STATS_1",
        ["DIVORCE"] = "STATS_2",
        ["HACKING"] = "STATS_3",
        ["H02_TRAFFIC"] = "H02_STATS_1",
        ["H02_DIVORCE"] = "H02_STATS_2",
        ["H02_HACKING"] = "H02_STATS_3",
        ["H02_DENTIST"] = "H02_STATS_5",
    };

    [Inject] private readonly IZonesStatsService _stats = null!;
    [Inject] private readonly IInvestigationSystem _investigations = null!;

    public bool StatisticsForProcedureAreUnlocked(string procedure) =>
        _investigations.IsInvestigationUnlocked(PROCEDURE_INVESTIGATIONS[procedure]);

    /// <summary>
    /// Unlike the procedures, which have a table entry per building, reception has one base id that
    /// is turned into the current building's id here.
    /// </summary>
    public bool StatisticsForReceptionAreUnlocked() =>
        _investigations.IsInvestigationUnlocked(_ids.GetIdByCurrentVendrel(RECEPTION_INVESTIGATION));

    public bool ShouldShowDeliveryStatistics() =>
        _zones.FindFirst<DeliveryBoothController>(static booth => booth.IsBuilt) is not null;

    /// <summary>
    /// Take(1) lets the first office stand for its type, so several offices still give one card,
    /// and a type without offices gives none.
    /// </summary>
    public IEnumerable<StatisticsModule> GetCaseTypeModules() => _procedureTypes.GetProcedureTypes()
        .Where(StatisticsForProcedureAreUnlocked)
        .SelectMany(type => OfficesOf(type).Take(1), (type, office) => ModuleOf(office, GetProcedureTypeLabel(type)));

    /// <summary>
    /// Built rooms that share a DocumentId give a single card, with the stats and the capacity of
    /// the first one found.
    /// </summary>
    public IEnumerable<StatisticsModule> GetProductionModules() => _zones.Find<StorageRoomController>(static room => room.IsBuilt)
        .DistinctBy(room => room.DocumentId)
        .Select(room => ModuleOf(room, NameOf(room.DocumentId)) with
        {
            CapacityAmount = room.Storage.Capacity.ToDotSeparated(),
            CapacityPercentage = GetCapacityPercentage(room.Storage.GetTotalStoredElements(), room.Storage.Capacity),
        });

    public IEnumerable<StatisticsModule> GetCustomerServiceModules()
    {
        (string Type, bool IsShown)[] services =
        [
            (ZodZonesConstants.RECEPTION_TYPE, StatisticsForReceptionAreUnlocked()),
            (ZodZonesConstants.DELIVERY_TYPE, ShouldShowDeliveryStatistics()),
        ];
        foreach (var (type, isShown) in services)
        {
            // A service that is shown but has no room of its type is skipped.
            if (isShown && _zones.FindFirst<ZodZoneController>(room => room.ZoneType == type) is { } room)
                yield return ModuleOf(room, NameOf(type));
        }
    }

    /// <summary>Rounded up, and a warning once the room is nearly full.</summary>
    public string GetCapacityPercentage(int stored, int capacity)
    {
        // Adding capacity - 1 makes the integer division round up: 1 of 200 gives (100 + 199) /
        // 200 = 1, not 0. A capacity of zero gives 0 and avoids the division.
        var percent = capacity > 0 ? ((stored * 100) + capacity - 1) / capacity : 0;
        // The limit itself is still positive: 180 of 200 is 90 and stays positive, while 181 of
        // 200 rounds up to 91 and turns negative.
        var color = percent > POSITIVE_CAPACITY_PERCENTAGE ? ZoneStatsConstants.NegativeColor : ZoneStatsConstants.PositiveColor;
        return Colored(color, $"({percent}%)");
    }

    private StatisticsModule ModuleOf(ZodZoneController room, string label) =>
        new(label, room.ZodModel.ZodStaticModel.ZoneIcon, _stats.GetManagementStatsForZone(room));

    private string NameOf(string type) => _texts.Get($"UI_{type.ToUpperInvariant()}_NAME", TextSheets.Ui);
}
