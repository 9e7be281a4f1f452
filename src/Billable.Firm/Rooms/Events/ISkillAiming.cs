using Billable.Firm.Progression.Skills;

namespace Billable.Firm.Rooms.Events;

/// <summary>The skills menu as rooms see it: while it is open, a tap on a room casts the selected skill.</summary>
public interface ISkillAiming
{
    bool IsAiming { get; }

    SkillController? SelectedSkill { get; }

    void OnSkillCast();

    void OnSkillOutOfCharges(SkillController skill);
}
