/*
 * Carries quest news to the user interface along two separate routes. The end of a claim comes in
 * through the claim listener and goes straight to the quests adapter, while completed quests and
 * goals lead to a refresh of the main menu's quest button. Neither class keeps state of its own.
 */
using Billable.Engine.Injection;
using Billable.Firm.Hud.MenuStack;
using Billable.Firm.Menus.Quests;
using Billable.Modules.Quests;

namespace Billable.Firm.LiveOps.Quests;

/// <summary>Hears how a claim ended.</summary>
public interface IZodQuestSystemEventsListener
{
    void OnClaimQuestSuccess(QuestController questController);

    void OnClaimQuestError();
}

/// <summary>Passes the end of a claim on to the screens.</summary>
public sealed class ZodQuestSystemEventsListener : IZodQuestSystemEventsListener
{
    [Inject] private readonly UIQuestsAdapter _adapter = null!;

    public void OnClaimQuestSuccess(QuestController questController) => _adapter.OnQuestClaimedSuccess(questController);

    public void OnClaimQuestError() => _adapter.OnQuestClaimedError();
}

/// <summary>Keeps the HUD's quest button up to date.</summary>
public sealed class ZodQuestEventListener : IQuestEventListener
{
    [Inject] private readonly ZodQuestSystem _quests = null!;
    [Inject] private readonly ZodUISystem _ui = null!;

    public void OnQuestComplete(QuestController quest)
    {
        // The group is taken up again only if the finished quest belongs to it. That happens
        // before the button refresh, which runs in either case.
        if (_quests.IsQuestActive(quest))
            _quests.RefreshActiveQuestGroup();
        _ui.MainMenu.RefreshQuestButton();
    }

    public void OnQuestGoalCompleted(QuestController quest, int goalIndex) => _ui.MainMenu.RefreshQuestButton();
}
