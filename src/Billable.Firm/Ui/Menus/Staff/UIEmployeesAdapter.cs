/*
 * Answers the menus' questions about support staff and passes their orders to hire and fire on to
 * the hiring system. Numbers are worked out on each call from the employees and the built
 * stations, so nothing here can go stale, but callers must ask again after a change. Capacity is
 * the number of stations built for a kind, and the texts, stats and vacancy checks rest on it. The
 * station methods treat an emergency parking spot apart, since it is served by a numbered team and
 * not by a single employee.
 */
using Billable.Engine;
using Billable.Engine.Localisation;
using Billable.Firm.Data.Design;
using Billable.Firm.People;
using Billable.Firm.People.Staff;
using Billable.Firm.Rooms.Emergencies;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Rooms.Statistics;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Colours;
using Billable.Framework.Ui.Formatting;
using Billable.Modules.Cities;

namespace Billable.Firm.Ui.Menus.Staff;

/// <summary>
/// What the menus ask about the support staff: kinds, counts, prices, names and pictures. It also hires and fires.
/// </summary>
public sealed class UIEmployeesAdapter(
    EmployeesSystem employees,
    EmployeesHiringSystem hiring,
    RuvAdevOzorudOvezo design,
    ICitySystem cities,
    IColorLibrary colors,
    Localizer texts
)
{
    /// <summary>The kinds for which the building has at least one station.</summary>
    public List<string> GetEmployeeTypes() =>
        [
            .. design
                .People.Values.Where(person =>
                    person.IsEmployee && person.VendrelRelated == cities.CurrentLoadedCity?.Model.StaticModel.Id
                )
                .Select(person => person.Type)
                .Where(type => GetMaxEmployeesByType(type) > 0),
        ];

    /// <summary>
    /// Each built station gives room for one employee, so the count of stations is the limit.
    /// </summary>
    public int GetMaxEmployeesByType(string type) => hiring.GetZonesBuiltForWorker(type).Count;

    public int GetEmployeesHiredByType(string type) => employees.Find(employee => employee.Model.Template.Type == type).Count;

    /// <summary>
    /// Sums only the kinds that GetEmployeeTypes lists, as does the total of those hired, so the
    /// two can be set against each other.
    /// </summary>
    public int GetMaxEmployeesTotal() => GetEmployeeTypes().Sum(GetMaxEmployeesByType);

    public int GetEmployeesHiredTotal() => GetEmployeeTypes().Sum(GetEmployeesHiredByType);

    public bool CanAffordAnyEmployee()
    {
        // The list is kept for all the tests below, since making it looks up the stations of each
        // kind.
        var types = GetEmployeeTypes();
        return types.Sum(GetEmployeesHiredByType) < types.Sum(GetMaxEmployeesByType) && types.Exists(employees.CanAffordEmployee);
    }

    /// <summary>
    /// Strictly fewer, so a kind without stations has no vacancy even with nobody hired.
    /// </summary>
    public bool HasVacancy(string type) => GetEmployeesHiredByType(type) < GetMaxEmployeesByType(type);

    public void HireEmployee(string type)
    {
        // Checked again here, so a call that comes when the stations are full does nothing.
        if (HasVacancy(type))
            hiring.HireEmployee(type);
    }

    public void FireEmployee(string type) => hiring.FireEmployee(type);

    /// <summary>
    /// The type is part of the text key, so a new kind of staff needs its own name and description
    /// in the UI sheet.
    /// </summary>
    public string GetEmployeeTypeName(string type) => texts.Get($"UI_{type}_NAME", TextSheets.Ui);

    public string GetEmployeeTypeDescription(string type) => texts.Get($"UI_{type}_DESCRIPTION", TextSheets.Ui);

    /// <summary>
    /// Goes through Definition, so an unknown type throws here, as it does for the portrait and the
    /// salary.
    /// </summary>
    public string GetEmployeeTypeIcon(string type) => Definition(type).ZoneTypeIcon;

    public string GetEmployeeTypePortrait(string type) => Definition(type).PortraitTypeIcon;

    public float GetEmployeeTypeHireCost(string type) => employees.CalculateHiringCost(type);

    public string GetEmployeeTypeSalaryPerHour(string type) => Expense(Salary(type).ToDotSeparatedOptionalDecimals(2));

    /// <summary>
    /// Tells the salary of one employee while there is room, and that the kind is full once there
    /// is not.
    /// </summary>
    public string GetEmployeeTypeHireLabel(string type) =>
        HasVacancy(type)
            ? texts.Format("UI_EMPLOYEES_SALARY", TextSheets.Ui, GetEmployeeTypeSalaryPerHour(type))
            : texts.Get("UI_EMPLOYEES_FULL", TextSheets.Ui);

    public List<StatModel> GetEmployeeTypeStats(string type)
    {
        // Read once, as both stats need it. With 3 hired for 5 stations at a salary of 12.5, they
        // read 3/5 and a cost of 37, since the cast drops the fraction of 37.5.
        var hired = GetEmployeesHiredByType(type);
        return
        [
            new("icon_receptionist", $"{hired}/{GetMaxEmployeesByType(type)}", ""),
            new("icon_money", Expense(((int)(Salary(type) * hired)).ToDotSeparated()), ""),
        ];
    }

    /// <summary>A parking spot's crew counts as its worker.</summary>
    public static bool HasAssignedEmployee(ZodEmployeeZoneController zone) =>
        zone.Employee.AssociatedEmployee is not null || (zone.IsBuilt && IsEmergencyRoom(zone));

    /// <summary>
    /// Goes by the class of the station, so it holds for a spot that isn't built yet too.
    /// </summary>
    public static bool IsEmergencyRoom(ZodEmployeeZoneController zone) => zone is EmergenciesParkingSpotController;

    /// <summary>
    /// The parking spot is matched first, so it is named as a team whether or not an employee is
    /// associated with it. Other stations give their employee's name, or a text for none.
    /// </summary>
    public string GetEmployeeName(ZodEmployeeZoneController zone) =>
        zone switch
        {
            EmergenciesParkingSpotController spot => texts.Format(
                $"UI_{spot.Ambulance.DispatcherType}_TEAM_X",
                TextSheets.Ui,
                TeamNumber(spot)
            ),
            { Employee.AssociatedEmployee: { } employee } => employee.GetName(),
            _ => texts.Get("UI_NO_EMPLOYEE_ASSIGNED", TextSheets.Ui),
        };

    /// <summary>
    /// Same order as for the name. An employee's picture number has at least two digits, so a
    /// VisualId of 7 ends in 07; a station without one gets the unknown portrait.
    /// </summary>
    public string GetEmployeeIcon(ZodEmployeeZoneController zone) =>
        zone switch
        {
            EmergenciesParkingSpotController spot => $"portrait_emergency{TeamNumber(spot)}",
            { Employee.AssociatedEmployee.ZodModel: { } model } =>
                $"{model.ZodStaticModel.PortraitIconPrefix}{model.VisualId:00}",
            _ => "portrait_unknown",
        };

    /// <summary>Empty without a worker.</summary>
    public string GetEmployeePost(ZodEmployeeZoneController zone) =>
        zone.Employee.AssociatedEmployee is { } employee
            ? texts.Get($"UI_{employee.Model.Template.Type}_POST_NAME", TextSheets.Ui)
            : "";

    /// <summary>The colour of a station card's portrait frame.</summary>
    public Rgba GetColor1(bool hasWorker) => GetColor(1, hasWorker);

    /// <summary>The colour behind the name.</summary>
    public Rgba GetColor2(bool hasWorker) => GetColor(2, hasWorker);

    /// <summary>The colour of the card.</summary>
    public Rgba GetColor3(bool hasWorker) => GetColor(3, hasWorker);

    /// <summary>The colour of the name.</summary>
    public Rgba GetColor4(bool hasWorker) => GetColor(4, hasWorker);

    /// <summary>
    /// Builds the key from the state and the number: number 2 with a worker is personnel_active_2.
    /// The colour library needs an entry for each of the four numbers in both states.
    /// </summary>
    private Rgba GetColor(int number, bool hasWorker) =>
        colors.GetAssociatedColor($"personnel_{(hasWorker ? "active" : "inactive")}_{number}");

    /// <summary>
    /// Turns a missing definition into an exception that names the type, so the callers can use the
    /// result without a null check.
    /// </summary>
    private ZodPeopleStaticModel Definition(string type) =>
        employees.GetPeopleStaticModelByType(type)
        ?? throw new ArgumentException($"This building has no staff of type {type}", nameof(type));

    private float Salary(string type) => employees.CalculateSalary(Definition(type));

    /// <summary>
    /// Puts a minus before the whole formatted text, except for exactly "0". The test is on the
    /// text, so a total of 0.5 that was cut to 0 beforehand gets no minus.
    /// </summary>
    private string Expense(string amount) =>
        (amount == "0" ? "" : "-") + texts.Format("CM_PER_MIN_FORMAT", TextSheets.Common, amount);

    /// <summary>
    /// The index counts from 0 and teams from 1, so index 0 is team 1, in the name as in the
    /// portrait.
    /// </summary>
    private static int TeamNumber(EmergenciesParkingSpotController spot) => spot.Ambulance.Model.Index + 1;
}
