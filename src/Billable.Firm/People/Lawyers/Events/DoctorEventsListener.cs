/*
 * Receives each step of a lawyer's event and turns it into a mood change, a save or an analytics
 * report. Attribute events go through Settle, and raise talks through ReportTalk, with
 * RaiseOutcomes applying an accepted offer or a declined talk. Where a method both changes the
 * lawyer and saves, the change comes first so that the save holds it. Offers are reported as a
 * share of the ideal salary.
 */
using Billable.Engine.Injection;
using Billable.Firm.Boot;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.People.Lawyers.Events.Raises;
using Billable.Framework.Services.Analytics;
using static Billable.Firm.People.Lawyers.eLawyerHappinessState;

namespace Billable.Firm.People.Lawyers.Events;

/// <summary>Applies the outcome of a lawyer's event, saves, and reports it.</summary>
public sealed class DoctorEventsListener
{
    [Inject]
    private readonly LawyersSystem _lawyers = null!;

    [Inject]
    private readonly GameSystem _game = null!;

    [Inject]
    private readonly RaiseOutcomes _raises = null!;

    [Inject]
    private readonly IAnalyticsProvider _analytics = null!;

    public void OnAttributeGained(LawyerController lawyer, AttributeModel attribute) => Settle(lawyer, HAPPY, "GAIN_ATTRIBUTE");

    public void OnAttributeLost(LawyerController lawyer, AttributeModel attribute) => Settle(lawyer, ANGRY, "LOSE_ATTRIBUTE");

    public void OnRaiseRequested(LawyerController lawyer) => ReportTalk("START");

    /// <summary>
    /// An offer of 900 against an ideal of 1200 is reported as 0.75.
    /// </summary>
    public void OnOfferMade(LawyerController lawyer, float offer) =>
        ReportTalk("OFFER_MADE", offer / _lawyers.GetLawyerIdealSalary(lawyer));

    public void OnOfferAccepted(LawyerController lawyer, float offer)
    {
        // Read before Give overwrites BaseSalary, so that both reports below measure the offer
        // against the ideal as it stood when the offer was accepted.
        var ideal = _lawyers.GetLawyerIdealSalary(lawyer);
        var cheered = _raises.Give(lawyer, offer);
        _game.SaveGame(false);
        ReportTalk("OFFER_ACCEPTED", offer / ideal);
        if (cheered)
            ReportTalk("OFFER_ACCEPTED_HAPPY", offer / ideal);
    }

    /// <summary>
    /// The mood is left alone here, and the ideal salary comes from the caller instead of being
    /// looked up.
    /// </summary>
    public void OnOfferRefused(LawyerController lawyer, float offer, float idealSalary)
    {
        _game.SaveGame(false);
        ReportTalk("OFFER_REJECTED", offer / idealSalary);
    }

    /// <summary>
    /// Covers both a refused counter-offer and a player who makes no offer. Either way the mood
    /// drops through Decline, and only the reported name differs.
    /// </summary>
    public void OnOfferDeclined(LawyerController lawyer, bool isCounterOffer)
    {
        RaiseOutcomes.Decline(lawyer);
        _game.SaveGame(false);
        ReportTalk(isCounterOffer ? "COUNTEROFFER_REJECTED" : "REFUSE_TO_MAKE_OFFER");
    }

    public void OnCounterOffer(LawyerController lawyer) => ReportTalk("COUNTEROFFER_MADE");

    public void OnCounterOfferAccepted(LawyerController lawyer) => ReportTalk("COUNTEROFFER_ACCEPTED");

    public void OnEventFinished() => ReportTalk("FINISHED");

    /// <summary>
    /// Uses up the mood that goes with the event. A HAPPY lawyer who gains an attribute becomes
    /// NEUTRAL, and so does an ANGRY one who loses one, while a lawyer in another mood keeps it.
    /// </summary>
    private void Settle(LawyerController lawyer, eLawyerHappinessState spentMood, string name)
    {
        var model = lawyer.LawyerModel;
        model.SetState(model.CurrentState == spentMood ? NEUTRAL : model.CurrentState);
        _game.SaveGame(false);
        Report("Attributes", name, null);
    }

    private void ReportTalk(string name, float? value = null) => Report("MoreSalary", name, value);

    private void Report(string category, string name, float? value) =>
        _analytics.SendEvent(new DesignEvent(name, categories: ["DoctorEvents", category], value: value));
}
