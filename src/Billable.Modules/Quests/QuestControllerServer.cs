using Billable.Engine.Injection;
using Billable.Framework.GameData.Quests;

namespace Billable.Modules.Quests;

/// <summary>A quest that is complete when the server says so. The game does not use it.</summary>
public sealed class QuestControllerServer(QuestDynamicModel model, QuestStaticModel definition)
    : QuestController(model, definition)
{
    [Inject]
    private readonly IQuestDataService _data = null!;

    private bool _hasNotifiedCompleted;

    public override void Init() => _hasNotifiedCompleted = IsCompleted;

    public override void SyncWithServer()
    {
        DynamicModel = _data.GetQuestServerModel(Id) ?? DynamicModel;
        if (_hasNotifiedCompleted || !IsCompleted)
            return;
        _hasNotifiedCompleted = true;
        Listener.OnQuestComplete(this);
    }

    public override bool RefreshProgress(int goalIndex) => IsCompleted;
}
