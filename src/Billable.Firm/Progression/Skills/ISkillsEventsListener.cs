/*
 * Contract between the skill code and whatever must react to it. SkillController and
 * SkillActivationSubController call it after they have changed their state, so a listener reads
 * the new values.
 */
namespace Billable.Firm.Progression.Skills;

/// <summary>Hears what happens to skills. The skills menu itself reports selection.</summary>
public interface ISkillsEventsListener
{
    void OnSkillSelected(SkillController skill);

    void OnSkillDeselected();

    /// <summary>
    /// With isRestored true the cast comes from a save and cost no charge now.
    /// </summary>
    void OnActivated(SkillController skill, string zoneId, bool isRestored);

    void OnDeactivated(SkillController skill, string zoneId);

    void OnSkillRecharged(SkillController skill);

    void OnSkillLeveledUp(SkillController skill);

    void OnSkillEffectApplied(SkillController skill, string zoneId);

    void OnSkillGainedExtraCharge(SkillController skill);
}
