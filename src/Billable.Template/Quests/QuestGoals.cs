/*
 * Turns a goal's check type and parameter into a number read from the live game state. Measure
 * picks the source by check type: resources, progress records, statistics, levels, item counts, or
 * the place of the last arena that holds the player's rating. CheckGoal compares that number with
 * the target, except for CHECK_QUEST_COMPLETED, which asks the quest itself. A type that Measure
 * does not know yields null, and since null >= target is false, such a goal is not met even with a
 * target of 0.
 */
using Billable.Framework.GameData;
using Billable.Framework.GameData.Users;
using Billable.Framework.GameData.Warehouses;
using Billable.Framework.Services.ServerStatistics;
using Billable.Templates.Characters;
using Billable.Templates.Construction;
using Billable.Templates.Items;
using Billable.Templates.Players;

namespace Billable.Templates.Quests;

/// <summary>Measures the player's state against the goals of quests. What a goal names and the game does not hold counts as 0.</summary>
public sealed class QuestGoals(
    UserController user,
    IStatisticsProvider statistics,
    IGameStaticModel staticModel,
    IGameDynamicModel dynamicModel,
    IWarehouse<Quest> quests,
    IWarehouse<Building> buildings,
    IWarehouse<Character> characters,
    IWarehouse<Item> items,
    IWarehouse<Arena> arenas
)
{
    /// <summary>The target is absolute, wherever the player stood when the quest began.</summary>
    public bool CheckGoal(string? checkType, string parameter, int targetValue) =>
        checkType == "CHECK_QUEST_COMPLETED"
            ? quests.Find(parameter) is { IsCompleted: true }
            : Measure(checkType, parameter) >= targetValue;

    /// <summary>Null for a check that has no number.</summary>
    public int? Measure(string? checkType, string parameter) =>
        checkType switch
        {
            "CHECK_RESOURCE_AMOUNT" => user.GetResourceAmount(parameter),
            "CHECK_RESOURCE_COLLECTION_AMOUNT" => ProgressOf($"{parameter}_COLLECTED"),
            "CHECK_PROGRESS_AMOUNT" => ProgressOf(parameter),
            "CHECK_STATISTIC" => statistics.GetProgressValue(parameter),
            "CHECK_BUILDING_LEVEL" => Highest(
                buildings.Where(building => building.TemplateId == parameter).Select(building => building.Level + 1)
            ),
            "CHECK_CHARACTER_LEVEL" => Highest(
                characters.Where(character => character.TemplateId == parameter).Select(character => character.Level + 1)
            ),
            "CHECK_ITEM_QUANTITY" => items.Count(item => item.TemplateId == parameter),
            "CHECK_ARENA_LEVEL" => staticModel
                .Arenas.Index()
                .LastOrDefault(arena => arenas.Find(arena.Item)?.Holds(user.GetElo()) == true)
                .Index,
            _ => null,
        };

    /// <summary>
    /// DefaultIfEmpty supplies a single 0, since Max throws on an empty sequence of ints. Callers
    /// add 1 to each stored level, so owning one at level 0 gives 1 and owning none gives 0.
    /// </summary>
    private static int Highest(IEnumerable<int> levels) => levels.DefaultIfEmpty().Max();

    private int ProgressOf(string id) => dynamicModel.Progress.Find(id)?.CurrentLevel ?? 0;
}
