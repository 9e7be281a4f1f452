using Billable.Firm.LiveOps.Quests;
using Billable.Firm.Ui.Stack;
using Billable.Modules.Quests;

namespace Billable.Firm.Ui.Menus.Quests;

/// <summary>Opens the quests, and claims the one whose button is pressed.</summary>
public sealed class QuestsMenuController(UIQuestsAdapter adapter, ZodQuestSystem quests)
    : MenuController<QuestsMenu>,
        IQuestInfoWidgetEventsListener,
        IZodUIQuestListener
{
    public void OnClaimQuestButtonClick(QuestController questController) => adapter.ClaimQuest(questController, this);

    public void OnQuestClaimedSuccess() => Menu.Refresh();

    public void OnQuestClaimedError() => Menu.Refresh();

    protected override void PreShow()
    {
        // Cases go on being finished while the HUD just stands there.
        quests.RefreshActiveQuestGroup();
        Menu.SetData(this);
    }
}
