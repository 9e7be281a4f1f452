using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.LiveOps.Seasons.Prizes;
using Billable.Firm.Progression.Skills;

namespace Billable.Simulation.Soaking;

/// <summary>Claims the season's prizes as they are reached, one at a time, and notes the seasons' milestones.</summary>
public sealed class SeasonClaims(FirmDriver firm, Diary diary)
{
    public bool IsClaiming => firm.Get<ZodSeasonPrizeClaimService>().IsClaiming;

    public bool TryClaim()
    {
        NoteMilestones();
        if (firm.PendingSeasonPrize() is not { } prize)
            return false;

        firm.Season.TryClaimPrize(prize);
        return true;
    }

    private void NoteMilestones()
    {
        var seasons = firm.Get<ISeasonsSystem>();
        if (seasons.LastCompletedSeason is { } last)
            diary.Reach($"{last.StaticModel.Id} finished");
        if (seasons.CurrentSeason is { HasStarted: true } season)
            diary.Reach(Diary.Started(season.Id));
        if (firm.Get<ISkillsSystem>().Skills.All(skill => skill.Model.IsUnlocked))
            diary.Reach(Diary.EverySkill);
    }
}
