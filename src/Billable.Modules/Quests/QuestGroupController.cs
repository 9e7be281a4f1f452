/*
 * Mirrors one quest group of the server as an ordered set of live controllers. A quest enters
 * through Sync, which reads the group's record, lets the known quests sync themselves and has
 * Create build the missing ones. It leaves through a claim: the server is asked first, and once it
 * accepts, the quest is removed, Sync fills its place and the caller is answered. The injected
 * fields must be set before any of this runs.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Framework.GameData.Quests;
using Billable.Framework.Server;
using Billable.Framework.Server.Calls;

namespace Billable.Modules.Quests;

/// <summary>The quests that the player holds in one group, and the claiming of them.</summary>
public sealed class QuestGroupController(string questGroupId)
{
    [Inject]
    private readonly IQuestDataService _data = null!;

    [Inject]
    private readonly Injector _injector = null!;

    [Inject]
    private readonly CallFactory _calls = null!;

    private readonly OrderedDictionary<string, QuestController> _quests = [];
    private QuestGroupDynamicModel? _model;

    /// <summary>In display order.</summary>
    public IReadOnlyDictionary<string, QuestController> Quests => _quests;

    public int TotalQuests => _quests.Count;

    /// <summary>
    /// The server's order as of the last sync. It can name quests that could not be created, and
    /// can differ from the display order once a claimed quest's place has been refilled.
    /// </summary>
    public IReadOnlyList<string> QuestsOrder => _model?.Quests ?? [];

    /// <summary>Takes up the quests that the server has added. One that it no longer lists stays.</summary>
    public void SyncWithServer() => Sync(vacancy: null);

    public void Refresh()
    {
        foreach (var quest in _quests.Values)
            quest.RefreshProgressAll();
    }

    public void Save()
    {
        foreach (var quest in _quests.Values)
            quest.Save();
    }

    /// <inheritdoc cref="ClaimWithRewards"/>
    public void Claim(string questId, Action<QuestController?> onClaimed) =>
        ClaimWithRewards(questId, (quest, _) => onClaimed(quest));

    /// <summary>Answers with no quest when the group does not hold it or the server refuses.</summary>
    public void ClaimWithRewards(string questId, Action<QuestController?, QuestClaimCallData?> onClaimed)
    {
        if (!_quests.TryGetValue(questId, out var quest))
        {
            onClaimed(null, null);
            return;
        }

        var call = _calls.Create<CallQuestsClaim>();
        call.QuestGroup = questGroupId;
        call.QuestId = questId;
        call.Call(_ => OnAccepted(), _ => onClaimed(null, null));

        void OnAccepted()
        {
            // Of two claims sent at once, only the first may pay.
            var place = _quests.IndexOf(questId);
            if (place < 0)
            {
                onClaimed(null, null);
                return;
            }

            _quests.RemoveAt(place);
            Sync(place);
            // Answered after the sync, so the callback already finds any successor in the group.
            onClaimed(quest, call.QuestGachaReward);
        }
    }

    /// <summary>
    /// The first new quest goes to the vacancy and later ones to the end. With A, B, C held, B
    /// claimed and A, C, D, E listed, the vacancy is 1 and the result is A, D, C, E.
    /// </summary>
    private void Sync(int? vacancy)
    {
        _model = _data.GetQuestGroupServerModel(questGroupId);
        if (_model is null)
            Log.Error($"Unable to find {questGroupId} in server data. Ignoring.");
        // Without a record the order is empty, so the held quests stay as they are.
        foreach (var id in QuestsOrder)
        {
            if (_quests.TryGetValue(id, out var known))
            {
                known.SyncWithServer();
            }
            else if (Create(id) is { } quest)
            {
                _quests.Insert(vacancy ?? _quests.Count, id, quest);
                vacancy = null;
            }
        }
    }

    private QuestController? Create(string questId)
    {
        if (_data.GetQuestServerModel(questId) is not { } model)
        {
            Log.Error($"Unable to find quest {questId} defined in quest group {questGroupId}. Ignoring");
            return null;
        }

        if (_data.GetQuestDefinition(model.TemplateId ?? "") is not { } definition)
        {
            Log.Error($"Unable to create quest {questId}. No static model with id {model.TemplateId} found.");
            return null;
        }

        var quest = _injector.Inject<QuestController>(
            definition.ResolvedAtServer
                ? new QuestControllerServer(model, definition)
                : new QuestControllerLocal(model, definition)
        );
        // Init uses the injected services, and for a local quest it sets up the checkers and
        // progress arrays that the refresh indexes.
        quest.Init();
        quest.RefreshProgressAll();
        return quest;
    }
}
