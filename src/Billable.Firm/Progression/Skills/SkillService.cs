using Billable.Engine.Injection;

namespace Billable.Firm.Progression.Skills;

/// <summary>How rooms and staff find the skill that is running on them.</summary>
public sealed class SkillService
{
    [Inject]
    private readonly ISkillsSystem _skills = null!;

    public SkillController? SearchActiveSkillWithAffectedZone(eSkillType type, string zoneId)
    {
        for (var i = 0; i < _skills.Skills.Count; i++)
        {
            if (_skills.Skills[i] is var skill && skill.Type == type && skill.IsBeingAffected(zoneId))
                return skill;
        }

        return null;
    }

    /// <summary>Finds such a skill and counts one use of it.</summary>
    public SkillController? TryUse(eSkillType type, string zoneId)
    {
        var skill = SearchActiveSkillWithAffectedZone(type, zoneId);
        skill?.EffectApplied(zoneId);
        return skill;
    }
}
