using Billable.Firm.LiveOps.Quests;
using Billable.Firm.Ui.Menus.Quests;

namespace Billable.Simulation.Soaking;

/// <summary>Claims the building's quests as they are completed, one at a time.</summary>
public sealed class QuestClaims(FirmDriver firm) : IZodUIQuestListener
{
    public bool IsClaiming { get; private set; }

    /// <summary>The ids of the quests on show.</summary>
    public IEnumerable<string> Open => firm.Get<ZodQuestSystem>().ActiveQuestGroup?.Quests.Keys.AsEnumerable() ?? [];

    public bool TryClaim()
    {
        // Finished quests are counted only on a refresh, as when a player opens the quests menu.
        var quests = firm.Get<ZodQuestSystem>();
        quests.RefreshActiveQuestGroup();
        if (quests.IsAnyQuestCompleted() is not { } quest)
            return false;
        IsClaiming = true;
        firm.Get<UIQuestsAdapter>().ClaimQuest(quest, this);
        return true;
    }

    public void OnQuestClaimedSuccess() => IsClaiming = false;

    public void OnQuestClaimedError() => throw new BrokenRuleException("A completed quest could not be claimed.");
}
