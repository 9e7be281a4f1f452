using Billable.Firm.Economy.Currencies;
using Billable.Firm.People.Clients;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Progression.TimeReduction;
using Billable.Firm.Progression.Video;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Offices;
using Billable.Modules.Away;
using Billable.Modules.Zones;
using static Billable.Firm.Progression.BonusWorkers.BonusWorkerModuleConstants;

namespace Billable.Firm.Economy.TimeAway;

/// <summary>Catches up on time away in one step: timers run, builds and research advance, and offices earn by formula.</summary>
public sealed class ZodAwaySimulatorService(
    ZodAwayTimeService awayTime,
    IVideoProfitsService videoProfits,
    LawyerDraftSystem draft,
    ISkillsSystem skills,
    GameProgressTimeReducerUseCases timeReducer,
    GameBonusWorkersUseCases bonusWorkers,
    IZonesSystem zones,
    IInvestigationSystem investigations,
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
        var rooms = zones.Find<ZodZoneController>(static _ => true);
        var earned = EarningsOver(seconds);

        var pausedBuilds = bonusWorkers.SimulateOfflineForBonusWorkersByType(BONUS_TYPE_BUILDER, secondsClosed);
        OfflineWork.Advance(
            rooms,
            seconds,
            room => room.Build.IsPaused || pausedBuilds.ContainsKey(room.Model.Id),
            room => room.Build.RemainingTime,
            (room, time) => room.SimulationTick(time)
        );

        var pausedResearch = bonusWorkers.SimulateOfflineForBonusWorkersByType(BONUS_TYPE_RESEARCHER, secondsClosed);
        OfflineWork.Advance(
            investigations.FindAll(static item => item.Model.InProgress),
            seconds,
            item => item.Model.IsPaused || pausedResearch.ContainsKey(item.Model.Id),
            item => item.Model.UnlockTimeLeft,
            (item, time) => item.ForceTick(time)
        );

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
