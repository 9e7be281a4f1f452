/*
 * Links the quest cards to the adapter: a press starts a claim with this controller as its
 * listener, and either outcome redraws the menu.
 */
using Billable.Firm.Ui.Stack;
using Billable.Modules.Quests;

namespace Billable.Firm.Ui.Menus.Quests;

/// <summary>Opens the quests, and claims the one whose button is pressed.</summary>
public sealed class QuestsMenuController(UIQuestsAdapter adapter)
    : MenuController<QuestsMenu>,
        IQuestInfoWidgetEventsListener,
        IZodUIQuestListener
{
    public void OnClaimQuestButtonClick(QuestController questController) => adapter.ClaimQuest(questController, this);

    public void OnQuestClaimedSuccess() => Menu.Refresh();

    /// <summary>
    /// Needed on failure too, because the card already shows itself as claimed.
    /// </summary>
    public void OnQuestClaimedError() => Menu.Refresh();

    protected override void PreShow() => Menu.SetData(this);
}
