using Billable.Firm.People.Lawyers;

namespace Billable.Firm.People.Hiring;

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
