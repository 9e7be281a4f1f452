/*
 * Unlocks skills in bulk through Unlock, or acts on the skill selected in the open menu. Selected
 * is looked up on every use and is null without a menu or a selection, in which case those methods
 * do nothing.
 */
using Billable.Engine.Tree;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Menus.Skills;
using Billable.Firm.Ui.Stack;
using Billable.Modules.Zones;

namespace Billable.DevTools.Shortcuts;

/// <summary>Unlocks skills, and works on the one that is open in the skills menu.</summary>
public sealed class SkillsShortcuts(ISkillsSystem skills, IZonesSystem zones, ZodUISystem ui) : IShortcuts
{
    private SkillController? Selected => ui.Node.Find<VendrelSkillMenu>()?.SelectedSkill;

    public void UnlockAllSkills() => Unlock(int.MaxValue);

    public void UnlockOneSkill() => Unlock(1);

    public void LevelUpSelectedSkill() => Selected?.TryLevelUp();

    public void RechargeSelectedSkill() => Selected?.Recharge();

    public void AddChargesToSelectedSkill()
    {
        Selected?.TryUnlock();
        Selected?.TryAddExtraCharges(1);
    }

    public void UseSelectedSkill()
    {
        // The first built room that the skill accepts becomes the target; if none does, nothing is
        // activated.
        if (
            Selected is { } skill
            && zones.FindFirst<ZodZoneController>(room => room.IsBuilt && skill.CanActivate(room.Model.Id, room.ZoneType))
                is { } target
        )
            skill.TryActivate(target.Model.Id, target.ZoneType);
    }

    private void Unlock(int most)
    {
        // Level 0 counts as locked. Take(1) tries only the first locked skill, while int.MaxValue
        // tries them all.
        foreach (var skill in skills.Skills.Where(skill => skill.Level == 0).Take(most))
            skill.TryUnlock();
        ui.MainMenu.RefreshSkillsButton();
    }
}
