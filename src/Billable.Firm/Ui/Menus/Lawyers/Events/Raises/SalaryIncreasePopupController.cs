using Billable.Engine.Injection;
using Billable.Engine.Tweens;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Events;
using Billable.Firm.People.Lawyers.Events.Raises;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Menus.Lawyers.Events.Raises;

/// <summary>Runs a raise talk. A lawyer who was angry already leaves the firm when it fails.</summary>
public sealed class SalaryIncreasePopupController : MenuController<SalaryIncreasePopup>, ISalaryIncreaseEventsListener
{
    private const float ThinkingSeconds = 2;

    [Inject]
    private readonly ILawyerHiringSystem _hiring = null!;

    [Inject]
    private readonly DoctorEventsListener _events = null!;

    [Inject]
    private readonly UILawyerAdapter _adapter = null!;

    public void ShowMenu(LawyerController lawyer)
    {
        Menu.SetData(lawyer);
        ShowMenu();
    }

    public void OnMakeOfferButtonPressed(LawyerController lawyer, float offer)
    {
        Menu.OnOfferMade();
        _events.OnOfferMade(lawyer, offer);
        Menu.Node.Sequence().AppendInterval(ThinkingSeconds).AppendCallback(() => Answer(lawyer, offer));
    }

    public void OnAcceptCounterOfferButtonPressed(LawyerController lawyer, float offer)
    {
        RaiseOutcomes.AcceptCounterOffer(lawyer, offer);
        Menu.OnAceptCounterOffer();
        _events.OnCounterOfferAccepted(lawyer);
    }

    public void OnDeclineButtonPressed(LawyerController lawyer, bool isCounterOffer)
    {
        if (RaiseOutcomes.LeavesWithoutRaise(lawyer))
            _adapter.ShowFireLawyerConfirmPopup(lawyer, null, Decline);
        else
            Decline();

        void Decline()
        {
            BreakOff(lawyer);
            _events.OnOfferDeclined(lawyer, isCounterOffer);
        }
    }

    public void OnCloseButtonPressed()
    {
        HideMenu();
        _events.OnEventFinished();
    }

    private void Answer(LawyerController lawyer, float offer)
    {
        switch (_hiring.MakeRenewOffer(offer, lawyer))
        {
            case eOfferState.ACCEPTED:
                Menu.OnOfferAccepted();
                _events.OnOfferAccepted(lawyer, offer);
                break;
            case eOfferState.COUNTEROFFER:
                Menu.OnCounterOffer(_hiring.GetCounterOffer(lawyer));
                _events.OnCounterOffer(lawyer);
                break;
            default:
                var idealSalary = _hiring.GetIdealSalaryForCandidate(lawyer);
                BreakOff(lawyer);
                _events.OnOfferRefused(lawyer, offer, idealSalary);
                break;
        }

        Menu.SetButtonsInteractable(true);
    }

    private void BreakOff(LawyerController lawyer)
    {
        if (RaiseOutcomes.LeavesWithoutRaise(lawyer))
        {
            Menu.OnFireEmployee();
            _adapter.FireLawyer(lawyer);
        }
        else
        {
            Menu.OnDoctorAngry();
        }
    }
}
