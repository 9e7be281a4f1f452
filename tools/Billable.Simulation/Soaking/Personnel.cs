using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Firm.People.Staff;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Ui.Menus.Lawyers;
using Billable.Firm.Ui.Menus.Staff;
using Billable.Modules.Zones;

namespace Billable.Simulation.Soaking;

/// <summary>Hires, seats and fires people as the lawyer and staff menus do.</summary>
public sealed class Personnel(FirmDriver firm)
{
    public List<LawyerController> Lawyers => [.. firm.Get<LawyerSystemUIAdapter>().HiredLawyers.Values];

    public List<OfficeRoomController> Offices =>
        firm.Get<IZonesSystem>().Find<OfficeRoomController>(static office => office.IsBuilt);

    /// <summary>The salaries of one game hour.</summary>
    public double Payroll
    {
        get
        {
            var staff = firm.Get<EmployeesSystem>();
            return Lawyers.Sum(lawyer => lawyer.GetSalary())
                + staff.HiredEmployees.Values.Sum(employee => staff.CalculateSalary(employee.ZodModel.ZodStaticModel));
        }
    }

    private LawyerDraftCandidate? BestCandidate =>
        firm.Get<LawyerDraftSystem>()
            .DraftCandidates.Where(candidate => !candidate.OfferReceived)
            .MaxBy(candidate => GoingRate(candidate.Candidate));

    /// <summary>Offers the best candidate a multiple of what they hope for. Null when nobody joins.</summary>
    public LawyerController? HireLawyer(float generosity = 1) =>
        BestCandidate is { } best && best.MakeOffer(generosity * GoingRate(best.Candidate)) ? best.Candidate : null;

    /// <summary>Finds a lawyer for an office that has none; says whether it did.</summary>
    public bool FillAnOffice()
    {
        if (
            Offices.Find(office => office.Lawyer is null) is not { } empty
            || (Lawyers.Find(lawyer => lawyer.Office is null) ?? HireLawyer()) is not { } lawyer
        )
            return false;
        Seat(lawyer, empty);
        return true;
    }

    /// <summary>
    /// Trades a lawyer whose salary is long out of date for a candidate with attributes at least as rare; says whether it did.
    /// Attributes grow with the firm's rank, so the newcomer is better.
    /// </summary>
    public bool ReplaceALawyer()
    {
        if (
            BestCandidate is not { Candidate: var best }
            || Lawyers.Find(lawyer => lawyer.Office is not null && IsOutclassed(lawyer, GoingRate(best)))
                is not { Office: { } office } old
            || HireLawyer() is not { } lawyer
        )
            return false;
        Seat(lawyer, office);
        Fire(old);
        return true;
    }

    public void Seat(LawyerController lawyer, OfficeRoomController office) =>
        firm.Get<LawyerSystemUIAdapter>().ReAssignLawyerToOfficeRoom(office, lawyer);

    public void Fire(LawyerController lawyer) => firm.Get<UILawyerAdapter>().FireLawyer(lawyer);

    public void FireEveryone()
    {
        Lawyers.ForEach(Fire);
        var staff = firm.Get<UIEmployeesAdapter>();
        foreach (var type in staff.GetEmployeeTypes())
        {
            for (var left = staff.GetEmployeesHiredByType(type); left > 0; left--)
                staff.FireEmployee(type);
        }
    }

    private float GoingRate(LawyerController lawyer) => firm.Get<ILawyerHiringSystem>().GetIdealSalaryForCandidate(lawyer);

    private bool IsOutclassed(LawyerController lawyer, float rate) =>
        rate >= GoingRate(lawyer) && rate > 2 * lawyer.LawyerModel.BaseSalary;
}
