using Billable.Engine.StateMachines;
using Billable.Firm.People.Staff;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Receptions;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Rooms.StorageRooms;

namespace Billable.Firm.People.Behaviours;

/// <summary>Walks to a slot of the employee's room.</summary>
public sealed class EmployeeMoveToAssociatedSlot : PeopleMoveToSlotBase;

/// <summary>Places the employee on a slot of their room.</summary>
public sealed class EmployeeTeleportToAssociatedSlot : PeopleTeleportToSlotBase;

/// <summary>Fires the acting employee. A temporary room goes with them.</summary>
public sealed class EmployeeFireEmployee(EmployeesSystem employees) : ZodPeopleStateMachineBaseAction
{
    protected override void OnEnter()
    {
        var room = OwnRoom as ZodZoneController;
        employees.FireEmployee((EmployeeController)Person);
        if (room is not { IsTemporary: true })
            return;

        room.Hierarchy.ParentZone?.Hierarchy.Remove(room);
        ZonesSystem.Remove(room.Model.Id);
    }
}

/// <summary>Sends an event to whoever works in the person's room. The game does not use it.</summary>
public sealed class PeopleSendEventToAssociatedZoneEmployee : ZodPeopleStateMachineBaseAction
{
    public required string EventToSend { get; set; }

    protected override void OnEnter() =>
        (OwnRoom as ZodEmployeeZoneController)?.Employee.AssociatedEmployee?.SendEvent(EventToSend);
}

/// <summary>Sends the client at the receptionist's booth on their way.</summary>
public sealed class ReceptionistMakeClientLeave : ZodPeopleStateMachineBaseAction
{
    protected override void OnEnter() => (OwnRoom as ReceptionBoothController)?.MakeClientLeave();
}

/// <summary>Asks whether the worker's station can make a document. Away from a station it never finishes.</summary>
public sealed class ManufacturerCanGenerateElement : ZodPeopleStateMachineBaseAction
{
    public MachineEvent Yes { get; set; }

    public MachineEvent No { get; set; }

    protected override void OnEnter()
    {
        if (OwnRoom is GeneratorZoneController station)
            Send(station.CanGenerateElements ? Yes : No);
        else
            KeepRunning();
    }
}

/// <summary>Has the worker's station drop a finished document.</summary>
public sealed class ManufacturerAddResource : ZodPeopleStateMachineBaseAction
{
    protected override void OnEnter() => (OwnRoom as GeneratorZoneController)?.GenerateElement();
}
