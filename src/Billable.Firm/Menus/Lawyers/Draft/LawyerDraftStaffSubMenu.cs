/*
 * Lists the hired lawyers in two groups and carries out what the player picks in a lawyer's info
 * popup. SetData must come before Refresh, which reads the dictionary and rebuilds both lists. A
 * click on a card opens the popup with this page as its listener; the popup's choice comes back
 * through OnOptionClicked, which passes it to _listener. GetAction picks both the button's text
 * and the action, so the two agree as long as the lawyer's office stays the same in between.
 */
using Billable.Framework.Ui;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tweens;
using Billable.Firm.Hud.Kit;
using Billable.Firm.Hud.MenuStack;
using Billable.Firm.Hud.Tabs;
using Billable.Firm.Menus.Lawyers.Cards;
using Billable.Firm.People.Lawyers;

namespace Billable.Firm.Menus.Lawyers.Draft;

/// <summary>Every hired lawyer, those without an office apart from those with one. A card opens the info popup.</summary>
public sealed partial class LawyerDraftStaffSubMenu(eStaffMenuMode mode) : SubMenu, ILawyerInfoPopupListener
{
    [Inject] private readonly ZodUISystem _ui = null!;
    [Inject] private readonly Localizer _texts = null!;

    private IReadOnlyDictionary<int, LawyerController> _hiredLawyers = null!;
    private ILawyerDraftStaffSubMenuListener _listener = null!;

    public void SetData(IReadOnlyDictionary<int, LawyerController> hiredLawyers, ILawyerDraftStaffSubMenuListener listener) {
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
        // The loop below only adds cards, so without this a second Refresh would list each lawyer
        // twice.
        DisposeWidgets();
        foreach (var lawyer in _hiredLawyers.Values)
        {
            var (list, name) =
                lawyer.Office is null ? (_unassigned, "UnassignedLawyerWidget_") : (_assigned, "AssignedLawyerWidget_");
            // Add has already put the card in the list, so Count - 1 is its index and the first is
            // named UnassignedLawyerWidget_0 or AssignedLawyerWidget_0.
            list.Add().Named(name + (list.Cards.Count - 1)).SetLawyer(lawyer);
        }

        _emptyWith.Node.Active = _assigned.Cards.Count == 0;
        _emptyWithout.Node.Active = _unassigned.Cards.Count == 0;
    }

    public void OnImproveClicked(LawyerController lawyer) => _ui.AttributeDraftPopupController.ShowMenu(lawyer);

    public void OnOptionClicked(LawyerController lawyer)
    {
        // Read before the listener runs, because the listener may change the office: in
        // STAFF_MENU, asking again after an unassignment would give FIRE.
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
        // OnPostHide waits until the popup has closed, so the listener does not act while it is
        // still on screen.
        _ui.LawyerInfoPopupController.HideMenu().OnComplete(_listener.OnPostHide);
    }

    protected override void PreShow() => _scroll.VerticalNormalizedPosition = 1;

    protected override void PostHide() => DisposeWidgets();

    private eStaffAction GetAction(LawyerController lawyer) => (mode, lawyer.Office) switch
    {
        (eStaffMenuMode.STAFF_MENU, null) => eStaffAction.FIRE,
        (eStaffMenuMode.STAFF_MENU, _) => eStaffAction.UNASSIGN,
        (_, null) => eStaffAction.ASSIGN,
        _ => eStaffAction.REASSIGN,
    };

    /// <summary>
    /// The text key is built from the action's name, such as UI_LAWYER_ASSIGN, so a new action
    /// needs a text of its own.
    /// </summary>
    private void OnLawyerClicked(LawyerController lawyer) =>
        _ui.LawyerInfoPopupController.ShowMenu(lawyer, _texts.Get($"UI_LAWYER_{GetAction(lawyer)}", TextSheets.Ui), this);

    private void DisposeWidgets()
    {
        _unassigned.Clear();
        _assigned.Clear();
    }
}
