namespace Billable.Firm.LiveOps.Quests;

/// <summary>Keeps the quest group of the current building.</summary>
// TODO: quest groups, the active group and their rewards.
public sealed class ZodQuestSystem
{
    /// <summary>Whether a quest of the active group waits to be claimed.</summary>
    public bool HasCompletedQuest => false;

    public void Init(int cityLevel) { }

    public void RefreshActiveQuestGroup() { }

    public void Dispose() { }
}
