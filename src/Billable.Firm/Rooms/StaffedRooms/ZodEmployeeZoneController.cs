namespace Billable.Firm.Rooms.StaffedRooms;

/// <summary>A room that is worked by one employee.</summary>
public class ZodEmployeeZoneController : ZodZoneController
{
    public ZodZoneEmployeeSubController Employee { get; private set; } = null!;

    public override void Initialize()
    {
        base.Initialize();
        Employee = Injector.Inject(new ZodZoneEmployeeSubController(this));
    }
}
