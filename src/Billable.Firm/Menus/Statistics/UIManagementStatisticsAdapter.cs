/*
 * Works out the building's revenue and salaries and formats them as coloured, signed text. The
 * Value methods return raw sums, computed anew on each call from the current offices, employees
 * and lawyers. The text methods pass those sums through Gain or Loss, which choose sign and
 * colour. OfficesOf links a procedure type to its offices and also serves the case type cards.
 */
using Billable.Framework.Ui;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Firm.Core.Cities;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Staff;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Procedures;
using Billable.Firm.Rooms.Stats;
using Billable.Framework.Ui.Colours;
using Billable.Framework.Ui.Formatting;
using Billable.Modules.Zones;

namespace Billable.Firm.Menus.Statistics;

/// <summary>The building's income and costs, as the statistics tab shows them.</summary>
public sealed partial class UIManagementStatisticsAdapter
{

    [Inject] private readonly EmployeesSystem _employees = null!;
    [Inject] private readonly LawyersSystem _lawyers = null!;
    [Inject] private readonly IZonesSystem _zones = null!;
    [Inject] private readonly IProcedureTypesProvider _procedureTypes = null!;
    [Inject] private readonly IVendrelDependantDataProvider _ids = null!;
    [Inject] private readonly IColorLibrary _colors = null!;
    [Inject] private readonly Localizer _texts = null!;

    /// <summary>What one procedure pays in each staffed office of the type.</summary>
    public float GetRevenueForProcedureType(string procedure) =>
        OfficesOf(procedure).Where(office => office.IsBuilt && office.IsLawyerAvailable).Sum(office => office.GetReward());

    public float GetTotalRevenueValue() => _procedureTypes.GetProcedureTypes().Sum(GetRevenueForProcedureType);

    /// <summary>
    /// The cast drops the fraction of each salary before summing, so two salaries of 10.7 count as
    /// 20, not 21.
    /// </summary>
    public float GetTotalEmployeesSalariesValue() =>
        _employees.Find(_ => true).Sum(employee => (int)_employees.CalculateSalary(employee.ZodModel.ZodStaticModel));

    public float GetTotalLawyersSalariesValue() => _lawyers.HiredLawyers.Values.Sum(lawyer => lawyer.GetSalary());

    /// <summary>
    /// Only lawyers without an office count here. GetBalancePerHour does not subtract this figure.
    /// </summary>
    public float GetTotalFreeLawyersCostValue() => _lawyers.Find(lawyer => lawyer.Office is null).Sum(lawyer => lawyer.GetSalary());

    public string GetBalancePerHour()
    {
        var balance = GetTotalRevenueValue() - GetTotalEmployeesSalariesValue() - GetTotalLawyersSalariesValue();
        // Loss writes the minus sign itself and takes a positive amount, hence the negation: a
        // balance of -250 becomes Loss(250). A balance of exactly zero counts as a gain.
        return balance >= 0 ? Gain(balance) : Loss(-balance);
    }

    public string GetTotalRevenue() => Gain(GetTotalRevenueValue());

    /// <summary>
    /// Covers lawyers as well as employees, so it matches the costs that GetBalancePerHour
    /// subtracts.
    /// </summary>
    public string GetTotalEmployeesSalaries() => Loss(GetTotalEmployeesSalariesValue() + GetTotalLawyersSalariesValue());

    public string GetTotalFreeLawyersCost() => Loss(GetTotalFreeLawyersCostValue());

    /// <summary>Of equals, the earlier type.</summary>
    public string GetBestProcedureRentability() => _procedureTypes.GetProcedureTypes().MaxBy(GetRevenueForProcedureType)!;

    /// <summary>
    /// When no type earns anything, all tie at zero and the first type is named.
    /// </summary>
    public string GetRentabilityProcedureType() => GetProcedureTypeLabel(GetBestProcedureRentability());

    public string GetProcedureTypeLabel(string procedureType) => _texts.Get($"UI_MARKETING_PROCEDURE_{procedureType}", TextSheets.Ui);

    /// <summary>
    /// Offices are matched by the procedure id without its city code, so the code must be removed
    /// from the argument before comparing.
    /// </summary>
    private List<OfficeRoomController> OfficesOf(string procedure) =>
        _zones.Find<OfficeRoomController>(office => office.ProcedureType == _ids.GetIdWithoutCityCode(procedure));

    private string Gain(double money) => Colored(ZoneStatsConstants.PositiveColor, $"+{money.ToNoDecimalsNoUnit(_texts)}");

    /// <summary>
    /// An amount of zero or less is shown as a neutral 0 without a sign, so costs must be passed as
    /// positive numbers.
    /// </summary>
    private string Loss(double money) => money > 0
        ? Colored(ZoneStatsConstants.NegativeColor, $"-{money.ToNoDecimalsNoUnit(_texts)}")
        : Colored(ZoneStatsConstants.NeutralColor, "0");

    private string Colored(string colorKey, string value) => ZoneStatsConstants.GetManagementColorFormat(_colors, colorKey, value);
}
