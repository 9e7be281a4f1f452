using Billable.Firm.Data.Design;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.Progression.Reputation;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Offices.Procedures;
using Billable.Firm.World.Buildings;

namespace Billable.Simulation.Soaking;

/// <summary>
/// Weighs what talents earn in an office that they suit against what a lawyer asks for them, at each reputation level. In the
/// wrong office they earn nothing for the same pay.
/// </summary>
public sealed class TalentWatch(SoakRun run)
{
    // With more, nobody would mind paying for the wrong talents.
    private const double MostReturn = 10;
    private const double Minute = 60;

    private readonly Dictionary<(int Building, int Level), List<double>> _returns = [];

    public void Look()
    {
        var earned = 0.0;
        var asked = 0.0;
        foreach (var office in run.Personnel.Offices)
        {
            if (office is not { Lawyer: { } lawyer, LastCompletedProcedure: not null })
                continue;

            // Somebody imagined, who asks what a candidate would today. Those who were hired long ago ask less.
            var ideal = new LawyerModel(0, lawyer.LawyerModel.ZodStaticModel);
            ideal.AssignAttributes(TalentsFor(office));
            var bonus = ideal.Attributes.Sum(talent => talent.Value);
            var seconds = office.GetProcedureDuration(includeInstantJobChance: false) + office.UsualWait;
            earned += ProcedureFeatureService.GetBaseRewardForProcedure(office) * bonus * Minute / seconds;
            asked += run.Firm.Get<LawyerSalaries>().GetIdealSalary(ideal);
        }

        if (asked == 0)
            return;
        var stage = (run.Building, run.Firm.Get<IReputationSystem>().GetReputationLevel().Level);
        (_returns.TryGetValue(stage, out var known) ? known : _returns[stage] = []).Add(earned / asked);
    }

    public IEnumerable<string> Judge()
    {
        foreach (var levels in _returns.GroupBy(static stage => stage.Key.Building))
        {
            var averages = levels.Select(static stage => (stage.Key.Level, Return: stage.Value.Average())).ToList();
            var least = averages.Min(static level => level.Return);
            var most = averages.Max(static level => level.Return);
            run.Diary.Note($"building {levels.Key}: the right talents earn {least:N1} to {most:N1} times their pay");

            // The second building pays its lawyers as the first does, out of far higher fees.
            foreach (var (level, average) in averages)
            {
                if (average < 1 || (levels.Key == 1 && average > MostReturn))
                    yield return $"At reputation level {level} in building {levels.Key}, the right talents earn {average:N1} times their pay.";
            }
        }
    }

    private IEnumerable<AttributeModel> TalentsFor(OfficeRoomController office)
    {
        var building = run.Firm.Get<VendrelCitySystem>().CurrentCityId;
        return run
            .Firm.Get<RuvAdevOzorudOvezo>()
            .Attributes.Values.Where(talent =>
                talent is { AttributeType: eAttributeType.LOCAL, Rarity: not eRarity.TRAINING }
                && talent.Vendrel == building
                && Personnel.Suits(talent, office)
            )
            .Select(run.Firm.Get<IAttributeGenerator>().GenerateAttribute);
    }
}
