/*
 * Wraps the staff list, built in its assigning mode, in a popup with a header. The menu has no
 * logic of its own: it passes refreshing, set-up, event subscription and disposal on to the list,
 * whose data and listener come from the controller before the menu is shown.
 */
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Lawyers.Hiring;
using Billable.Firm.Ui.Stack;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Assigning;

/// <summary>The staff list, for choosing an office's lawyer.</summary>
public sealed class AssignLawyerMenu : ZodMenu
{
    /// <summary>
    /// Created along with the menu, so that it exists when the layout places it and when the
    /// controller fills it.
    /// </summary>
    public LawyerDraftStaffSubMenu LawyerDraftStaffSubMenu { get; } = LawyerDraftStaffSubMenu.Build(eStaffMenuMode.ASSIGN_MENU);

    public override void Refresh() => LawyerDraftStaffSubMenu.Refresh();

    protected override void BuildLayout() =>
        Popup(
            this,
            Header(Icon("icon_lawyers"), Title("UI_LAWYER_ASSIGN_TITLE"), Subtitle("UI_LAWYER_ASSIGN_SUBTITLE")),
            LawyerDraftStaffSubMenu.Flex()
        )
            .Window.Width(Widths.Column - Space.Normal);

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        LawyerDraftStaffSubMenu.Initialize();
    }

    protected override void DisposeInternal()
    {
        LawyerDraftStaffSubMenu.Dispose();
        base.DisposeInternal();
    }

    protected override void SubscribeToEventsInternal() => LawyerDraftStaffSubMenu.SubscribeToEvents();

    protected override void UnSubscribeToEventsInternal() => LawyerDraftStaffSubMenu.UnSubscribeToEvents();

    protected override void PreShow()
    {
        base.PreShow();
        // Completing the list's opening sequence at once leaves it in its final state before the
        // popup itself appears.
        LawyerDraftStaffSubMenu.Show().Complete();
    }
}
