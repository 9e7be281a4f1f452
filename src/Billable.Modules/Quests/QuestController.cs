using Billable.Engine.Injection;
using Billable.Framework.GameData.Quests;

namespace Billable.Modules.Quests;

/// <summary>One quest that the player holds. Its progress is as of the last refresh.</summary>
public abstract class QuestController(QuestDynamicModel model, QuestStaticModel definition)
{
    public QuestDynamicModel DynamicModel { get; protected set; } = model;

    public QuestStaticModel StaticModel => definition;

    public string Id => DynamicModel.Id;

    public bool IsCompleted => DynamicModel.IsCompleted;

    [Inject]
    protected IQuestEventListener Listener { get; } = null!;

    public abstract void Init();

    public virtual void Save() { }

    public virtual void SyncWithServer() { }

    /// <summary>A quest whose goals have fallen behind is open again, and is announced again when it catches up.</summary>
    public void RefreshProgressAll()
    {
        var isReached = true;
        for (var goal = 0; goal < definition.GoalCheck.Length; goal++)
            isReached &= RefreshProgress(goal);
        if (isReached == IsCompleted)
            return;
        DynamicModel.IsCompleted = isReached;
        if (isReached)
            Listener.OnQuestComplete(this);
    }

    /// <summary>Whether the goal is reached.</summary>
    public abstract bool RefreshProgress(int goalIndex);
}
