/*
 * Lists the hired lawyers in two groups, those without an office and those with one. The mode and
 * the lawyer's office decide the action offered: fire or unassign in the staff menu, assign or
 * reassign in the assign menu. SetData must come before Refresh, which reads the lawyers and the
 * listener. Clicking a card opens the info popup with that action, and OnOptionClicked passes the
 * chosen action to the listener, then rebuilds the lists and closes the popup unless the action
 * was refused or is a firing.
 */
using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.People.Lawyers;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Firm.Ui.Kit.Tabs;
using Billable.Firm.Ui.Menus.Lawyers.Cards;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Hiring;

/// <summary>Every hired lawyer, those without an office apart from those with one. A card opens the info popup.</summary>
public sealed class LawyerDraftStaffSubMenu(eStaffMenuMode mode) : SubMenu, ILawyerInfoPopupListener
{
    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private IReadOnlyDictionary<int, LawyerController> _hiredLawyers = null!;
    private ILawyerDraftStaffSubMenuListener _listener = null!;
    private ScrollView _scroll = null!;
    private WidgetList<LawyerDetailStaffWidget, LawyerController> _unassigned = null!;
    private WidgetList<LawyerDetailStaffWidget, LawyerController> _assigned = null!;
    private Panel _emptyWithout = null!;
    private Panel _emptyWith = null!;
    /// <summary>
    /// Null except in the assign menu, so Initialize checks it before wiring.
    /// </summary>
    private ZodButtonBase? _solveButton;

    public static LawyerDraftStaffSubMenu Build(eStaffMenuMode mode)
    {
        var page = new LawyerDraftStaffSubMenu(mode);
        var unassigned = Pieces.Cards();
        var assigned = Pieces.Cards();
        // Each list is bound to the page and to its group, so the cards it makes later call back
        // into this page.
        page._unassigned = unassigned.As(page.NewList(isAtWork: false));
        page._assigned = assigned.As(page.NewList(isAtWork: true));
        // Made before the tree below, because the empty note of the first group takes it in; in
        // the staff menu that note gets null and shows text alone.
        if (mode == eStaffMenuMode.ASSIGN_MENU)
            page._solveButton = Button("AssignLawyerMenu_Hire", Theme.Confirm, ButtonText("UI_LAWYER_GO_HIRE"));

        return Page(
            page,
            page._scroll = Scroll(
                Column(
                    Section(Heading("UI_DRAFT_WITHOUT_OFFICE")),
                    Lines(page._emptyWithout = Empty("UI_DRAFT_WITHOUT_OFFICE_EMPTY", page._solveButton), unassigned),
                    Section(Heading("UI_DRAFT_WITH_OFFICE")),
                    Column(page._emptyWith = NobodyAtWork(mode), assigned).Gap(Space.None).Flex()
                )
            )
        );
    }

    /// <summary>
    /// Keeps the dictionary itself and not a copy, so each Refresh reads what it holds at that
    /// moment.
    /// </summary>
    public void SetData(IReadOnlyDictionary<int, LawyerController> hiredLawyers, ILawyerDraftStaffSubMenuListener listener)
    {
        _hiredLawyers = hiredLawyers;
        _listener = listener;
    }

    public override void Initialize()
    {
        base.Initialize();
        Own(_unassigned);
        Own(_assigned);
        if (_solveButton is not null)
            Wire(_solveButton, () => _ui.LawyerDraftMenuController.Show());
    }

    public override void Refresh()
    {
        // Lists is not asked here: a listener can keep lawyers out of the second group only.
        Fill(_unassigned, "UnassignedLawyerWidget_", _hiredLawyers.Values.Where(lawyer => lawyer.Office is null));
        var assigned = _hiredLawyers.Values.Where(lawyer => lawyer.Office is not null && _listener.Lists(lawyer));
        Fill(_assigned, "AssignedLawyerWidget_", assigned);

        // Goes by the cards just filled, so the note also appears when lawyers have offices but
        // the listener lists none of them.
        _emptyWith.Node.Active = _assigned.Widgets.Count == 0;
        _emptyWithout.Node.Active = _unassigned.Widgets.Count == 0;
    }

    public void OnImproveClicked(LawyerController lawyer) => _ui.AttributeDraftPopupController.ShowMenu(lawyer);

