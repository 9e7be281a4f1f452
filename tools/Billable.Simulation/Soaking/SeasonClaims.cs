/*
 * Claims one pending season prize per call and hands those of money to the PrizeWatch. SoakRun
 * calls TryClaim only when no quest or emergency was claimed in that step, and lets the play style
 * move when it returns false.
 */
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.LiveOps.Seasons.Prizes;
using Billable.Firm.Progression.Skills;

namespace Billable.Simulation.Soaking;

/// <summary>Claims the season's prizes as they are reached, one at a time, and notes the seasons' milestones.</summary>
public sealed class SeasonClaims(SoakRun run)
{
    public bool IsClaiming => run.Firm.Get<ZodSeasonPrizeClaimService>().IsClaiming;

    public bool TryClaim()
    {
        // Comes before the early return, so that milestones are noted even when no prize is
        // pending.
        NoteMilestones();
        if (run.Firm.PendingSeasonPrize() is not { } prize)
            return false;

        run.Firm.Season.TryClaimPrize(prize);
        if (prize.Type == "money")
            run.Prizes.Note("season", $"{run.Firm.Season.Id} {prize.ListIndex}", prize.Amount);
        return true;
    }

    private void NoteMilestones()
    {
        var diary = run.Diary;
        var seasons = run.Firm.Get<ISeasonsSystem>();
        if (seasons.LastCompletedSeason is { } last)
            diary.Reach($"{last.StaticModel.Id} finished");
        // A current season that has not started yet is passed over.
        if (seasons.CurrentSeason is { HasStarted: true } season)
            diary.Reach(Diary.Started(season.Id));
        if (run.Firm.Get<ISkillsSystem>().Skills.All(skill => skill.Model.IsUnlocked))
            diary.Reach(Diary.EverySkill);
    }
}
