namespace Billable.Firm.LiveOps.Quests;

/// <summary>Keeps the quest group of the current building.</summary>
// TODO: quest groups, the active group and their rewards.
public sealed class ZodQuestSystem
{
    public void Init(int cityLevel) { }

    public void RefreshActiveQuestGroup() { }

    public void Dispose() { }
}
