using Billable.Engine.Injection;
using Billable.Firm.LiveOps.Quests;
using Billable.Firm.Ui.Stack;
using Billable.Modules.Quests;

namespace Billable.Firm.Ui.Menus.Quests;

/// <summary>Opens the quests, and claims the one whose button is pressed.</summary>
public sealed class QuestsMenuController : MenuController<QuestsMenu>, IQuestInfoWidgetEventsListener, IZodUIQuestListener
{
    [Inject]
    private readonly UIQuestsAdapter _adapter = null!;

    [Inject]
    private readonly ZodQuestSystem _quests = null!;

    public void OnClaimQuestButtonClick(QuestController questController) => _adapter.ClaimQuest(questController, this);

    public void OnQuestClaimedSuccess() => Menu.Refresh();

    public void OnQuestClaimedError() => Menu.Refresh();

    protected override void PreShow()
    {
        // Cases go on being finished while the HUD just stands there.
        _quests.RefreshActiveQuestGroup();
        Menu.SetData(this);
    }
}
