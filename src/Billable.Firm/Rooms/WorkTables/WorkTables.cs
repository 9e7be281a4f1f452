using Billable.Firm.Rooms.Saves;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Modules.TimedJobs;

namespace Billable.Firm.Rooms.WorkTables;

/// <summary>A staffed table that carries one investigation at a time. The game does not use it.</summary>
public abstract class WorkTableController : ZodEmployeeZoneController
{
    public const string INVESTIGATION_STARTED_EVENT = "INVESTIGATION_STARTED";
    public const string INVESTIGATION_FINISHED_EVENT = "INVESTIGATION_FINISHED";

    public TimedJobController? Investigation { get; private set; }

    public bool IsFree => Investigation is null;

    public void SetInvestigation(TimedJobController job)
    {
        Investigation = job;
        Employee.AssociatedEmployee?.SendEvent(INVESTIGATION_STARTED_EVENT);
    }

    public void RemoveInvestigation()
    {
        Investigation = null;
        Employee.AssociatedEmployee?.SendEvent(INVESTIGATION_FINISHED_EVENT);
    }
}

/// <summary>A paralegal's table. The game does not use it.</summary>
public sealed class CubicleController : WorkTableController
{
    protected override ZodZonePersistentModel GeneratePersistentModel() => new CubiclePersistentModel();
}

/// <summary>A detective's table. The game does not use it.</summary>
public sealed class DetectiveTableController : WorkTableController
{
    protected override ZodZonePersistentModel GeneratePersistentModel() => new DetectiveTablePersistentModel();
}

/// <summary>What a cubicle saves. The game does not use it.</summary>
public sealed class CubiclePersistentModel : ZodZonePersistentModel;

/// <summary>What a detective's table saves. The game does not use it.</summary>
public sealed class DetectiveTablePersistentModel : ZodZonePersistentModel;
