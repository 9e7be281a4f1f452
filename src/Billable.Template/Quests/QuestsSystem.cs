/*
 * Keeps the warehouses of quests and groups in step with the server's records, and answers whether
 * quests are available or complete. After Initialize, each successful call reaches OnCallSuccess,
 * which subscribes the records to the bus and then, unless the settings forbid it, registers
 * quests and groups and links them. Completion of client-checked quests is measured by QuestGoals,
 * that of server-checked ones is read from their flag. Claim works ahead of the server: it pays
 * and removes locally, and reports to analytics once the call succeeds.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Framework.Core.Messaging;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Users;
using Billable.Framework.GameData.Warehouses;
using Billable.Framework.Server;
using Billable.Framework.Server.Calls;
using Billable.Framework.Services.Analytics;

namespace Billable.Templates.Quests;

/// <summary>
/// The quests that the server hands out. Once initialised, it rebuilds its live quests and groups after every successful
/// call. It never marks a quest as completed; only the server does.
/// </summary>
public sealed class QuestsSystem
{
    [Inject]
    private readonly IWarehouse<Quest> _quests = null!;

    [Inject]
    private readonly IWarehouse<QuestGroup> _groups = null!;

    [Inject]
    private readonly QuestGoals _goals = null!;

    [Inject]
    private readonly IGameStaticModel _staticModel = null!;

    [Inject]
    private readonly IGameDynamicModel _dynamicModel = null!;

    [Inject]
    private readonly ServerTimeController _serverTime = null!;

    [Inject]
    private readonly UserController _user = null!;

    [Inject]
    private readonly CallFactory _calls = null!;

    [Inject]
    private readonly GameSettings _settings = null!;

    [Inject]
    private readonly IMessageBus _bus = null!;

    [Inject]
    private readonly IAnalyticsProvider _analytics = null!;

    public void Initialize() => _bus.Subscribe<OnCallBaseOk>(OnCallSuccess);

    /// <summary>Pays and removes the quest at once, and does not undo that if the server refuses. The caller tests it first.</summary>
    public void Claim(QuestGroup group, Quest quest, Action<CallQuestsClaim>? onOk, Action<CallQuestsClaim>? onFail)
    {
        // Listed once, so that the amounts paid now and those sent later by Report are the same.
        var rewards = Enumerable
            .Range(0, quest.RewardsCount)
            .Select(i => (Id: quest.GetResourceRewardId(i), Amount: quest.GetResourceRewardAmount(i)))
            .ToList();
        // From here on IsQuestAvailable is false for this quest.
        quest.IsClaimed = true;
        rewards.ForEach(reward => _user.AddResourceAmount(reward.Id, reward.Amount));
        _calls
            .Create<CallQuestsClaim>(call =>
            {
                call.QuestGroup = group.Id;
                call.QuestId = quest.Id;
            })
            .Call(Report, onFail);
        DeleteClaimedQuest(group, quest);

        void Report(CallQuestsClaim call)
        {
            _analytics.SendEvent(new DesignEvent(quest.Template.Id, categories: ["Quests", "Claimed"]));
            foreach (var (resource, amount) in rewards)
                _analytics.SendEvent(
                    new ResourceEvent(ResourceEvent.EType.Addition, "Quest", quest.Template.Id, amount, resource)
                );
            onOk?.Invoke(call);
        }
    }

    /// <summary>
    /// Changes nothing here itself; the new quests are taken in by OnCallSuccess.
    /// </summary>
    public void Refresh(Action<CallQuestsRefresh>? onOk, Action<CallQuestsRefresh>? onFail) =>
        _calls.Create<CallQuestsRefresh>().Call(onOk, onFail);

    /// <summary>
    /// Returns null, with an error logged, if the record or its template is missing. A quest
    /// already registered is kept as the same object, so references to it stay valid.
    /// </summary>
    public Quest? ConsolidateQuestInWarehouses(string id)
    {
        if (_dynamicModel.GetQuest(id) is not { } record)
            return Missing<Quest>($"No quest data found in game dynamic model with id {id}");
        if (_staticModel.GetQuest(record.TemplateId ?? "") is not { } template)
            return Missing<Quest>($"No template with id {record.TemplateId} found for quest {id}");

        if (_quests.Find(id) is null)
            _quests.Register(id, new Quest(template, record));
        return _quests.Find(id);
    }

    /// <summary>The group's quests are linked afresh by the next resolution.</summary>
    public QuestGroup? ConsolidateQuestGroupInWarehouses(string id)
    {
        if (_dynamicModel.GetQuestGroup(id) is not { } record)
            return Missing<QuestGroup>($"No quest group data found in game dynamic model with id {id}");
        if (_staticModel.GetQuestGroup(record.TemplateId ?? "") is not { } template)
            return Missing<QuestGroup>($"No template with id {record.TemplateId} found for quest group {id}");

        // A known group is also kept as the same object, so code that holds it sees the new
        // quests. Only the list of quest ids is taken over from the record; the template stays.
        var known = _groups.Find(id);
        if (known is not null)
            _groups.Unregister(id);
        var group = known ?? new QuestGroup(template, record);
        group.Data.Quests = record.Quests;
        group.Quests.Clear();
        _groups.Register(id, group);
        return group;
    }

    /// <summary>
    /// A client-checked quest without goals passes, because All is true for an empty range.
    /// </summary>
    public bool CheckQuestCompletion(Quest quest) =>
        quest.IsCheckedInServer
            ? quest.IsCompleted
            : Enumerable
                .Range(0, quest.ChecksCount)
                .All(i => _goals.CheckGoal(quest.GetCheckType(i), quest.GetParameter(i), quest.GetTargetValue(i)));

    /// <summary>
    /// The flag is tried first, so a quest once completed still counts if the player's numbers have
    /// since dropped. An empty group passes.
    /// </summary>
    public bool CheckQuestsCompletion(QuestGroup group) =>
        group.Quests.Values.All(quest => IsQuestCompleted(quest) || CheckQuestCompletion(quest));

    /// <summary>
    /// Groups outside their time are left out; with none on offer the answer is true.
    /// </summary>
    public bool CheckQuestsCompletion() => _groups.Where(IsGroupAvailable).All(CheckQuestsCompletion);

    public static bool IsQuestCompleted(Quest quest) => quest.IsCompleted;

    public bool IsGroupAvailable(QuestGroup group) => group.StartTime <= _serverTime.Time && _serverTime.Time <= group.EndTime;

    public bool IsQuestAvailable(QuestGroup group, Quest quest) =>
        IsGroupAvailable(group) && _serverTime.Time >= quest.StartTime && !quest.IsClaimed;

    /// <summary>
    /// With 12 measured and 5 at the start, LOCAL gives 7 and the other contexts 12. A check
    /// without a number counts as 0 before the subtraction.
    /// </summary>
    public int GetCurrentProgress(string? checkType, Quest.EContext context, string parameter, int initialValue) =>
        (_goals.Measure(checkType, parameter) ?? 0) - (context == Quest.EContext.LOCAL ? initialValue : 0);

    /// <summary>
    /// Returning null instead of throwing lets a rebuild go on with the next id.
    /// </summary>
    private static T? Missing<T>(string error)
        where T : class
    {
        Log.Error(error);
        return null;
    }

    /// <summary>
    /// The three removals belong together: a record left in the dynamic model would be registered
    /// as a quest again by the next rebuild.
    /// </summary>
    private void DeleteClaimedQuest(QuestGroup group, Quest quest)
    {
        group.Quests.Remove(quest.Id);
        _quests.Unregister(quest.Id);
        _dynamicModel.Quests.Remove(quest.Id);
    }

    private void OnCallSuccess(OnCallBaseOk call)
    {
        // A copy, because a quest that is complete already announces it here, and may be claimed in answer.
        foreach (var record in _dynamicModel.Quests.Records.ToList())
            record.InitSubscriptions(_bus);
        if (!_settings.DISABLE_REBUILD_WAREHOUSES_IN_QUESTS)
            AddNewQuestsToWarehouses();
    }

    private void AddNewQuestsToWarehouses()
    {
        foreach (var id in _dynamicModel.Quests)
            ConsolidateQuestInWarehouses(id);
        foreach (var id in _dynamicModel.QuestsGroups)
            ConsolidateQuestGroupInWarehouses(id);
        // Groups find their quests through the quest warehouse, so quests are resolved first.
        _quests.ResolveAllReferences();
        _groups.ResolveAllReferences();
    }
}
