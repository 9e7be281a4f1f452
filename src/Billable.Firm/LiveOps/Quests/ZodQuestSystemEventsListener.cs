using Billable.Engine.Injection;
using Billable.Firm.Ui.Menus.Quests;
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
    [Inject]
    private readonly UIQuestsAdapter _adapter = null!;

    public void OnClaimQuestSuccess(QuestController questController) => _adapter.OnQuestClaimedSuccess(questController);

    public void OnClaimQuestError() => _adapter.OnQuestClaimedError();
}
