/*
 * Connects the buttons of the raise talk to the hiring rules, the popup and the listener for
 * lawyer events. An offer is answered after a delay by Answer, which accepts, counters or breaks
 * off. Declining reaches the same BreakOff, after a confirmation if the lawyer would leave.
 * Closing hides the menu and reports that the event is finished.
 */
using Billable.Engine.Tweens;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Events;
using Billable.Firm.People.Lawyers.Events.Raises;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Menus.Lawyers.Events.Raises;

/// <summary>Runs a raise talk. A lawyer who was angry already leaves the firm when it fails.</summary>
public sealed class SalaryIncreasePopupController(
    ILawyerHiringSystem hiring,
    DoctorEventsListener events,
    UILawyerAdapter adapter
) : MenuController<SalaryIncreasePopup>, ISalaryIncreaseEventsListener
{
    private const float ThinkingSeconds = 2;

    public void ShowMenu(LawyerController lawyer)
    {
        // Comes before showing, because the popup starts talking as soon as it is shown and needs
        // its lawyer by then.
        Menu.SetData(lawyer);
        ShowMenu();
    }

    public void OnMakeOfferButtonPressed(LawyerController lawyer, float offer)
    {
        Menu.OnOfferMade();
        events.OnOfferMade(lawyer, offer);
        // Runs on the menu's node, and the choices stay hidden for these 2 seconds, so a second
        // offer cannot be pressed meanwhile.
        Menu.Node.Sequence().AppendInterval(ThinkingSeconds).AppendCallback(() => Answer(lawyer, offer));
    }

    public void OnAcceptCounterOfferButtonPressed(LawyerController lawyer, float offer)
    {
        RaiseOutcomes.AcceptCounterOffer(lawyer, offer);
        Menu.OnAceptCounterOffer();
        events.OnCounterOfferAccepted(lawyer);
    }

    public void OnDeclineButtonPressed(LawyerController lawyer, bool isCounterOffer)
    {
        // Only a lawyer who would leave needs confirming. Decline is handed over as the callback,
        // so nothing is broken off until it is called.
        if (RaiseOutcomes.LeavesWithoutRaise(lawyer))
            adapter.ShowFireLawyerConfirmPopup(lawyer, null, Decline);
        else
            Decline();

        void Decline()
        {
            BreakOff(lawyer);
            events.OnOfferDeclined(lawyer, isCounterOffer);
        }
    }

    public void OnCloseButtonPressed()
    {
        HideMenu();
        events.OnEventFinished();
    }

    private void Answer(LawyerController lawyer, float offer)
    {
        switch (hiring.MakeRenewOffer(offer, lawyer))
        {
            case eOfferState.ACCEPTED:
                Menu.OnOfferAccepted();
                events.OnOfferAccepted(lawyer, offer);
                break;
            case eOfferState.COUNTEROFFER:
                Menu.OnCounterOffer(hiring.GetCounterOffer(lawyer));
                events.OnCounterOffer(lawyer);
                break;
            default:
                // Read before BreakOff, which may fire the lawyer, so that the event reports the
                // figure that applied to this offer.
                var idealSalary = hiring.GetIdealSalaryForCandidate(lawyer);
                BreakOff(lawyer);
                events.OnOfferRefused(lawyer, offer, idealSalary);
                break;
        }

        // Undoes the lock from OnOfferMade, whichever way the offer was answered.
        Menu.SetButtonsInteractable(true);
    }

    private void BreakOff(LawyerController lawyer)
    {
        if (RaiseOutcomes.LeavesWithoutRaise(lawyer))
        {
            // The farewell is started first. Its result is worked out at the end of the routine,
            // by which time the firing can show in the list of hired lawyers.
            Menu.OnFireEmployee();
            adapter.FireLawyer(lawyer);
        }
        else
        {
            Menu.OnDoctorAngry();
        }
    }
}
