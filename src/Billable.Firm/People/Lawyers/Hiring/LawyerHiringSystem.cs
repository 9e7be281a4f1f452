/*
 * Decides by dice how a lawyer answers a salary offer, and puts accepted candidates on the roster.
 * The chance compares the offer with the ideal salary from LawyersSystem, by one rule for
 * candidates and another for lawyers already on the roster. MakeRenewOffer first draws as
 * MakeOffer does, and considers a counteroffer only after a refusal. Hire alone writes to the
 * lawyer.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Firm.Data.Globals;
using Billable.Firm.Tutorials;

namespace Billable.Firm.People.Lawyers.Hiring;

/// <summary>How a lawyer answers a salary offer.</summary>
public enum eOfferState
{
    ACCEPTED,
    REFUSED,
    COUNTEROFFER,
}

/// <summary>How lawyers answer salary offers, as candidates and when they ask for a raise.</summary>
public interface ILawyerHiringSystem
{
    /// <summary>Only draws the answer; <see cref="Hire"/> acts on it.</summary>
    bool MakeOffer(float offer, LawyerController candidate);

    eOfferState MakeRenewOffer(float offer, LawyerController candidate);

    float GetHiringChance(float offer, LawyerController candidate);

    bool CanHire();

    void Hire(LawyerController candidate, float offer);

    float GetCounterOffer(LawyerController lawyer);

    float GetIdealSalaryForCandidate(LawyerController candidate);

    float GetInitialOfferForCandidate(LawyerController candidate);
}

/// <inheritdoc/>
public sealed class LawyerHiringSystem : ILawyerHiringSystem
{
    [Inject]
    private readonly LawyersSystem _lawyers = null!;

    [Inject]
    private readonly ZodTutorialsHelper _tutorials = null!;

    [Inject]
    private readonly IGlobalsSystem _globals = null!;

    [Inject]
    private readonly Dice _dice = null!;

    /// <summary>
    /// While this lock holds, MakeOffer accepts without rolling the dice.
    /// </summary>
    private bool AlwaysHires => _tutorials.IsLockedByTutorial(eTutorialLock.ALWAYS_HIRE_LAWYER);

    public bool MakeOffer(float offer, LawyerController candidate) =>
        AlwaysHires || Roll("Chance to accept", GetHiringChance(offer, candidate));

    public eOfferState MakeRenewOffer(float offer, LawyerController candidate)
    {
        if (MakeOffer(offer, candidate))
            return eOfferState.ACCEPTED;
        // Both limits are shares of the way from the present salary to the ideal. With salaries of
        // 100 and 200 and shares of 0.2 and 0.8, offers from 120 to 180 can be countered, ends
        // included.
        var inRange =
            TowardsIdeal(candidate, VendrelGlobalsConstants.COUNTEROFFER_MIN_RANGE) <= offer
            && offer <= TowardsIdeal(candidate, VendrelGlobalsConstants.COUNTEROFFER_MAX_RANGE);
        Log.Info($"#Salary# Offer not accepted. Is on counter offer range? {inRange}");
        return inRange && Roll("Counter offer chance", _globals.GetFloat(VendrelGlobalsConstants.CHANCE_COUNTEROFFER))
            ? eOfferState.COUNTEROFFER
            : eOfferState.REFUSED;
    }

    public float GetHiringChance(float offer, LawyerController candidate)
    {
        var current = candidate.LawyerModel.BaseSalary;
        var ideal = GetIdealSalaryForCandidate(candidate);
        if (AlwaysHires)
            return 1;
        // Somebody who is not on the roster is a candidate, whose chance is the plain ratio: 60
        // offered against an ideal of 80 gives 0.75.
        if (_lawyers.Find(candidate.Model.Id) != candidate)
            return offer >= ideal ? 1 : Math.Max(offer / ideal, 0);
        if (offer < current)
            return 0;
        // The ideal is tested first, so the division runs only when it lies above the current
        // salary and cannot be by zero. Between 100 and 200, an offer of 150 lands halfway from
        // the same-salary chance to 1.
        return offer >= ideal
            ? 1
            : float.Lerp(
                _globals.GetFloat(VendrelGlobalsConstants.CHANCE_RENEW_SAME_SALARY),
                1,
                (offer - current) / (ideal - current)
            );
    }

    public bool CanHire() => _lawyers.CanHireMoreLawyers;

    public void Hire(LawyerController candidate, float offer)
    {
        var model = candidate.LawyerModel;
        model.BaseSalary = offer;
        model.HiredThisSession = true;
        model.Hired = true;
        // Comes last because it also reports the hire, and the model must carry the agreed salary
        // by then. A full roster turns the lawyer away, so ask CanHire first.
        _lawyers.AddLawyer(candidate);
    }

    public float GetCounterOffer(LawyerController lawyer) => TowardsIdeal(lawyer, VendrelGlobalsConstants.COUNTEROFFER_VALUE);

    public float GetIdealSalaryForCandidate(LawyerController candidate) => _lawyers.GetLawyerIdealSalary(candidate);

    /// <summary>
    /// Draws anew on each call and rounds up: an ideal of 50 and a draw of 0.85 make 42.5, offered
    /// as 43.
    /// </summary>
    public float GetInitialOfferForCandidate(LawyerController candidate) =>
        MathF.Ceiling(
            GetIdealSalaryForCandidate(candidate)
                * _dice.Range(
                    _globals.GetFloat(VendrelGlobalsConstants.MIN_INITIAL_OFFER_PERCENTAGE),
                    _globals.GetFloat(VendrelGlobalsConstants.MAX_INITIAL_OFFER_PERCENTAGE)
                )
        );

    private float TowardsIdeal(LawyerController lawyer, string shareKey) =>
        float.Lerp(
            lawyer.LawyerModel.BaseSalary,
            GetIdealSalaryForCandidate(lawyer),
            Math.Clamp(_globals.GetFloat(shareKey), 0, 1)
        );

    private bool Roll(string what, float chance)
    {
        var roll = _dice.Value();
        Log.Info(FormattableString.Invariant($"#Salary# {what}: {chance * 100}%. Rolled a {roll * 100}"));
        // Without the first test, a roll of exactly 0 would pass a chance of 0.
        return chance > 0 && roll <= chance;
    }
}
