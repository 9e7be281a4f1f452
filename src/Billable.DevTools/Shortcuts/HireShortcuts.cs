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
    private const float Offer = 10;

    private OfficeRoomController? FreeOffice =>
        zones.FindFirst<OfficeRoomController>(office => office is { IsBuilt: true, Lawyer: null });

    private LawyerDraftCandidate? OpenCandidate =>
        draft.DraftCandidates.FirstOrDefault(candidate => !candidate.OfferReceived && !candidate.Hired);

    public void HireEmployee(string workerType) => staff.HireEmployee(workerType);

    public void FireEmployee(string workerType) => staff.FireEmployee(workerType);

    public void HireReceptionist() => HireEmployee("RECEPTIONIST");

    public void FireReceptionist() => FireEmployee("RECEPTIONIST");

    public void HireDeliveryPerson() => HireEmployee("DELIVERY");

    public void FireDeliveryPerson() => FireEmployee("DELIVERY");

    public void HireParalegal() => HireEmployee("PARALEGAL");

    public void FireParalegal() => FireEmployee("PARALEGAL");

    public void HireAllPossibleLawyers()
    {
        for (var attempt = 0; attempt < MostAttempts && FreeOffice is not null; attempt++)
            HireLawyerAndAssignToFirstOfficeAvailable();
    }

    public void HireLawyerAndAssignToFirstOfficeAvailable()
    {
        if (OpenCandidate is null)
            draft.GenerateCandidates();

        // The token offer is raised to what the candidate hopes for, since none of ours would take it.
        if (OpenCandidate is { } candidate)
            candidate.MakeOffer(Math.Max(Offer, lawyers.GetLawyerIdealSalary(candidate.Candidate)));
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
