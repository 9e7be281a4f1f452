/*
 * Pairs a lawyer with the state of the single offer they may hear. MakeOffer lets the hiring
 * system judge the offer and hires at that salary if it is accepted.
 */
namespace Billable.Firm.People.Lawyers.Hiring;

/// <summary>A lawyer on offer, who hears one salary offer and no second.</summary>
public sealed class LawyerDraftCandidate(LawyerController candidate, ILawyerHiringSystem hiring)
{
    public LawyerController Candidate => candidate;

    public bool OfferReceived { get; internal set; }

    public double OfferReceivedAmount { get; internal set; }

    public bool Hired { get; private set; }

    public bool MakeOffer(float offer)
    {
        // When hiring is not possible the offer is not used up, whereas a refused one is, as
        // OfferReceived is set before the answer.
        if (OfferReceived || !hiring.CanHire())
            return false;
        OfferReceived = true;
        OfferReceivedAmount = offer;
        Hired = hiring.MakeOffer(offer, candidate);
        if (Hired)
            hiring.Hire(candidate, offer);
        return Hired;
    }

    public LawyerDraftCandidatePersistentModel GeneratePersistentData() =>
        new()
        {
            Lawyer = (LawyerPersistentModel)candidate.GeneratePersistentData(),
            OfferReceived = OfferReceived,
            Hired = Hired,
            OfferReceivedAmount = OfferReceivedAmount,
        };
}
