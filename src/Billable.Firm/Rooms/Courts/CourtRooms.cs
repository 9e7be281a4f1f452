using Billable.Firm.Rooms.StaffedRooms;

namespace Billable.Firm.Rooms.Courts;

/// <summary>The bench, which is staffed for as long as the court is open. The game does not use it.</summary>
public class CourtZoneController : ZodEmployeeZoneController
{
    public override void Dispose()
    {
        Employee.FireEmployee();
        base.Dispose();
    }

    protected override void RefreshZoneLogicInternal()
    {
        base.RefreshZoneLogicInternal();
        if (Employee.AssociatedEmployee is null)
            Employee.HireEmployee();
    }
}

/// <summary>The prosecutor's table, which hires nobody: each case brings its own. The game does not use it.</summary>
public sealed class ProsecutorTableController : CourtZoneController
{
    protected override void RefreshZoneLogicInternal() => RefreshRoofAndBuildIndicator();
}

/// <summary>The defendant's table. The game does not use it.</summary>
public sealed class DefendantTableController : ZodZoneController;
