using Billable.Firm.Ui.Stack;
using Billable.Modules.Quests;

namespace Billable.Firm.LiveOps.Quests;

/// <summary>Keeps the HUD's quest button up to date.</summary>
public sealed class ZodQuestEventListener(ZodQuestSystem quests, ZodUISystem ui) : IQuestEventListener
{
    public void OnQuestComplete(QuestController quest)
    {
        if (quests.IsQuestActive(quest))
            quests.RefreshActiveQuestGroup();
        ui.MainMenu.RefreshQuestButton();
    }

    public void OnQuestGoalCompleted(QuestController quest, int goalIndex) => ui.MainMenu.RefreshQuestButton();
}
