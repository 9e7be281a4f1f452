/*
 * Turns a request for a kind of worker into a choice of room, then leaves the hiring or firing to
 * that room's Employee part. Rooms are looked up afresh on each call and ordered by id, so hiring
 * fills from the front and firing empties from the back.
 */
using Billable.Firm.Data.Design;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Modules.Zones;

namespace Billable.Firm.People.Staff;

/// <summary>Hires and fires by kind of worker, choosing the room: the first empty one, or the last staffed one.</summary>
public sealed class EmployeesHiringSystem(EmployeesSystem employees, IZonesSystem zones, RuvAdevOzorudOvezo design)
{
    /// <summary>
    /// Does nothing when no built room is empty.
    /// </summary>
    public void HireEmployee(string workerType) =>
        InOrder(GetZonesWithoutWorker(workerType)).FirstOrDefault()?.Employee.HireEmployee();

    public void FireEmployee(string workerType) =>
        InOrder(GetZonesWithWorker(workerType)).LastOrDefault()?.Employee.FireEmployee();

    public List<ZodEmployeeZoneController> GetZonesWithoutWorker(string workerType) =>
        GetZonesBuiltForWorker(workerType).FindAll(room => room.Employee.AssociatedEmployee is null);

    public List<ZodEmployeeZoneController> GetZonesWithWorker(string workerType) =>
        GetZonesBuiltForWorker(workerType).FindAll(room => room.Employee.AssociatedEmployee is not null);

    public List<ZodEmployeeZoneController> GetZonesBuiltForWorker(string workerType) =>
        zones.Find<ZodEmployeeZoneController>(room =>
            room.IsBuilt && !room.ZodModel.Temporary && room.ZodModel.ZodStaticModel.WorkerType == workerType
        );

    public double GetHiringCost(string workerType) => employees.CalculateHiringCost(workerType);

    /// <summary>
    /// Takes a template id, not a kind. The cast cuts off decimals, so 37.5 becomes 37; an unknown
    /// id gives 0.
    /// </summary>
    public int GetSalaryForWorker(string templateId) =>
        design.GetPeople(templateId) is { } template ? (int)employees.CalculateSalary(template) : 0;

    /// <summary>
    /// Ordinal order compares character by character, so "ROOM_10" comes before "ROOM_2".
    /// </summary>
    private static IEnumerable<ZodEmployeeZoneController> InOrder(List<ZodEmployeeZoneController> rooms) =>
        rooms.OrderBy(room => room.ZodModel.ZodStaticModel.Id, StringComparer.Ordinal);
}
