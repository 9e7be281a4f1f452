using Billable.Firm.Progression.Skills;

namespace Billable.Firm.Ui.Menus.Skills;

/// <summary>A pip for each of a skill's charges. The one that is coming back fills as it does.</summary>
public sealed class VendrelSkillUsesWidgetPool(float pipWidth) : SkillPipRow(pipWidth)
{
    private SkillController? _skill;

    public static VendrelSkillUsesWidgetPool Build(float pipWidth, bool startsAtLeft = false) =>
        Lay(new VendrelSkillUsesWidgetPool(pipWidth) { StartsAtLeft = startsAtLeft });

    public void SetData(SkillController skill) => _skill = skill;

    public void Refresh()
    {
        if (_skill is null)
            return;
        SetCount(_skill.Model.MaxCharges);
        for (var i = 0; i < Pips.Count; i++)
        {
            Pips[i].Progress =
                i < _skill.Charges ? 1
                : i == _skill.Charges ? _skill.CooldownProgress
                : 0;
        }
    }
}