    public void OnOptionClicked(LawyerController lawyer)
    {
        // Taken before the listener acts, because the action depends on the office: once a lawyer
        // has been assigned, the same call would give REASSIGN.
        var action = GetAction(lawyer);
        var done = action switch
        {
            eStaffAction.FIRE => _listener.OnFire(lawyer),
            eStaffAction.UNASSIGN => _listener.OnUnAssign(lawyer),
            eStaffAction.ASSIGN => _listener.OnAssign(lawyer),
            _ => _listener.OnReAssign(lawyer),
        };

        // Firing asks first; the popup is closed, and the list rebuilt, once the lawyer has really left.
        if (!done || action == eStaffAction.FIRE)
            return;
        // The lists are rebuilt before the popup starts to hide. OnPostHide then follows once,
        // after the hiding if the popup is up and at once if it is not, as when the choice was
        // made on the card itself.
        Refresh();
        if (_ui.LawyerInfoPopupController.IsVisible)
            _ui.LawyerInfoPopupController.HideMenu().OnComplete(_listener.OnPostHide);
        else
            _listener.OnPostHide();
    }

    protected override void PreShow() => _scroll.VerticalNormalizedPosition = 1;

    protected override void PostHide() => DisposeWidgets();

    /// <summary>
    /// Numbers the cards from 0 at each fill, giving names such as AssignedLawyerWidget_0 and, for
    /// its button, AssignedLawyerWidget_0_Choose. The button's text is set again here because it
    /// follows from the lawyer now on the card.
    /// </summary>
    private void Fill(
        WidgetList<LawyerDetailStaffWidget, LawyerController> list,
        string namePrefix,
        IEnumerable<LawyerController> lawyers
    )
    {
        list.Show(lawyers);
        foreach (var (index, card) in list.Widgets.Index())
        {
            card.Node.Name = namePrefix + index;
            if (mode == eStaffMenuMode.ASSIGN_MENU)
                card.OfferChoice($"{card.Node.Name}_Choose", TextOf(GetAction(card.Lawyer!)));
        }
    }

    /// <summary>
    /// The group is fixed when a card is made, the lawyer only when it is shown.
    /// </summary>
    private WidgetList<LawyerDetailStaffWidget, LawyerController> NewList(bool isAtWork) =>
        new(() => NewCard(isAtWork).Node, static (card, lawyer) => card.SetLawyer(lawyer));

    private LawyerDetailStaffWidget NewCard(bool isAtWork) =>
        mode == eStaffMenuMode.ASSIGN_MENU
            ? LawyerDetailStaffWidget.BuildChoice(isAtWork, OnLawyerClicked, OnOptionClicked)
            : LawyerDetailStaffWidget.Build(OnLawyerClicked);

    /// <summary>
    /// The first two arms take the whole staff menu, so the last two speak for the assign menu. A
    /// lawyer without an office gives FIRE in the one and ASSIGN in the other.
    /// </summary>
    private eStaffAction GetAction(LawyerController lawyer) =>
        (mode, lawyer.Office) switch
        {
            (eStaffMenuMode.STAFF_MENU, null) => eStaffAction.FIRE,
            (eStaffMenuMode.STAFF_MENU, _) => eStaffAction.UNASSIGN,
            (_, null) => eStaffAction.ASSIGN,
            _ => eStaffAction.REASSIGN,
        };

    /// <summary>
    /// The enum member's name is part of the key, as in UI_LAWYER_FIRE, so renaming a member means
    /// renaming its text.
    /// </summary>
    private string TextOf(eStaffAction action) => _texts.Get($"UI_LAWYER_{action}", TextSheets.Ui);

    private void OnLawyerClicked(LawyerController lawyer)
    {
        var action = GetAction(lawyer);
        // Passes this page as the popup's listener, which is how the popup's buttons reach
        // OnImproveClicked and OnOptionClicked.
        _ui.LawyerInfoPopupController.ShowMenu(lawyer, TextOf(action), this, isFiring: action == eStaffAction.FIRE);
    }

    private void DisposeWidgets()
    {
        _unassigned.DespawnAllWidgets();
        _assigned.DespawnAllWidgets();
    }

    private static Panel NobodyAtWork(eStaffMenuMode mode) =>
        Well(
                Icon("icon_chair", IconSize.Large),
                Body(mode == eStaffMenuMode.ASSIGN_MENU ? "UI_DRAFT_NOBODY_ELSE" : "UI_DRAFT_WITH_OFFICE_EMPTY")
                    .Tinted(Theme.Muted)
                    .Centered()
            )
            .Padded(Space.Wide)
            .Justified(Align.Center)
            .Flex();

    /// <summary>
    /// The remedy is an optional button under the text; null leaves the note without one.
    /// </summary>
    private static Panel Empty(string key, Component? remedy) =>
        Well(Body(key).Tinted(Theme.Muted).Centered(), remedy?.AlignSelf(Align.Center)).Padded(Space.Wide);
}
