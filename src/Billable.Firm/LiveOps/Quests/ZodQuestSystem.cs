/*
 * Ties the quest groups to the building that the player is in. Init stores the building's id and
 * initializes the base system, after which the active group is chosen again on every refresh. A
 * claim goes from ClaimQuest to the group that holds the quest, comes back in OnClaimAnswered, and
 * ends at the listener.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Firm.Boot;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Ui.Formatting;
using Billable.Modules.Cities;
using Billable.Modules.Quests;

namespace Billable.Firm.LiveOps.Quests;

/// <summary>Picks the quest group of the current building, claims quests and words them.</summary>
public sealed class ZodQuestSystem : QuestSystem
{
    public const string MAIN_QUEST_GROUP_ID = "ZENTOR2_MAIN_GROUP";
    public const string FIRST_QUEST_GROUP_ID = "ZENTOR2_GROUP";
    public const string FIRST_VENDREL = "OFFICE_01";

    private const string Sheet = "QUEST";

    [Inject]
    private readonly IZodQuestSystemEventsListener _listener = null!;

    [Inject]
    private readonly IAnalyticsProvider _analytics = null!;

    [Inject]
    private readonly ICitySystem _cities = null!;

    [Inject]
    private readonly GameSystem _game = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private string? _currentVendrelId;

    /// <summary>None when the building has no quests left.</summary>
    public QuestGroupController? ActiveQuestGroup { get; private set; }

    /// <summary>The goals of the whole firm.</summary>
    public QuestGroupController? ActiveMainQuestGroup => GetQuestGroup(MAIN_QUEST_GROUP_ID);

    public void Init(int cityLevel)
    {
        // Set before Initialize, which already picks the active group by this id. An unknown city
        // level leaves it null, so no group matches.
        _currentVendrelId = _cities.FindCity(cityLevel)?.Model.StaticModel.Id;
        Initialize();
    }

    public override void Initialize(IReadOnlyCollection<string>? questGroups = null)
    {
        base.Initialize(questGroups);
        RefreshActiveQuestGroup();
    }

    public override void Dispose()
    {
        base.Dispose();
        ActiveQuestGroup = null;
    }

    /// <summary>Measures every quest, and takes up the group that the quests menu shows.</summary>
    public void RefreshActiveQuestGroup()
    {
        RefreshAllGroups();
        // The first building's group has a name of its own, and other groups are compared by their
        // own id. In OFFICE_01, ZENTOR2_GROUP is therefore the match. A group that is missing or
        // has no quests is passed over, which can leave null.
        ActiveQuestGroup = Data.GetQuestGroupList()
            .Where(id => (id == FIRST_QUEST_GROUP_ID ? FIRST_VENDREL : id) == _currentVendrelId)
            .Select(GetQuestGroup)
            .FirstOrDefault(group => group?.TotalQuests > 0);
    }

    public bool IsQuestActive(QuestController quest) => ActiveQuestGroup?.Quests.ContainsKey(quest.Id) ?? false;

    /// <summary>The first quest of the active group that waits to be claimed.</summary>
    public QuestController? IsAnyQuestCompleted() =>
        ActiveQuestGroup?.Quests.Values.FirstOrDefault(static quest => quest.IsCompleted);

    /// <summary>The listener always gets one answer. A quest that is not held, or not complete, is an error.</summary>
    public void ClaimQuest(string questId)
    {
        // Searches all groups, not just the active one, so the firm-wide goals can be claimed too.
        var holder = Data.GetQuestGroupList()
            .Select(GetQuestGroup)
            .FirstOrDefault(group => group?.Quests.GetValueOrDefault(questId) is { IsCompleted: true });
        if (holder is null)
            _listener.OnClaimQuestError();
        else
            holder.Claim(questId, OnClaimAnswered);
    }

    public string GetQuestDescription(string questId)
    {
        // An unknown quest, a missing description or an empty goal list gives an empty text. Only
        // the first goal value is used.
        if (Data.GetQuestDefinition(questId) is not { Description: { } key, GoalValue: [var goal, ..] })
            return "";
        var singular = key + "_SINGLE";
        // A goal of 1 takes the _SINGLE text if the sheet has one; a goal of 5 takes the plain
        // key.
        return _texts.Format(goal == 1 && _texts.Has(singular, Sheet) ? singular : key, Sheet, goal.ToDotSeparated());
    }

    private void OnClaimAnswered(QuestController? quest)
    {
        if (quest is null)
        {
            _listener.OnClaimQuestError();
            return;
        }

        // Marked before the refresh and the saves below, so that they work with the claimed state.
        quest.DynamicModel.IsClaimed = true;
        var definition = quest.StaticModel;
        // These events only report the reward. Zip stops at the shorter list, so a resource
        // without an amount is not reported.
        foreach (var (resource, amount) in definition.RewardResource.Zip(definition.RewardAmount))
            _analytics.SendEvent(new ResourceEvent(ResourceEvent.EType.Addition, "Quest", definition.Id, amount, resource));
        RefreshActiveQuestGroup();
        Save();
        _game.SaveGame(false);
        // Comes last, so that the screens find the new active group already in place.
        _listener.OnClaimQuestSuccess(quest);
    }
}
