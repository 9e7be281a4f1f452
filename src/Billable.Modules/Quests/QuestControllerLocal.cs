using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Framework.GameData.Quests;

namespace Billable.Modules.Quests;

/// <summary>A quest whose goals are measured here, each by its checker.</summary>
public sealed class QuestControllerLocal(QuestDynamicModel model, QuestStaticModel definition)
    : QuestController(model, definition)
{
    /// <summary>The goal counts all that was ever done.</summary>
    public const string SCOPE_GLOBAL = "GLOBAL";

    /// <summary>The goal counts from the moment that the quest was taken up.</summary>
    public const string SCOPE_QUEST = "QUEST";

    [Inject]
    private readonly Injector _injector = null!;

    [Inject]
    private readonly IQuestPersistentService _persistence = null!;

    private IGoalChecker?[] _checkers = [];

    public override void Init()
    {
        _checkers = Array.ConvertAll(StaticModel.GoalCheck, FindChecker);
        DynamicModel = _persistence.LoadQuest(Id) ?? Begin();
    }

    public override void Save() => _persistence.SaveQuest(Id, DynamicModel);

    public int GetActualAmount(int goalIndex) => _checkers[goalIndex]?.GetActualValue(StaticModel.GoalParameter[goalIndex]) ?? 0;

    public override bool RefreshProgress(int goalIndex)
    {
        var target = StaticModel.GoalValue[goalIndex];
        var value = Math.Min((long)GetActualAmount(goalIndex) - DynamicModel.GoalStartAmount![goalIndex], target);
        var wasReached = DynamicModel.Progress![goalIndex] >= 1;
        var isReached = value >= target;
        // A float cannot tell a large target from one short of it.
        DynamicModel.Progress[goalIndex] = isReached ? 1 : Math.Min((float)value / target, float.BitDecrement(1));
        DynamicModel.VisualProgress![goalIndex] = FormattableString.Invariant($"{value}/{target}");
        if (isReached && !wasReached)
            Listener.OnQuestGoalCompleted(this, goalIndex);
        return isReached;
    }

    private IGoalChecker? FindChecker(string id)
    {
        var checker = _injector.ResolveOptional<IGoalChecker>(id);
        if (checker is null)
            Log.Error($"QuestController GoalChecker {id} can't be initialized (not found?), in quest {Id}");
        return checker;
    }

    // A record of its own: every reply of the server overwrites the shared one, and knows nothing of what was measured here.
    private QuestDynamicModel Begin() =>
        new()
        {
            Id = Id,
            TemplateId = DynamicModel.TemplateId,
            StartTime = DynamicModel.StartTime,
            Progress = new float[_checkers.Length],
            VisualProgress = new string[_checkers.Length],
            GoalStartAmount = [.. Enumerable.Range(0, _checkers.Length).Select(StartAmount)],
        };

    private int StartAmount(int goalIndex) =>
        StaticModel.GoalContext[goalIndex] switch
        {
            SCOPE_GLOBAL => 0,
            SCOPE_QUEST => GetActualAmount(goalIndex),
            _ => DynamicModel.GoalStartAmount?.ElementAtOrDefault(goalIndex) ?? 0,
        };
}
