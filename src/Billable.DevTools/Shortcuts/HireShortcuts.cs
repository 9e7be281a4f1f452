using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Firm.People.Staff;
using Billable.Firm.Rooms.Offices;
using Billable.Modules.Zones;

namespace Billable.DevTools.Shortcuts;

/// <summary>Hires as a player would, so offers can be refused and the firm's capacity holds.</summary>
public sealed class HireShortcuts(EmployeesHiringSystem staff, LawyersSystem lawyers, LawyerDraftSystem draft, IZonesSystem zones)
    : IShortcuts
{
    private const int MostAttempts = 1000;
    private const int Offer = 10;

    private OfficeRoomController? FreeOffice =>
        zones.FindFirst<OfficeRoomController>(office => office is { IsBuilt: true, Lawyer: null });

    public void HireEmployee(string workerType) => staff.HireEmployee(workerType);

    public void FireEmployee(string workerType) => staff.FireEmployee(workerType);

    public void HireReceptionist() => HireEmployee("RECEPTIONIST");

    public void FireReceptionist() => FireEmployee("RECEPTIONIST");

    public void HireDeliveryPerson() => HireEmployee("DELIVERY");

    public void FireDeliveryPerson() => FireEmployee("DELIVERY");

    public void HireParalegal() => HireEmployee("PARALEGAL");

    public void FireParalegal() => FireEmployee("PARALEGAL");

    /// <summary>Few candidates take the token offer, and in a famous firm too few to fill every office.</summary>
    public void HireAllPossibleLawyers() => HireAllPossibleLawyers(Offer);

    /// <summary>Lawyers who are idle are seated first.</summary>
    public void HireAllPossibleLawyers(int offer)
    {
        for (var attempt = 0; attempt < MostAttempts && FreeOffice is not null; attempt++)
        {
            if (SearchForCandidate(refreshDraftIfNeeded: true) is not { } candidate)
                return;
            candidate.MakeOffer(offer);
            AssignFirstLawyerToFirstOffice();
        }
    }

    /// <summary>The first candidate who has not heard an offer yet.</summary>
    public LawyerDraftCandidate? SearchForCandidate(bool refreshDraftIfNeeded)
    {
        var open = draft.DraftCandidates.FirstOrDefault(candidate => !candidate.OfferReceived && !candidate.Hired);
        if (open is not null || !refreshDraftIfNeeded)
            return open;
        draft.GenerateCandidates();
        return SearchForCandidate(refreshDraftIfNeeded: false);
    }

    public void HireLawyerAndAssignToFirstOfficeAvailable()
    {
        SearchForCandidate(refreshDraftIfNeeded: true)?.MakeOffer(Offer);
        AssignFirstLawyerToFirstOffice();
    }

    public void AssignFirstLawyerToFirstOffice()
    {
        if (FreeOffice is { } office && lawyers.FindFirst(lawyer => !lawyer.AssociatedZone.HasZone) is { } idle)
            lawyers.AssignLawyerToOffice(idle, office);
    }

    public void DeassignFirstLawyerFound()
    {
        if (zones.FindFirst<OfficeRoomController>(office => office is { IsBuilt: true, Lawyer: not null }) is { } occupied)
            lawyers.FreeLawyerFromOffice(occupied);
    }

    /// <summary>An epic lawyer that the server knows nothing of, whatever the capacity.</summary>
    public void HackLawyerGacha() =>
        lawyers.CreateLawyersFromGacha(eRarity.EPIC, [new() { ExchangeId = "1", Json = "GACHA_EPIC" }]);
}
