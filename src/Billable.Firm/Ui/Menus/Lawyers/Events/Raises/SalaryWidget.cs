/*
 * Runs the player's half of a raise talk, one stage at a time. SetData takes the lawyer and hides
 * the choices, and the popup then calls ShowChoices, OnCounterOffer and ShowResult as the talk
 * moves on. Each of them ends in Present, which keeps a single stage visible. Button presses go to
 * the listener with the lawyer and the amount, and the widget itself decides nothing about the
 * outcome.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Events.Raises;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Menus.Lawyers.Events.Raises;

/// <summary>Hears the player's answers in a raise talk.</summary>
public interface ISalaryIncreaseEventsListener
{
    void OnMakeOfferButtonPressed(LawyerController lawyer, float offer);

    /// <summary>
    /// The flag tells which stage was declined: false for the player's first choice, true for the
    /// lawyer's counter-offer.
    /// </summary>
    void OnDeclineButtonPressed(LawyerController lawyer, bool isCounterOffer);

    void OnAcceptCounterOfferButtonPressed(LawyerController lawyer, float offer);

    void OnCloseButtonPressed();
}

/// <summary>The player's side of a raise talk: an offer, then perhaps a counter-offer, then the result.</summary>
public sealed partial class SalaryWidget : BaseWidget
{
    [Inject]
    private readonly UILawyerAdapter _adapter = null!;

    [Inject]
    private readonly ISalaryIncreaseEventsListener _listener = null!;

    [Inject]
    private readonly ILawyerHiringSystem _hiring = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private LawyerController _lawyer = null!;
    /// <summary>
    /// Kept from OnCounterOffer so that accepting sends the exact amount, not one read back from
    /// the label.
    /// </summary>
    private float _counterOffer;

    public void SetData(LawyerController lawyer)
    {
        _lawyer = lawyer;
        // Done only for a new talk. RefreshChoices calls WriteChoices alone and so does not
        // restart the stepper.
        _stepper.Restart();
        WriteChoices();
        RefreshCurrentSalary();
        Present(null);
    }

    /// <summary>Only until the player has made an offer, since the talk then goes on about that.</summary>
    public void RefreshChoices()
    {
        if (_offerContent.Node.Active)
            WriteChoices();
    }

    public void ShowChoices() => Present(_offerContent);

    public void HideChoices() => Present(null);

    public void OnCounterOffer(float counterOfferValue)
    {
        _counterOffer = counterOfferValue;
        _counterOfferLabel.Text = _adapter.GetSalaryText(_lawyer, counterOfferValue);
        Present(_counterOfferContent);
    }

    /// <param name="key">The key of the result's title; its explanation has "_DESC" after it.</param>
    /// <param name="icon">Shown beside them.</param>
    public void ShowResult(string key, Sprite icon)
    {
        _resultIcon.Sprite = icon;
        _resultTitle.Text = _texts.Get(key, TextSheets.Ui);
        _resultDetail.Text = _texts.Format($"{key}_DESC", TextSheets.Ui, _lawyer.GetName());
        // Read again because an agreed raise may have changed the base salary since the talk
        // began.
        RefreshCurrentSalary();
        Present(_resultContent);
    }

    protected override void InitializeInternal()
    {
        Own(_stepper);
        // The lawyer and the offer are read when the button is pressed, so wiring once is enough
        // for later talks with other lawyers.
        Wire(_offerButton, () => _listener.OnMakeOfferButtonPressed(_lawyer, _stepper.Offer));
        Wire(_declineButton, () => _listener.OnDeclineButtonPressed(_lawyer, isCounterOffer: false));
        Wire(_acceptCounterOfferButton, () => _listener.OnAcceptCounterOfferButtonPressed(_lawyer, _counterOffer));
        Wire(_counterOfferDeclineButton, () => _listener.OnDeclineButtonPressed(_lawyer, isCounterOffer: true));
        Wire(_closeButton, _listener.OnCloseButtonPressed);
    }

    private void WriteChoices()
    {
        var ideal = _hiring.GetIdealSalaryForCandidate(_lawyer);
        // The rule holds only for offers above the present salary: at a base of 100, an offer of
        // 100 fails and 101 passes.
        _stepper.SetData(_lawyer, ideal, offer => offer > _lawyer.LawyerModel.BaseSalary);
        _expectedSalary.Text = _adapter.GetSalaryText(_lawyer, ideal);
        _warning.Text = _texts.Format(
            RaiseOutcomes.LeavesWithoutRaise(_lawyer) ? "UI_SALARY_OR_QUITS" : "UI_SALARY_OR_SULKS",
            TextSheets.Ui,
            _lawyer.GetName()
        );
    }

    private void RefreshCurrentSalary() => _currentSalary.Text = _adapter.GetSalaryText(_lawyer, _lawyer.LawyerModel.BaseSalary);

    private void Present(CanvasGroup? content)
    {
        // Clears the three stages before turning one on, so no caller has to know which was
        // showing. With null the scales remain alone.
        _offerContent.Node.Active = false;
        _counterOfferContent.Node.Active = false;
        _resultContent.Node.Active = false;
        _waiting.Node.Active = content is null;
        content?.Node.Active = true;
        // Comes after activation and restarts the fade and the scaling, even if the same stage was
        // already showing.
        content?.Reveal();
    }
}
