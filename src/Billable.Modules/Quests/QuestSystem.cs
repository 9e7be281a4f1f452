/*
 * Gives one entry point for looking up, refreshing and saving quests across groups. Initialize
 * builds the group controllers and must come first; calling it again starts over with new ones.
 * Refreshes and saves then pass down through each group to its quests. Before Initialize and after
 * Dispose there are no groups, so these calls do nothing.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;

namespace Billable.Modules.Quests;

/// <summary>Holds a controller for each quest group that the server lists. Once disposed, it has none.</summary>
public class QuestSystem
{
    [Inject]
    private readonly IQuestPersistentService _persistence = null!;

    [Inject]
    private readonly Injector _injector = null!;

    private OrderedDictionary<string, QuestGroupController>? _groups;

    [Inject]
    protected IQuestDataService Data { get; } = null!;

    /// <param name="questGroups">The groups to use; by default all.</param>
    public virtual void Initialize(IReadOnlyCollection<string>? questGroups = null)
    {
        _groups = [];
        // An empty collection selects no group, and a requested id that the server does not list
        // is passed over.
        foreach (var id in Data.GetQuestGroupList().Where(id => questGroups?.Contains(id) ?? true))
        {
            var group = _injector.Inject(new QuestGroupController(id));
            // Entered before the sync, because syncing creates quests and can already raise
            // listener events, during which this group can then be looked up.
            _groups[id] = group;
            group.SyncWithServer();
        }
    }

    public virtual void Dispose() => _groups = null;

    public QuestGroupController? GetQuestGroup(string questGroupId) => _groups?.GetValueOrDefault(questGroupId);

    public void RefreshAllGroups()
    {
        foreach (var group in GroupsTo("refresh all groups on")?.Values ?? Enumerable.Empty<QuestGroupController>())
            group.Refresh();
    }

    public void RefreshById(string groupName) => GroupsTo("refresh one group on")?.GetValueOrDefault(groupName)?.Refresh();

    /// <summary>Measures only the quests that have a goal with this parameter.</summary>
    public void RefreshByParameter(string goalParameter)
    {
        // Without groups this does nothing and, unlike the other refreshes, logs no warning.
        foreach (var group in _groups?.Values ?? Enumerable.Empty<QuestGroupController>())
        {
            foreach (var quest in group.Quests.Values)
            {
                if (quest.StaticModel.GoalParameter.Contains(goalParameter))
                    quest.RefreshProgressAll();
            }
        }
    }

    public void Save()
    {
        if (GroupsTo("save") is not { } groups)
            return;
        _persistence.StartSave();
        try
        {
            foreach (var group in groups.Values)
                group.Save();
        }
        finally
        {
            // Runs even when a quest's save throws, so that a started save is ended; the exception
            // still reaches the caller.
            _persistence.EndSave();
        }
    }

    private OrderedDictionary<string, QuestGroupController>? GroupsTo(string purpose)
    {
        if (_groups is null)
            Log.Warning($"#Quests# Not an error really, but...trying to {purpose} a disposed QuestSystem. Nothing happens.");
        return _groups;
    }
}
