/*
 * Turns quest events and changed statistics into refreshes. A changed statistic makes the quest
 * system refresh by that statistic's id, while a completed quest or goal refreshes the HUD's quest
 * button.
 */
using Billable.Firm.Ui.Stack;
using Billable.Framework.GameData.Statistics;
using Billable.Modules.Quests;

namespace Billable.Firm.LiveOps.Quests;

/// <summary>Measures a quest as soon as its counter moves, and keeps the HUD's quest button up to date.</summary>
public sealed class ZodQuestEventListener(ZodQuestSystem quests, ZodUISystem ui) : IQuestEventListener, IStatisticsEventsListener
{
    public void OnQuestComplete(QuestController quest)
    {
        if (quests.IsQuestActive(quest))
            quests.RefreshActiveQuestGroup();
        ui.MainMenu.RefreshQuestButton();
    }

    public void OnQuestGoalCompleted(QuestController quest, int goalIndex) => ui.MainMenu.RefreshQuestButton();

    /// <summary>
    /// Only the id is passed on. The new value is not used here, nor in the double and float
    /// variants below.
    /// </summary>
    public void OnStatisticIntValueChanged(string id, int value) => quests.RefreshByParameter(id);

    public void OnStatisticDoubleValueChanged(string id, double value) => quests.RefreshByParameter(id);

    public void OnStatisticFloatValueChanged(string id, float value) => quests.RefreshByParameter(id);
}
