using Billable.Engine.Injection;
using Billable.Firm.People.Staff;

namespace Billable.Firm.Rooms.StaffedRooms;

/// <summary>A room's place for its one employee. The employees system makes and breaks the link.</summary>
public sealed class ZodZoneEmployeeSubController(ZodEmployeeZoneController room)
{
    private const string ClientAssignedEvent = "CLIENT_ASSIGNED";

    [Inject]
    private readonly EmployeesSystem _employees = null!;

    public EmployeeController? AssociatedEmployee { get; set; }

    /// <summary>Null when the firm cannot afford one.</summary>
    public EmployeeController? HireEmployee() => Hire(0);

    public EmployeeController? HireEmployeeWithVisualId(int visualId)
    {
        var employee = Hire(visualId);
        employee?.AssignSpecificVisualId(visualId);
        return employee;
    }

    /// <summary>Whoever worked here before is fired.</summary>
    public EmployeeController AssignEmployee(EmployeeController employee)
    {
        if (AssociatedEmployee != employee)
            FireEmployee();
        AssociatedEmployee = employee;
        return employee;
    }

    public void FireEmployee()
    {
        if (AssociatedEmployee is { } employee)
            _employees.FireEmployee(employee);
    }

    public void FreeEmployee() => AssociatedEmployee = null;

    public void OnCaseAssigned() => AssociatedEmployee?.SendEvent(ClientAssignedEvent);

    private EmployeeController? Hire(int visualId) =>
        _employees.HireEmployee(room.ZodModel.ZodStaticModel.WorkerType, room, visualId);
}
