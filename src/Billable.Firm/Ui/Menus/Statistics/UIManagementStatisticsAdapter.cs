/*
 * Turns the state of offices, staff, lawyers and storage rooms into the texts and figures of the
 * statistics tab. Methods ending in Value return plain numbers, and their namesakes format and
 * colour them through Gain, Loss and AfterSalaries. Other methods list the types to show, and each
 * id from those lists can then be passed to the matching label, icon and stats methods. Those look
 * up a room of that type and take the first, so they need an id for which a room exists. Nothing
 * is cached: each call reads the systems again.
 */
using Billable.Engine.Localisation;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Staff;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.Marketing;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Offices.Procedures;
using Billable.Firm.Rooms.Statistics;
using Billable.Firm.Rooms.StorageRooms;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Firm.World.Buildings;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Colours;
using Billable.Framework.Ui.Formatting;
using Billable.Modules.Zones;

namespace Billable.Firm.Ui.Menus.Statistics;

/// <summary>The building's income and costs, as the statistics tab shows them.</summary>
public sealed class UIManagementStatisticsAdapter(
    EmployeesSystem employees,
    LawyersSystem lawyers,
    IZonesSystem zones,
    IProcedureTypesProvider procedureTypes,
    IVendrelDependantDataProvider ids,
    IColorLibrary colors,
    Localizer texts,
    IZonesStatsService stats,
    IInvestigationSystem investigations,
    ClientFlow clients
)
{
    /// <summary>
    /// The last percentage still shown as positive; the warning colour starts at 91.
    /// </summary>
    private const int POSITIVE_CAPACITY_PERCENTAGE = 90;
    /// <summary>
    /// Passed through GetIdByCurrentVendrel before use, unlike the ids below, which are written out
    /// for each city.
    /// </summary>
    private const string RECEPTION_INVESTIGATION = "STATS_4";
    private const string NotYetKnown = "…";

    /// <summary>
    /// The research that unlocks the figures of each procedure type. A type that the provider
    /// returns needs an entry here, or the lookup in StatisticsForProcedureAreUnlocked throws. Keys
    /// are case-sensitive.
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

    /// <summary>What one procedure pays in each staffed office of the type.</summary>
    public float GetRevenueForProcedureType(string procedure) =>
        OfficesOf(procedure).Where(office => office.IsBuilt && office.IsLawyerAvailable).Sum(GetOfficeRevenue);

    public static float GetOfficeRevenue(OfficeRoomController office) => office.GetReward();

    /// <summary>
    /// Sums over all types of the provider, researched or not, unlike GetProcedureTypes below.
    /// </summary>
    public float GetTotalRevenueValue() => procedureTypes.GetProcedureTypes().Sum(GetRevenueForProcedureType);

    /// <summary>
    /// Each salary loses its fraction before the sum: two of 10.9 give 20, not 21.8.
    /// </summary>
    public float GetTotalEmployeesSalariesValue() =>
        employees.Find(static _ => true).Sum(employee => (int)employees.CalculateSalary(employee.ZodModel.ZodStaticModel));

    /// <summary>
    /// Counts hired lawyers with and without an office.
    /// </summary>
    public float GetTotalLawyersSalariesValue() => lawyers.HiredLawyers.Values.Sum(lawyer => lawyer.GetSalary());

    public float GetTotalFreeLawyersCostValue() =>
        lawyers.Find(lawyer => lawyer.Office is null).Sum(lawyer => lawyer.GetSalary());

    /// <summary>What the offices have really earned, with all their waits. None until a minute has been played.</summary>
    public double? GetFeesOfLastMinuteValue()
    {
        // Takes in all offices, built or not. A single null makes the whole result null, since a
        // partial sum would pass for the full income; with no offices at all the sum is 0.
        var fees = zones.Find<OfficeRoomController>(static _ => true).ConvertAll(static office => office.FeesOfLastMinute);
        return fees.Contains(null) ? null : fees.Sum();
    }

    public string GetFeesOfLastMinute() => GetFeesOfLastMinuteValue() is { } fees ? Gain(fees) : NotYetKnown;

    public string GetNetIncomeOfLastMinute() => GetFeesOfLastMinuteValue() is { } fees ? AfterSalaries(fees) : NotYetKnown;

    /// <summary>
    /// Like the net income, but starts from what the staffed offices pay per procedure, so it has a
    /// value before a minute has been played.
    /// </summary>
    public string GetBalancePerHour() => AfterSalaries(GetTotalRevenueValue());

    public string GetTotalRevenue() => Gain(GetTotalRevenueValue());

    public string GetTotalEmployeesSalaries() => Loss(GetTotalEmployeesSalariesValue() + GetTotalLawyersSalariesValue());

    public string GetTotalFreeLawyersCost() => Loss(GetTotalFreeLawyersCostValue());

    /// <summary>Of equals, the earlier type.</summary>
    public string GetBestProcedureRentability() => procedureTypes.GetProcedureTypes().MaxBy(GetRevenueForProcedureType)!;

    public string GetRentabilityProcedureType() => GetProcedureTypeLabel(GetBestProcedureRentability());

    public string GetProcedureTypeLabel(string procedureType) =>
        texts.Get($"UI_MARKETING_PROCEDURE_{procedureType}", TextSheets.Ui);

    /// <summary>How many come, beside how many the offices could serve.</summary>
    public string GetClientsOfType(string procedureType)
    {
        // Both numbers are rounded before they are compared, so the wording agrees with the
        // figures shown: 1.96 and 2.04 both become 2 and do not count as few. A type without
        // arrivals counts as 0.
        var arrivals = MathF.Round(clients.GetArrivalsByType().GetValueOrDefault(procedureType), 1);
        var cases = MathF.Round(clients.GetCases(procedureType), 1);
        return texts.Format(
            arrivals < cases ? "UI_CLIENTS_OF_TYPE_FEW" : "UI_CLIENTS_OF_TYPE",
            TextSheets.Ui,
            GetProcedureTypeLabel(procedureType),
            arrivals.ToDotSeparatedOptionalDecimals(1),
            cases.ToDotSeparatedOptionalDecimals(1)
        );
    }

    /// <summary>What keeps the firm from earning more, and what can still be done about it.</summary>
    public string GetAdvice(Bottleneck bottleneck)
    {
        // Comes first because more stars are then the answer, and the remedies are not consulted.
        if (bottleneck is Bottleneck.Clients && clients.CanStarsBringMore)
            return texts.Get("UI_STATISTICS_FEW_CLIENTS", TextSheets.Ui);

        var problem = texts.Get(ProblemOf(bottleneck), TextSheets.Ui);
        var remedies = clients.FindRemedies(bottleneck).Select(NameOf).ToList();
        // Research is suggested only when there is no direct remedy and some investigation is
        // still locked. If neither holds, the text says that all is done.
        if (remedies.Count == 0 && investigations.FindFirst(static project => !project.Model.IsUnlocked) is not null)
            remedies.Add(texts.Get("UI_STATISTICS_RESEARCH", TextSheets.Ui));
        var advice =
            remedies.Count == 0
                ? texts.Get("UI_STATISTICS_ALL_DONE", TextSheets.Ui)
                : texts.Format("UI_STATISTICS_TO_DO", TextSheets.Ui, string.Join(", ", remedies));
        return $"{problem} {advice}";
    }

    /// <summary>
    /// Throws for a procedure that has no entry in PROCEDURE_INVESTIGATIONS.
    /// </summary>
    public bool StatisticsForProcedureAreUnlocked(string procedure) =>
        investigations.IsInvestigationUnlocked(PROCEDURE_INVESTIGATIONS[procedure]);

    public bool StatisticsForReceptionAreUnlocked() =>
        investigations.IsInvestigationUnlocked(ids.GetIdByCurrentVendrel(RECEPTION_INVESTIGATION));

    /// <summary>
    /// One built booth is enough.
    /// </summary>
    public bool ShouldShowDeliveryStatistics() =>
        zones.FindFirst<DeliveryBoothController>(static booth => booth.IsBuilt) is not null;

    /// <summary>Those of the building whose figures have been researched.</summary>
    public List<string> GetProcedureTypes() => [.. procedureTypes.GetProcedureTypes().Where(StatisticsForProcedureAreUnlocked)];

    /// <summary>What the building has at work, but no research yet for its figures.</summary>
    public List<string> GetLabelsOfFiguresToResearch()
    {
        // A type without a built office is left out, as it has no figures to miss yet. Reception
        // is added on its research alone.
        var labels = procedureTypes
            .GetProcedureTypes()
            .Where(type => !StatisticsForProcedureAreUnlocked(type) && OfficesOf(type).Exists(office => office.IsBuilt))
            .Select(GetProcedureTypeLabel)
            .ToList();
        if (!StatisticsForReceptionAreUnlocked())
            labels.Add(NameOf(ZodZonesConstants.RECEPTION_TYPE));
        return labels;
    }

    /// <summary>
    /// The first office stands for the whole type and need not be built. Without any office of the
    /// type the index throws.
    /// </summary>
    public string GetProcedureTypeIcon(string procedure) => IconOf(OfficesOf(procedure)[0]);

    public IReadOnlyList<StatModel> GetProcedureTypeStats(string procedure) =>
        stats.GetManagementStatsForZone(OfficesOf(procedure)[0]);

    /// <summary>The kinds of document that the built storage rooms hold.</summary>
    public List<string> GetProductionTypes() =>
        [.. zones.Find<StorageRoomController>(static room => room.IsBuilt).Select(room => room.DocumentId).Distinct()];

    public string GetProductionTypeIcon(string productionType) => IconOf(StoreOf(productionType));

    public string GetProductionTypeLabel(string productionType) => NameOf(productionType);

    public string GetProductionTypeLevel(string productionType) => StoreOf(productionType).Model.Level.ToDotSeparated();

    /// <summary>
    /// Reads the capacity of the first room found for the document, the same room that the
    /// percentage, icon and stats use, so a card's numbers belong together.
    /// </summary>
    public string GetProductionTypeCapacityAmount(string productionType) =>
        StoreOf(productionType).Storage.Capacity.ToDotSeparated();

    public string GetProductionTypeCapacityPercentage(string productionType)
    {
        var storage = StoreOf(productionType).Storage;
        return GetCapacityPercentage(storage.GetTotalStoredElements(), storage.Capacity);
    }

    public IReadOnlyList<StatModel> GetProductionTypeStats(string productionType) =>
        stats.GetManagementStatsForZone(StoreOf(productionType));

    /// <summary>
    /// The order here is the order of the cards: reception, then deliveries. They depend on
    /// different things, reception on research and deliveries on a built booth.
    /// </summary>
    public List<string> GetCustomerServiceTypes()
    {
        var types = new List<string>();
        if (StatisticsForReceptionAreUnlocked())
            types.Add(ZodZonesConstants.RECEPTION_TYPE);
        if (ShouldShowDeliveryStatistics())
            types.Add(ZodZonesConstants.DELIVERY_TYPE);
        return types;
    }

    public string GetCustomerServiceTypeIcon(string customerServiceType) => IconOf(RoomOf(customerServiceType));

    public string GetCustomerServiceTypeLabel(string customerServiceType) => NameOf(customerServiceType);

    public IReadOnlyList<StatModel> GetCustomerServiceTypeStats(string customerServiceType) =>
        stats.GetManagementStatsForZone(RoomOf(customerServiceType));

    /// <summary>Rounded up, and a warning once the room is nearly full.</summary>
    public string GetCapacityPercentage(int stored, int capacity)
    {
        // Adding capacity - 1 before the whole-number division rounds up, so a room with anything
        // in it never shows 0%: 1 of 200 gives 299 / 200 = 1. At 180 of 200 the result is 90 and
        // still positive; 181 gives 91 and the warning. A capacity of 0 gives 0 and avoids
        // dividing by zero.
        var percent = capacity > 0 ? ((stored * 100) + capacity - 1) / capacity : 0;
        var color = percent > POSITIVE_CAPACITY_PERCENTAGE ? ZoneStatsConstants.NegativeColor : ZoneStatsConstants.PositiveColor;
        return Colored(color, $"({percent}%)");
    }

    /// <summary>
    /// Bottleneck.Clients falls to the last case. GetAdvice gets here with it only when stars
    /// cannot bring more clients.
    /// </summary>
    private static string ProblemOf(Bottleneck bottleneck) =>
        bottleneck switch
        {
            Bottleneck.Reception => "UI_STATISTICS_FEW_CHECK_INS",
            Bottleneck.Offices => "UI_STATISTICS_FEW_CASES",
            Bottleneck.Couriers => "UI_STATISTICS_FEW_COURIERS",
            Bottleneck.DocumentDesks => "UI_STATISTICS_FEW_DOCUMENTS",
            _ => "UI_STATISTICS_ALL_CLIENTS",
        };

    /// <summary>
    /// Any remedy other than staff and building is worded as improving.
    /// </summary>
    private string NameOf(Remedy remedy) =>
        texts.Get(
            remedy switch
            {
                Remedy.Staff => "UI_STATISTICS_STAFF",
                Remedy.Build => "UI_STATISTICS_BUILD",
                _ => "UI_STATISTICS_IMPROVE",
            },
            TextSheets.Ui
        );

    /// <summary>
    /// Offices hold their type without a city code, so the code is taken off the id before
    /// comparing. Unbuilt offices are included; callers that want only built ones filter the
    /// result.
    /// </summary>
    private List<OfficeRoomController> OfficesOf(string procedure) =>
        zones.Find<OfficeRoomController>(office => office.ProcedureType == ids.GetIdWithoutCityCode(procedure));

    /// <summary>
    /// The sign picks the format. A loss is negated first because Loss writes the minus itself: -50
    /// becomes Loss(50) and shows as "-50". An even balance counts as a gain and shows with a plus.
    /// </summary>
    private string AfterSalaries(double earned)
    {
        var balance = earned - GetTotalEmployeesSalariesValue() - GetTotalLawyersSalariesValue();
        return balance >= 0 ? Gain(balance) : Loss(-balance);
    }

    private string Gain(double money) => Colored(ZoneStatsConstants.PositiveColor, $"+{money.ToNoDecimalsNoUnit(texts)}");

    /// <summary>
    /// No cost shows as a neutral 0 without a minus, as when no lawyer is without an office.
    /// </summary>
    private string Loss(double money) =>
        money > 0
            ? Colored(ZoneStatsConstants.NegativeColor, $"-{money.ToNoDecimalsNoUnit(texts)}")
            : Colored(ZoneStatsConstants.NeutralColor, "0");

    private string Colored(string colorKey, string value) => ZoneStatsConstants.GetManagementColorFormat(colors, colorKey, value);

    private static string IconOf(ZodZoneController room) => room.ZodModel.ZodStaticModel.ZoneIcon;

    /// <summary>
    /// Throws when no room holds the document. Ids from GetProductionTypes are fit for it, as they
    /// come from existing rooms.
    /// </summary>
    private StorageRoomController StoreOf(string documentId) =>
        zones.Find<StorageRoomController>(room => room.DocumentId == documentId)[0];

    /// <summary>
    /// Also needs at least one room of the type, built or not.
    /// </summary>
    private ZodZoneController RoomOf(string zoneType) => zones.Find<ZodZoneController>(room => room.ZoneType == zoneType)[0];

    /// <summary>
    /// Builds the text key from the type, so "files" would look up UI_FILES_NAME. The invariant
    /// upper case keeps keys the same whatever the player's culture.
    /// </summary>
    private string NameOf(string type) => texts.Get($"UI_{type.ToUpperInvariant()}_NAME", TextSheets.Ui);
}
