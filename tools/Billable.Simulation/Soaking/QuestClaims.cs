/*
 * Claims one completed quest at a time through the quest menu's adapter, with itself as the
 * listener for the outcome. IsClaiming stays true until success is reported, and SoakRun makes no
 * other move meanwhile.
 */
using Billable.Firm.Economy.Currencies;
using Billable.Firm.LiveOps.Quests;
using Billable.Firm.Ui.Menus.Quests;

namespace Billable.Simulation.Soaking;

/// <summary>Claims the building's quests as they are completed, one at a time.</summary>
public sealed class QuestClaims(SoakRun run) : IZodUIQuestListener
{
    public bool IsClaiming { get; private set; }

    /// <summary>The ids of the quests on show.</summary>
    public IEnumerable<string> Open => run.Firm.Get<ZodQuestSystem>().ActiveQuestGroup?.Quests.Keys.AsEnumerable() ?? [];

    public bool TryClaim()
    {
        if (run.Firm.Get<ZodQuestSystem>().IsAnyQuestCompleted() is not { } quest)
            return false;
        // Set before the call, so that an answer given during it is not overwritten.
        IsClaiming = true;
        run.Firm.Get<UIQuestsAdapter>().ClaimQuest(quest, this);
        // Matches only a reward of money alone; mixed rewards are not weighed.
        if (quest.StaticModel.RewardResource is [CurrencyService.MONEY_CURRENCY])
            run.Prizes.Note("quest", quest.Id, quest.StaticModel.RewardAmount[0]);
        return true;
    }

    public void OnQuestClaimedSuccess() => IsClaiming = false;

    public void OnQuestClaimedError() => throw new BrokenRuleException("A completed quest could not be claimed.");
}
