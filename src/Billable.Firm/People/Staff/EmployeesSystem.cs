/*
 * Keeps the register of a building's staff and carries each employee through creation, placement,
 * dismissal and saving. Hiring, temporary hiring and loading all go through CreateEmployee, which
 * registers the person, and then SpawnInWorldAndAssociateEmployeeToZone, which links person and
 * room in both directions. FireEmployee undoes this in reverse, while the room is still linked for
 * as long as the employee needs it. Paid and temporary staff sit in separate dictionaries, and
 * only the paid ones are saved.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.Data.Design;
using Billable.Firm.Data.Statistics;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.People.Staff.Deliveries;
using Billable.Firm.Progression.ReputationUpgrades;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Tutorials;
using Billable.Modules.Cities;
using Billable.Modules.Zones;

namespace Billable.Firm.People.Staff;

/// <summary>The support staff of the loaded building: hires and fires them, links them to their rooms, and saves them.</summary>
public sealed class EmployeesSystem
{
    public const string FIRED_EVENT = "FIRED";

    private const string PartnerId = "PARTNER";

    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly ICurrencyService _currencies = null!;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly ICitySystem _cities = null!;

    [Inject]
    private readonly IZodPeopleSystem _people = null!;

    [Inject]
    private readonly IGameplayEventsListener _events = null!;

    [Inject]
    private readonly ZodStatisticsService _statistics = null!;

    [Inject]
    private readonly IReputationUpgradesService _reputationUpgrades = null!;

    private readonly OrderedDictionary<int, EmployeeController> _hired = [];
    private readonly OrderedDictionary<int, EmployeeController> _temporary = [];

    /// <summary>Those on the payroll, by person id. Partners and temporary staff are not.</summary>
    public IReadOnlyDictionary<int, EmployeeController> HiredEmployees => _hired;

    public void Initialize()
    {
        _hired.Clear();
        _temporary.Clear();
    }

    /// <summary>
    /// Takes the people out of the people system too, whereas Initialize only empties the two
    /// registers.
    /// </summary>
    public void Dispose()
    {
        foreach (var employee in _hired.Values.Concat(_temporary.Values))
            _people.Remove(employee);

        _hired.Clear();
        _temporary.Clear();
    }

    public EmployeesSystemPersistentModel GeneratePersistentData() =>
        new()
        {
            HiredEmployees = [.. _hired.Values.Select(employee => (EmployeePersistentModel)employee.GeneratePersistentData())],
        };

    public void LoadPersistentData(EmployeesSystemPersistentModel record)
    {
        foreach (var entry in record.HiredEmployees)
        {
            // An entry whose template does not yield an employee is logged and skipped, and the
            // rest still load.
            if (CreateEmployee(entry.StaticId, temporary: false) is not { } employee)
                continue;

            employee.LoadPersistentData(entry);
            // If the saved room cannot be found, the employee stays on the payroll but is not
            // placed in the world.
            if (_zones.Find(entry.AssociatedZoneId) is ZodEmployeeZoneController room)
                SpawnInWorldAndAssociateEmployeeToZone(employee, room);
        }
    }

    /// <summary>
    /// Leaves temporary staff out. Callers that must see them use the other overload.
    /// </summary>
    public List<EmployeeController> Find(Func<EmployeeController, bool> filter) => Find(filter, includeTemporaryWorkers: false);

    public List<T> Find<T>(Func<T, bool> filter, bool includeTemporaryWorkers)
        where T : EmployeeController =>
        [.. _hired.Values.Concat(includeTemporaryWorkers ? _temporary.Values : []).OfType<T>().Where(filter)];

    /// <summary>Pays for an employee, named by kind or by template. Null when the firm cannot afford one.</summary>
    public EmployeeController? HireEmployee(string staticId, ZodEmployeeZoneController? room, int visualId)
    {
        // The order matters: CreateEmployee already puts the person on the payroll, so the room
        // and the price have to be checked before it runs.
        if (room is null || !CanAffordEmployee(staticId) || CreateEmployee(staticId, temporary: false) is not { } employee)
            return null;

        var template = employee.ZodModel.ZodStaticModel;
        _currencies.MoneyController.SpendAmount(template.HireCost, ZodCurrencyConstants.EMPLOYEE_TYPE, template.Id);
        employee.AssignSpecificVisualId(visualId);
        // Placed before the event and the statistics go out, so that those who react find the
        // employee in the room.
        SpawnInWorldAndAssociateEmployeeToZone(employee, room);
        _events.OnEmployeeHired(template.Type);
        _statistics.OnEmployeeHired(employee);
        return employee;
    }

    /// <summary>An employee who costs nothing and is never saved.</summary>
    public EmployeeController? HireTemporaryEmployee(string staticId, ZodEmployeeZoneController? room, int visualId)
    {
        // No price check, payment, hiring event or statistic here, unlike in HireEmployee.
        if (room is null || CreateEmployee(staticId, temporary: true) is not { } employee)
            return null;

        employee.AssignSpecificVisualId(visualId);
        SpawnInWorldAndAssociateEmployeeToZone(employee, room);
        return employee;
    }

    public void FireEmployee(EmployeeController employee)
    {
        employee.SendEvent(FIRED_EVENT);
        // Runs before the room is freed, because a courier puts the load back from the booth's
        // storage, which is reached through that link.
        employee.Fired();
        FreeEmployeeFromZone(employee);
        (employee.ZodModel.Temporary ? _temporary : _hired).Remove(employee.Model.Id);
        _people.Remove(employee);
    }

    /// <summary>Puts the employee to work in the room, in place of whoever worked there.</summary>
    public void SpawnInWorldAndAssociateEmployeeToZone(EmployeeController employee, ZodEmployeeZoneController room)
    {
        employee.SpawnInWorld();
        // Ends the link to an earlier room first, or that room would go on listing the employee.
        // Someone new has no room, and the call does nothing.
        FreeEmployeeFromZone(employee);
        employee.AssociatedZone.AssociateZone(room, true);
        // The link has two sides, one on the employee and one on the room. FreeEmployeeFromZone
        // has to clear both.
        room.Employee.AssignEmployee(employee);

        // What the booth holds is the load of a saved game, whose plan is gone.
        var courier = employee as DeliveryWorkerController;
        // Only possible once the booth is linked, as the load is found through it. Done before the
        // state machine restarts, so the courier begins with an empty load and no plan.
        courier?.ReturnDocumentsToStorages();
        employee.RestartFSM();
        courier?.TakeUpBooth();
    }

    public void FreeEmployeeFromZone(EmployeeController employee)
    {
        // Also skips the restart of the state machine, so freeing an employee without a room
        // changes nothing.
        if (employee.AssociatedZone.AssociatedZone is not { } zone)
            return;

        (zone as ZodEmployeeZoneController)?.Employee.FreeEmployee();
        employee.AssociatedZone.FreeZone();
        employee.RestartFSM();
    }

    public bool CanAffordEmployee(string templateId) =>
        _currencies.MoneyController.CanAffordCurrencyPrice(CalculateHiringCost(templateId));

    /// <summary>
    /// Accepts a kind or a template id. An unknown one costs 0, and HireEmployee then depends on
    /// CreateEmployee to turn it down.
    /// </summary>
    public float CalculateHiringCost(string templateId) => Resolve(templateId)?.HireCost ?? 0;

    /// <summary>Per game hour.</summary>
    public float CalculateSalary(ZodPeopleStaticModel template) =>
        template.Salary
        * (1 - Math.Clamp(_reputationUpgrades.GetBonus(eReputationUpgradeType.SALARY, eReputationUpgradeTarget.GLOBAL), 0, 1));

    /// <summary>The loaded building's own template for a kind of staff.</summary>
    public ZodPeopleStaticModel? GetPeopleStaticModelByType(string employeeType)
    {
        var building = _cities.CurrentLoadedCity?.Model.StaticModel.Id;
        return _design.People.Values.FirstOrDefault(template =>
            template.Type == employeeType && template.VendrelRelated == building
        );
    }

    /// <summary>
    /// The kind is tried first, so a string that is both a kind and a template id gives the current
    /// building's template for that kind.
    /// </summary>
    private ZodPeopleStaticModel? Resolve(string kindOrId) => GetPeopleStaticModelByType(kindOrId) ?? _design.GetPeople(kindOrId);

    private EmployeeController? CreateEmployee(string kindOrId, bool temporary)
    {
        // A name that resolves to nothing is passed on as it is, and the people system's answer
        // decides.
        var staticId = Resolve(kindOrId)?.Id ?? kindOrId;
        var person = _people.CreateController(staticId);
        if (person is not EmployeeController employee)
        {
            Log.Error($"{staticId} is not a template of the staff");
            // The person exists in the people system by now, so one of the wrong type has to be
            // taken out again.
            if (person is not null)
                _people.Remove(person);
            return null;
        }

        // Set before the employee is placed or fired: the courier's speed depends on it, and
        // FireEmployee uses it to pick the register to remove from.
        employee.ZodModel.Temporary = temporary;
        // Partners are created but enter neither register, so Find does not return them and they
        // are not saved with the staff.
        if (staticId != PartnerId)
            (temporary ? _temporary : _hired).Add(employee.Model.Id, employee);
        return employee;
    }
}
