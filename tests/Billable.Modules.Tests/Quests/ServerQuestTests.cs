/*
 * Checks how a quest that is resolved at the server follows the server's record. The test class
 * registers itself in the stage as both data service and event listener: `_record` is what the
 * service hands out for the quest, and `_announcements` counts the completion events. The test
 * syncs once with the starting record, then puts a completed one in its place and syncs twice.
 */
using Billable.Engine.Injection;
using Billable.Framework.GameData.Quests;
using Billable.Modules.Quests;
using Billable.Testing;

namespace Billable.Modules.Tests.Quests;

public sealed class ServerQuestTests : IQuestDataService, IQuestEventListener, IDisposable
{
    private const string QuestId = "WIN_A_TRIAL";

    private readonly TestStage _stage;
    private QuestDynamicModel _record = new() { Id = QuestId };
    private int _announcements;

    public ServerQuestTests() =>
        _stage = new TestStage(builder =>
        {
            builder.Instance<IQuestDataService>(this);
            builder.Instance<IQuestEventListener>(this);
        });

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void ItIsCompleteWhenTheServerSaysSoAndOnlyNewsIsAnnounced(bool wasCompleted, int announcements)
    {
        _record.IsCompleted = wasCompleted;
        var definition = new QuestStaticModel { ResolvedAtServer = true, GoalCheck = ["CHECK_STATISTIC"] };
        var quest = _stage.Get<Injector>().Inject(new QuestControllerServer(_record, definition));
        quest.Init();
        quest.SyncWithServer();
        quest.RefreshProgressAll();
        Assert.Equal(wasCompleted, quest.IsCompleted);

        // A fresh object takes the place of the one the controller was built with, so the
        // completion can reach the quest only through a sync. The repeated sync brings nothing new
        // and must stay silent: an open quest ends with 1 announcement, an already completed one
        // with 0.
        _record = new QuestDynamicModel { Id = QuestId, IsCompleted = true };
        quest.SyncWithServer();
        quest.SyncWithServer();
        quest.RefreshProgressAll();

        Assert.True(quest.IsCompleted);
        Assert.Equal(announcements, _announcements);
    }

    QuestDynamicModel? IQuestDataService.GetQuestServerModel(string questId) => _record;

    QuestStaticModel? IQuestDataService.GetQuestDefinition(string staticId) => null;

    List<string> IQuestDataService.GetQuestGroupList() => [];

    QuestGroupDynamicModel? IQuestDataService.GetQuestGroupServerModel(string questGroupId) => null;

    void IQuestEventListener.OnQuestComplete(QuestController quest) => _announcements++;

    void IQuestEventListener.OnQuestGoalCompleted(QuestController quest, int goalIndex) { }
}
