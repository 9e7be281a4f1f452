using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms.Events;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Menus.Skills;

/// <summary>Hears the skill buttons.</summary>
public interface IVendrelSkillUIEventsListener
{
    void SkillUIClicked(string skillId);
}

/// <summary>Opens the skills menu, and tells the rooms which skill a tap would cast.</summary>
public sealed class VendrelSkillMenuController : MenuController<VendrelSkillMenu>, IVendrelSkillUIEventsListener, ISkillAiming
{
    public bool IsAiming => IsVisible;

    public SkillController? SelectedSkill => IsVisible ? Menu.SelectedSkill : null;

    public void SkillUIClicked(string skillId) => Menu.ToggleSkillInfoPopup(skillId);

    /// <summary>Which rooms can take the selected skill may have changed.</summary>
    public void RefreshTargets()
    {
        if (IsVisible)
            Menu.AnnounceSelection();
    }

    public void OnSkillCast() => RefreshTargets();

    public void OnSkillOutOfCharges(SkillController skill) => UISystem.SkillUseInfoPopupController.Show(skill.Id);
}
