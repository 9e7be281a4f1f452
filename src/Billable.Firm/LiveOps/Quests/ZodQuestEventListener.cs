using Billable.Engine.Injection;
using Billable.Firm.Ui.Stack;
using Billable.Modules.Quests;

namespace Billable.Firm.LiveOps.Quests;

/// <summary>Keeps the HUD's quest button up to date.</summary>
public sealed class ZodQuestEventListener : IQuestEventListener
{
    [Inject]
    private readonly ZodQuestSystem _quests = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    public void OnQuestComplete(QuestController quest)
    {
        if (_quests.IsQuestActive(quest))
            _quests.RefreshActiveQuestGroup();
        _ui.MainMenu.RefreshQuestButton();
    }

    public void OnQuestGoalCompleted(QuestController quest, int goalIndex) => _ui.MainMenu.RefreshQuestButton();
}
