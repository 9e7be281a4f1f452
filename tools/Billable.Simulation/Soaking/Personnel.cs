using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Firm.People.Staff;
using Billable.Firm.Progression.Bonuses;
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

    /// <summary>Whether a talent raises what an office is paid. A player reads it on the lawyer's card.</summary>
    public static bool Suits(AttributeStaticModel talent, OfficeRoomController office) =>
        talent.StatToImprove == ZodBonusesConstants.PROCEDURE_PROFIT
        || talent.StatToImprove == ZodBonusesConstants.GetProfitStat(office.ProcedureType);

    /// <summary>
    /// Offers a candidate a multiple of what they hope for: the one who suits the office best, if one is named. Null when nobody
    /// joins.
    /// </summary>
    public LawyerController? HireLawyer(float generosity = 1, OfficeRoomController? office = null)
    {
        var best = firm.Get<LawyerDraftSystem>()
            .DraftCandidates.Where(candidate => !candidate.OfferReceived)
            .MaxBy(candidate => office is null ? 0 : TalentFor(office, candidate.Candidate));
        if (best is null)
            return null;
        var hope = firm.Get<ILawyerHiringSystem>().GetIdealSalaryForCandidate(best.Candidate);
        return best.MakeOffer(generosity * hope) ? best.Candidate : null;
    }

    /// <summary>Finds a lawyer for an office that has none; says whether it did.</summary>
    public bool FillAnOffice()
    {
        if (
            Offices.Find(office => office.Lawyer is null) is not { } empty
            || (Lawyers.Find(lawyer => lawyer.Office is null) ?? HireLawyer(office: empty)) is not { } lawyer
        )
            return false;
        Seat(lawyer, empty);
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

    private static float TalentFor(OfficeRoomController office, LawyerController lawyer) =>
        lawyer.LawyerModel.Attributes.Where(talent => Suits(talent.StaticModel, office)).Sum(talent => talent.Value);
}
