/*
 * Lays out the staff page as two sections, lawyers without an office and lawyers with one, each
 * with a card list and a panel for when that list is empty. The lists start without cards; their
 * factories tie each new card to the page's OnLawyerClicked, and Refresh fills them later.
 */
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Hud.Buttons;
using Billable.Firm.Hud.Kit;
using Billable.Firm.Menus.Lawyers.Cards;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Menus.Lawyers.Draft;

public sealed partial class LawyerDraftStaffSubMenu
{
    private ScrollView _scroll = null!;
    private CardList<LawyerDetailStaffWidget> _unassigned = null!;
    private CardList<LawyerDetailStaffWidget> _assigned = null!;
    private Panel _emptyWithout = null!;
    private Panel _emptyWith = null!;
    /// <summary>
    /// Exists only in ASSIGN_MENU mode, so code that uses it must check for null, as Initialize
    /// does.
    /// </summary>
    private ZodButtonBase? _solveButton;

    public static LawyerDraftStaffSubMenu Build(eStaffMenuMode mode)
    {
        var page = new LawyerDraftStaffSubMenu(mode);
        var unassigned = Column().Gap(Space.Tight);
var assigned = Column().Gap(Space.Tight);
        page._unassigned = new(unassigned, () => LawyerDetailStaffWidget.Build(page.OnLawyerClicked));
        page._assigned = new(assigned, () => LawyerDetailStaffWidget.Build(page.OnLawyerClicked));
        if (mode == eStaffMenuMode.ASSIGN_MENU)
            page._solveButton = Button("AssignLawyerMenu_Hire", Theme.Confirm, ButtonText("UI_LAWYER_GO_HIRE"));

        return Page(page, page._scroll = Scroll(Column(
            Section(Heading("UI_DRAFT_WITHOUT_OFFICE")),
            Lines(page._emptyWithout = Empty("UI_DRAFT_WITHOUT_OFFICE_EMPTY", page._solveButton), unassigned),
            Section(Heading("UI_DRAFT_WITH_OFFICE")),
            Lines(page._emptyWith = Empty("UI_DRAFT_WITH_OFFICE_EMPTY"), assigned))));
    }

    /// <summary>
    /// Without a remedy the ?. passes null on to Well, and the panel holds only its text.
    /// </summary>
    private static Panel Empty(string key, Component? remedy = null) =>
        Well(Body(key).Tinted(Theme.Muted).Centered(), remedy?.AlignSelf(Align.Center)).Padded(Space.Wide);
}
