/*
 * Opens the lawyers menu and acts for its two pages, taking offers from the one and firings and
 * unassignments from the other. Show hands the staff page the hired lawyers and this controller
 * before the menu appears, since that page reads both when it refreshes.
 */
using Billable.Engine.Localisation;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Menus.Lawyers.Hiring;

/// <summary>Opens the lawyers menu, and carries out its offers and firings.</summary>
public sealed class LawyerDraftMenuController(LawyerSystemUIAdapter adapter, LawyersSystem lawyers, Localizer texts)
    : MenuController<LawyerDraftMenu>,
        ILawyerDraftHireSubMenuEventListener,
        ILawyerDraftStaffSubMenuListener
{
    public bool IsShowingCandidates => IsOpen && Menu.LawyerDraftHireSubMenu.IsVisible;

    public void Show()
    {
        Menu.SetData(LawyerDraftMenu.SHOW_ZONE_TYPE, null);
        Menu.LawyerDraftStaffSubMenu.SetData(adapter.HiredLawyers, this);
        ShowMenu();
    }

    public bool OnClickMakeOffer(float amount, LawyerDraftCandidate candidate)
    {
        // With no room left the candidate is never asked: MakeOffer is not called, so the offer is
        // not used up and can be made again later.
        if (!lawyers.CanHireMoreLawyers)
        {
            UISystem.GenericPopupController.ShowMenu(
                texts.Get("UI_LAWYERS_FULL_POPUP_TITLE", TextSheets.Ui),
                texts.Get("UI_LAWYERS_FULL_POPUP_DESC", TextSheets.Ui),
                texts.Get("UI_ACCEPT", TextSheets.Ui),
                showCloseButton: false
            );
            return false;
        }

        return candidate.MakeOffer(amount);
    }

    /// <summary>
    /// Answers true once the firing has been handed on. The staff page does not rebuild its list on
    /// that answer, as it treats firing apart.
    /// </summary>
    public bool OnFire(LawyerController lawyer)
    {
        adapter.Fire(lawyer);
        return true;
    }

    public bool OnUnAssign(LawyerController lawyer)
    {
        adapter.RemoveLawyerFromOfficeRoom(lawyer);
        return true;
    }
}
