/*
 * Lets callers check, pause and resume a bonus worker's job without knowing whether it is a room
 * being built or an investigation. Room and Investigation each answer for one worker type and give
 * null for others, and the remaining methods try both.
 */
using Billable.Engine.Injection;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Rooms;
using Billable.Modules.Zones;

namespace Billable.Firm.Progression.BonusWorkers;

/// <summary>The loaded building's builds and investigations, seen alike as jobs of one kind of worker.</summary>
public sealed class BonusJobs
{
    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly IInvestigationSystem _investigations = null!;

    public ZodZoneController? Room(string type, string id) =>
        type == BonusWorkerModuleConstants.BONUS_TYPE_BUILDER ? _zones.Find(id) as ZodZoneController : null;

    public InvestigationController? Investigation(string type, string id) =>
        type == BonusWorkerModuleConstants.BONUS_TYPE_RESEARCHER ? _investigations.FindFirst(item => item.Model.Id == id) : null;

    /// <summary>
    /// False for an id that is not found, and for a worker type that is neither builder nor
    /// researcher.
    /// </summary>
    public bool IsHere(string type, string id) => Room(type, id) is not null || Investigation(type, id) is not null;

    /// <summary>
    /// A job that is not found has not ended: both patterns fail on null. Use IsHere to tell that
    /// apart from a job still running.
    /// </summary>
    public bool HasEnded(string type, string id) =>
        Room(type, id) is { Build.IsBuilding: false } || Investigation(type, id) is { Model.InProgress: false };

    public bool TryPause(string type, string id)
    {
        // An investigation not in progress also takes this branch, but Room gives null for its
        // type, so the result is false.
        if (Investigation(type, id) is not { Model.InProgress: true } investigation)
            return Room(type, id)?.Build.TryPauseBuildJob() ?? false;
        investigation.PauseInvestigation();
        return true;
    }

    public void Resume(string type, string id)
    {
        // The lookup for the other worker type gives null, so at most one of these calls has an
        // effect.
        Room(type, id)?.Build.TryResumeBuildJob();
        Investigation(type, id)?.ResumeInvestigation();
    }
}
