/*
 * Builds the lawyers menu as a popup with two tabs, the hire page and the staff page, and writes
 * the head count into the staff tab's label. Its controller gives the staff page its lawyers and
 * listener before showing the menu, because that page cannot refresh without them. PreShow then
 * refreshes the menu and turns to the first tab.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.People.Lawyers;
using Billable.Firm.Ui.Kit.Tabs;
using Billable.Firm.Ui.Menus.Rooms;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Hiring;

/// <summary>The lawyers menu: candidates on one tab, those already hired on the other.</summary>
public sealed class LawyerDraftMenu : ZodSkillMenu
{
    public const string SHOW_ZONE_TYPE = "LawyerDraft";

    [Inject]
    private readonly LawyersSystem _lawyers = null!;

    private TabSubMenusController _tabs = null!;
    private Label _textStaffTab = null!;

    public LawyerDraftHireSubMenu LawyerDraftHireSubMenu { get; } = LawyerDraftHireSubMenu.Build();

    /// <summary>
    /// This mode makes the cards offer firing or unassigning rather than assigning.
    /// </summary>
    public LawyerDraftStaffSubMenu LawyerDraftStaffSubMenu { get; } = LawyerDraftStaffSubMenu.Build(eStaffMenuMode.STAFF_MENU);

    public override void Refresh()
    {
        var staff = Texts.Get("UI_DRAFT_STAFF", TextSheets.Ui);
        // Reads as the staff text followed by, say, 3/8 for three hired lawyers and room for
        // eight.
        _textStaffTab.Text = $"{staff} {_lawyers.HiredLawyers.Count}/{_lawyers.GetLawyerCapacity()}";
        _tabs.Refresh();
    }

    /// <summary>
    /// Sets _tabs and _textStaffTab while building, so it has to run before Refresh or
    /// InitializeInternal uses them.
    /// </summary>
    protected override void BuildLayout() =>
        FullPopup(
                this,
                Header(Icon("icon_lawyers"), Title("UI_DRAFT_TITLE"), Subtitle("UI_DRAFT_SUBTITLE")),
                _tabs = Tabbed(
                    TabBar(
                        Tab("LawyerDraftMenu_HireTab", ButtonText("UI_DRAFT_HIRE")),
                        Tab("LawyerDraftMenu_StaffTab", _textStaffTab = ButtonText())
                    ),
                    LawyerDraftHireSubMenu,
                    LawyerDraftStaffSubMenu
                )
            )
            .Widened();

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Own(_tabs);
    }

    protected override void PreShow()
    {
        base.PreShow();
        Refresh();
        // Index 0 is the hire tab, so the menu opens there whichever tab was left open.
        _tabs.SetCurrentSubMenu(0, setVisual: true);
    }
}
