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
    private CardList<LawyerDetailStaffWidget> _unassigned = null!;
    private CardList<LawyerDetailStaffWidget> _assigned = null!;
    private Panel _emptyWithout = null!;
    private Panel _emptyWith = null!;
    private ZodButtonBase? _solveButton;

    public void SetData(IReadOnlyDictionary<int, LawyerController> hiredLawyers, ILawyerDraftStaffSubMenuListener listener)
    {
        _hiredLawyers = hiredLawyers;
        _listener = listener;
    }

    public override void Initialize()
    {
        base.Initialize();
        if (_solveButton is not null)
            Wire(_solveButton, () => _ui.LawyerDraftMenuController.Show());
    }

    public override void Dispose()
    {
        base.Dispose();
        DisposeWidgets();
    }

    public override void Refresh()
    {
        DisposeWidgets();
        foreach (var lawyer in _hiredLawyers.Values)
        {
            var (list, name) = lawyer.Office is null
                ? (_unassigned, "UnassignedLawyerWidget_")
                : (_assigned, "AssignedLawyerWidget_");
            list.Add().Named(name + (list.Cards.Count - 1)).SetLawyer(lawyer);
        }

        _emptyWith.Node.Active = _assigned.Cards.Count == 0;
        _emptyWithout.Node.Active = _unassigned.Cards.Count == 0;
    }

    public void OnImproveClicked(LawyerController lawyer) => _ui.AttributeDraftPopupController.ShowMenu(lawyer);

    public void OnOptionClicked(LawyerController lawyer)
    {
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
        Refresh();
        _ui.LawyerInfoPopupController.HideMenu().OnComplete(_listener.OnPostHide);
    }

    protected override void PreShow() => _scroll.VerticalNormalizedPosition = 1;

    protected override void PostHide() => DisposeWidgets();

    private eStaffAction GetAction(LawyerController lawyer) =>
        (mode, lawyer.Office) switch
        {
            (eStaffMenuMode.STAFF_MENU, null) => eStaffAction.FIRE,
            (eStaffMenuMode.STAFF_MENU, _) => eStaffAction.UNASSIGN,
            (_, null) => eStaffAction.ASSIGN,
            _ => eStaffAction.REASSIGN,
        };

    private void OnLawyerClicked(LawyerController lawyer) =>
        _ui.LawyerInfoPopupController.ShowMenu(lawyer, _texts.Get($"UI_LAWYER_{GetAction(lawyer)}", TextSheets.Ui), this);

    private void DisposeWidgets()
    {
        _unassigned.Clear();
        _assigned.Clear();
    }

    public static LawyerDraftStaffSubMenu Build(eStaffMenuMode mode)
    {
        var page = new LawyerDraftStaffSubMenu(mode);
        var unassigned = Column().Gap(Space.Tight);
        var assigned = Column().Gap(Space.Tight);
        page._unassigned = new(unassigned, () => LawyerDetailStaffWidget.Build(page.OnLawyerClicked));
        page._assigned = new(assigned, () => LawyerDetailStaffWidget.Build(page.OnLawyerClicked));
        if (mode == eStaffMenuMode.ASSIGN_MENU)
            page._solveButton = Button("AssignLawyerMenu_Hire", Theme.Confirm, ButtonText("UI_LAWYER_GO_HIRE"));

        return Page(
            page,
            page._scroll = Scroll(
                Column(
                    Section(Heading("UI_DRAFT_WITHOUT_OFFICE")),
                    Lines(page._emptyWithout = Empty("UI_DRAFT_WITHOUT_OFFICE_EMPTY", page._solveButton), unassigned),
                    Section(Heading("UI_DRAFT_WITH_OFFICE")),
                    Lines(page._emptyWith = Empty("UI_DRAFT_WITH_OFFICE_EMPTY"), assigned)
                )
            )
        );
    }

    private static Panel Empty(string key, Component? remedy = null) =>
        Well(Body(key).Tinted(Theme.Muted).Centered(), remedy?.AlignSelf(Align.Center)).Padded(Space.Wide);
}
