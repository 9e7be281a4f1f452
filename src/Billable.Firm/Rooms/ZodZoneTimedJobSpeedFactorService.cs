using Billable.Engine.Injection;
using Billable.Firm.Progression.Skills;
using Billable.Modules.TimedJobs;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms;

/// <summary>
/// The pace of one job. The first question uses up a charge of the faster-workers skill, and settles the answer.
/// </summary>
public class ZodZoneTimedJobSpeedFactorService(ZoneController zone) : ITimedJobSpeedFactorService
{
    [Inject]
    private readonly SkillService _skills = null!;

    private float? _bonus;

    protected ZoneController Zone { get; } = zone;

    public virtual float GetSpeedFactor()
    {
        var room = Zone.Hierarchy.ParentZone ?? Zone;
        _bonus ??= _skills.TryUse(eSkillType.FASTER_WORKERS, room.Model.Template.Id)?.Model.Bonus ?? 0;
        return 1 + _bonus.Value;
    }
}
