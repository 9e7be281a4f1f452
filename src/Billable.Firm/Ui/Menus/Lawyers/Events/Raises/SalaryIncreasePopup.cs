/*
 * Plays the lawyer's half of a raise talk and switches the player's half, a SalaryWidget, between
 * its stages. SetData prepares both halves, and PostShow then starts the opening line, after which
 * the choices appear. From there SalaryIncreasePopupController calls the On methods, each of which
 * starts a routine or shows the lawyer thinking. The talk ends in Conclude, which works out the
 * result, shows it and tints the panel.
 */
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.People.Lawyers;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Figures;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Events.Raises;

/// <summary>How a raise talk ended, which tints the player's side of it.</summary>
public enum eColorSalaryDecision
{
    ACCEPT,
    REJECT,
}

/// <summary>A lawyer asks for a raise. This plays their side of the talk, which cannot be left before it has a result.</summary>
public sealed class SalaryIncreasePopup : ZodMenu
{
    private const float ColorTransitionTime = 3;
    private const float OpeningPause = 1;
    private const float ReactionPause = 0.5f;

    [Inject]
    private readonly LawyersSystem _lawyers = null!;

    private LawyerWithDialogueInfoWidget _lawyerWidget = null!;
    private SalaryWidget _salaryWidget = null!;

    public override bool TurnsUpByItself => true;

    public void SetData(LawyerController lawyer)
    {
        _lawyerWidget.SetLawyer(lawyer);
        _lawyerWidget.Hide();
        // The dots are already on when the bubble appears, so the first thing seen in it is not an
        // old line.
        _lawyerWidget.Think();
        _salaryWidget.SetData(lawyer);
        _salaryWidget.Background.Color = Theme.Cream;
    }

    public override void Refresh()
    {
        // Updates both halves in place. Going through SetData instead would hide the bubble and
        // the choices in the middle of the talk.
        _lawyerWidget.RefreshOffice();
        _salaryWidget.RefreshChoices();
    }

    public override void OnAndroidBackButtonClicked() { }

    /// <summary>The lawyer thinks the offer over, and nothing can be pressed meanwhile.</summary>
    public void OnOfferMade()
    {
        _salaryWidget.HideChoices();
        _lawyerWidget.Think();
        SetButtonsInteractable(false);
    }

    public void SetButtonsInteractable(bool interactable)
    {
        // Reaches only the detail buttons on the lawyer's attributes, some of which may have none.
        // The player's own buttons are put away by HideChoices instead.
        foreach (var attribute in _lawyerWidget.Attributes.AttributeWidgets)
            attribute.DetailButton?.Interactable = interactable;
    }

    public void OnOfferAccepted() => StartRoutine(Conclude(0, _lawyerWidget.SelectRandomAcceptOfferDialog(), Mood.Glad));

    /// <summary>
    /// The line is picked at once, while the routine waits 0.5 seconds here and 1.5 more in Reply,
    /// so the words start after about 2 seconds.
    /// </summary>
    public void OnAceptCounterOffer() =>
        StartRoutine(Conclude(ReactionPause, _lawyerWidget.SelectRandomAcceptOfferDialog(), Mood.Glad));

    public void OnDoctorAngry() => StartRoutine(Conclude(0, _lawyerWidget.SelectRandomAngryDialog(), Mood.Cross));

    public void OnFireEmployee() =>
        StartRoutine(Conclude(ReactionPause, _lawyerWidget.SelectRandomDeclineOfferDialog(), Mood.Cross));

    public void OnCounterOffer(float counterOfferValue) => StartRoutine(Counter(counterOfferValue));

    protected override void BuildLayout()
    {
        // Together with the hidden close button and the empty back button handler, this keeps the
        // player in the talk until the result offers its own button.
        ClosesOnOutsideClick = false;
        ShowHeader = true;
        Counters = HeaderCounters.Money;
        Popup(
            this,
            Header(Icon("icon_money"), Title("UI_SALARY_TITLE")),
            _lawyerWidget = LawyerWithDialogueInfoWidget.Build(new LawyerWithDialogueInfoWidget()),
            _salaryWidget = SalaryWidget.Build()
        )
            .CloseButton!.Hidden();
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Own(_lawyerWidget);
        Own(_salaryWidget);
    }

    protected override void PostShow() => StartRoutine(PlayDoctorInitialTalk());

    private IEnumerable<Wait> PlayDoctorInitialTalk()
    {
        _lawyerWidget.Show();
        yield return Wait.Seconds(OpeningPause);
        // The choices wait for the whole line: 1 second of opening, 0.2 of thinking, then the time
        // the letters take.
        yield return Wait.For(_lawyerWidget.Talk(_lawyerWidget.SelectRandomAskMoreSalaryDialog()));
        _salaryWidget.ShowChoices();
    }

    private IEnumerable<Wait> Counter(float value)
    {
        // The choices were hidden when the offer was made, and the counter-offer replaces them
        // only once the lawyer has finished speaking.
        yield return Wait.For(_lawyerWidget.Reply(_lawyerWidget.SelectRandomCounterOfferDialog(), Mood.Calm));
        _salaryWidget.OnCounterOffer(value);
    }

    private IEnumerable<Wait> Conclude(float pause, string line, Mood face)
    {
        // Needed for the answers to a counter-offer and for a declined talk, which do not pass
        // through OnOfferMade.
        _salaryWidget.HideChoices();
        yield return Wait.Seconds(pause);
        yield return Wait.For(_lawyerWidget.Reply(line, face));
        yield return Wait.For(_lawyerWidget.AnimateHappinessIcons());

        // A lawyer won from a spin leaves through the server, which may still be answering, and may say no.
        yield return Wait.Until(() => !UISystem.LoadingPopupController.IsVisible);

        // The face doubles as the outcome: Glad means a deal, and another mood means that the talk
        // failed.
        var agreed = face == Mood.Glad;
        // After a failed talk, the list of hired lawyers decides between the two endings. A lawyer
        // still in it gives no deal, one missing from it has quit. That is why this is read only
        // after the loading popup has gone.
        var (resultKey, resultIcon) =
            agreed ? ("UI_SALARY_DEAL", "icon_handshake")
            : _lawyers.HiredLawyers.Values.Contains(_lawyerWidget.Lawyer) ? ("UI_SALARY_NO_DEAL", "icon_forbidden")
            : ("UI_SALARY_QUIT", "icon_outtray");
        _lawyerWidget.SetSalary();
        _salaryWidget.ShowResult(resultKey, resultIcon);

        SoundService.PlaySound(agreed ? "offer_accepted" : "offer_rejected");
        SetOfferDecisionVisuals(agreed ? eColorSalaryDecision.ACCEPT : eColorSalaryDecision.REJECT);
    }

    private void SetOfferDecisionVisuals(eColorSalaryDecision decision)
    {
        var panel = _salaryWidget.Background;
        var color = decision == eColorSalaryDecision.ACCEPT ? Verdicts.Good : Verdicts.Bad;
        // Fades to white for 1.5 seconds and to the verdict's colour for another 1.5. The routine
        // does not wait for it, and SetData sets the panel back to cream for the next talk.
        AnimationId
            .Sequence()
            .Append(panel.TweenColor(Theme.White, ColorTransitionTime / 2))
            .Append(panel.TweenColor(color, ColorTransitionTime / 2));
    }
}
