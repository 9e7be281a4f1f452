using Billable.Firm.Economy.Currencies;
using Billable.Firm.People.Clients;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Progression.TimeReduction;
using Billable.Firm.Progression.Video;
using Billable.Firm.Rooms.Offices;
using Billable.Modules.Away;
using Billable.Modules.Zones;

namespace Billable.Firm.Economy.TimeAway;

/// <summary>Catches up on time away at once: timers run, builds and research advance, and offices earn by formula.</summary>
public sealed class ZodAwaySimulatorService(
    ZodAwayTimeService awayTime,
    IVideoProfitsService videoProfits,
    LawyerDraftSystem draft,
    ISkillsSystem skills,
    GameProgressTimeReducerUseCases timeReducer,
    OfflineWork work,
    IZonesSystem zones,
    ClientFees fees,
    MoneyCapacityService vault
) : IAwaySimulatorService
{
    public IAwaySimulationResult SimulateGame(int seconds)
    {
        // The firm's own timers, its hired workers' among them, ran on while another building was played.
        var secondsClosed = Math.Max(0, seconds - awayTime.CalculateTimePlayedElsewhere());
        videoProfits.Tick(secondsClosed);
        draft.Tick(seconds);
        skills.Tick(secondsClosed);
        timeReducer.SimulationTick(secondsClosed);

        // Valued first: an office that is finished during the absence has earned nothing.
        var earned = EarningsOver(seconds);

        work.Simulate(seconds - secondsClosed, secondsClosed);
        return new ZodAwaySimulationResult(earned, seconds, vault);
    }

    /// <summary>What the offices, as they are now, would earn in an absence.</summary>
    public double EarningsOver(int seconds) =>
        zones.Find<OfficeRoomController>(static _ => true).Sum(office => EarningsOf(office, seconds));

    private double EarningsOf(OfficeRoomController office, int seconds) =>
        office is { IsBuilt: true, Lawyer: not null }
            ? seconds
                * (double)fees.GetUsualFee(office, office.Model.Level)
                / (
                    office.GetProcedureDuration(includeInstantJobChance: false)
                    * office.ZodModel.ZodStaticModel.SimulationMultiplier
                )
            : 0;
}
