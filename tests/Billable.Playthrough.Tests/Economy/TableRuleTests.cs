/*
 * Runs the table rules over the game's design tables twice in a single test. The first pass takes
 * the tables as they ship and must find nothing. Then every entry of the list of mistakes is
 * written into those same tables in memory, and the second pass must report each one. Both passes
 * go through one local function, which wraps the current state of the tables in a new design and
 * joins the findings of all the rules. A mistake is matched by a piece of its message, and not by
 * the rule that is meant to notice it.
 */
using Billable.Engine.Content;
using Billable.LocalServer.Design;
using Billable.Simulation;
using Billable.Simulation.Checks.Tables;
using Newtonsoft.Json.Linq;

namespace Billable.Playthrough.Tests.Economy;

public sealed class TableRuleTests
{
    /// <summary>
    /// The start of the JSON paths to one room and to its second tier; the entries below add the
    /// property that they spoil.
    /// </summary>
    private const string Office = "zones.OFFICEROOM_TRAFFIC_01";
    private const string Tier = "improvementTiers.OFFICEROOM_TRAFFIC_01_TIER_2";

    /// <summary>
    /// Only the rules in this list are run. A new rule has to be added here, and without an entry
    /// in the mistakes below nothing shows that it can find anything.
    /// </summary>
    private static readonly TableRule[] Rules =
    [
        new ReferenceRule(),
        new StatNameRule(),
        new NamingRule(),
        new CaseRule(),
        new TierRule(),
        new PriceRule(),
        new QuestRule(),
        new LevelRule(),
        new PackRule(),
        new PerkRule(),
        new PracticeRule(),
        new RaiseRule(),
        new RangeRule(),
        new EmergencyRule(),
        new SeasonRule(),
    ];

    /// <summary>A path in the tables, the JSON to put there (none removes it), and what must be said about it.</summary>
    private static readonly (string Path, string? Json, string Finding)[] Mistakes =
    [
        ($"{Office}.zones_required", "['', 'NOWHERE']", "'NOWHERE', which is not in zones"),
        ($"{Office}.zone_icon", "'icon_nothing'", "lacks the icon"),
        ($"{Office}.localization_key", "'NAMELESS'", "lacks the text"),
        ("investigations.HEADHUNTER.statisticId", "'CUSTOMER_TIME_WAIT'", "raises 'CUSTOMER_TIME_WAIT', which nothing reads"),
        ("zones.H02_OFFICEROOM_DIVORCE_01.procedure_type", "'H02_DIVORCE'", "prefix on its procedure_type"),
        ("investigations.H02_DELIVERY_CONTROL", null, "named by the code"),
        ("zones.ARCHIVEROOM_01.controller_type", "'StoreRoom'", "unknown controller_type 'StoreRoom'"),
        ("people.DELIVERY.controller_type", "'CourierController'", "unknown controller_type 'CourierController'"),
        ("people.H02_DELIVERY.documents_order", "['PARALEGAL', 'ARCHIVE', 'DETECTIVE']", "no courier in OFFICE_02 carries"),
        ("procedures.TRAFFIC_1.min_amounts", "[1]", "no document at level 1"),
        ("procedures.HACKING_5.max_amounts", "[9, 9]", "cannot hold the 16 documents"),
        ("procedures.DIVORCE_1.element_ids", "['ANESTHESIA']", "nothing in OFFICE_01 makes"),
        ($"{Office}.max_level", "6", "one tier for each level"),
        ($"{Tier}.progressPrizes", "[0.5, 0.99, 1]", "cross two prizes"),
        ("improvementTiers.PARALEGAL_STATION_01_TIER_1.progressPrizes", "[1]", "as many prizes"),
        ("zones.DETECTIVEROOM_01.capacity", "[6, 12]", "lacks a figure for each level in its capacity"),
        ("zones.MONEY_VAULT_01.money_cost[1]", "1e6", "price of its level 2"),
        ("investigations.PATIENCE.unlockCost", "1e15", "more than the vault ever holds"),
        ("inApps.starter_pack.resource2", "'builders'", "1 of 'builders', which gives nothing"),
        ("inApps.gems_1.amount1", null, "0 of 'gems', which gives nothing"),
        ("inApps.advanced_pack.managers", "['MANAGER_OFFLINE']", "who has no effect"),
        ("spins.SPIN_EPIC.gacha", "'GACHA_EPICS'", "wins a lawyer of 'GACHA_EPICS'"),
        ("spins.SPIN_TOKENS.amount", "1", "no more tokens than firing"),
        ("spins.SPIN_EMERGENCY.free_launch", "true", "not for sale"),
        ("emergencies.SMALL_CHEESE.reward_goals", "[2, 4]", "a rising goal for each reward"),
        ("emergencies.SMALL_TROLLEYS.dispatchers_needed", "['AMBULANCE']", "may need only a helicopter"),
        ("emergencies.SMALL_WEDDING.reward_ids[2]", "'EMERGENCY_POINTS'", "tokens only beside gems"),
        ("emergencies.LARGE_BALLOON.reward_ids[0]", "'H02_EMERGENCY_CHARGE'", "more than one skill reward"),
        ("emergencies.H02_LARGE_BALLOON.repeatable", "true", "must be a one-off"),
        ("emergencies.H02_SMALL_CHEESE.room", "'TRAFFIC'", "not a procedure type of OFFICE_02"),
        ("emergencies.TUTORIAL.room", "'DIVORCE'", "must have a traffic story"),
        ("emergenciesGroups.EMERGENCIES_LARGE.emergencies[7]", "'LARGE_TICKETS'", "LARGE_CRUISE is in no group"),
        ("emergenciesGroups.EMERGENCIES_MEDIUM.min_stars", "140", "no group of emergencies covers"),
        ("emergenciesGroups.H02_EMERGENCIES_MEDIUM.is_season_group", "true", "is never reached"),
        ("globals.COUNTEROFFER_VALUE.float_value", "0.75", "less than was offered"),
        ("marketing.HACKING.baseWeight", "100", "takes too many clients"),
        ("prestigeRanks.H02_RANK_4", null, "OFFICE_02: no prestige rank"),
        ("progressTimeReductionTiers.MINUTES", null, "covers 60 seconds"),
        ("quests.Q1_PARALEGAL_DELIVERED_5.reward_resource", "['gem']", "Q1_PARALEGAL_DELIVERED_5 must pay"),
        ("quests.FIRM_EARNINGS_1.reward_amount", "[]", "FIRM_EARNINGS_1 must pay"),
        ("reputation.REPUTATION.starsRequired", "[0, 4, 4]", "is skipped"),
        ("reputation.REPUTATION.baseSalary", "[300, 340000]", "lets a raise multiply a salary"),
        ("reputationUpgrades.REP_SHORT_CUTS.cost", "3", "at reputation level 3, points can be left"),
        ("seasons.SEASON_01.required_zone", "'H02_ICU_01'", "never starts"),
        ("seasons.SEASON_02.required_days_since_last_season", "0", "wins SEASON_01 early"),
        ("seasons.SEASON_03.prize_goals", "[10, 10]", "the same even length"),
        ("seasons.SEASON_04.prize_goals[3]", "1", "one goal for each step"),
        ("seasons.SEASON_05.is_premium_prize[1]", "true", "and then a free one"),
        ("seasons.SEASON_06.prize_types[0]", "'Gems'", "unknown type"),
        ("seasons.SEASON_07.lose_dialog", "'Vod/Dialogs/Nothing'", "lacks the dialog"),
        ("seasons.SEASON_08.client_id", "'PARTNER'", "no client's template"),
        ($"{Office}.procedure_reward_amount[1]", "900", "gets worse with a level, by its fee for each second"),
        ("skills.QUICK_ANALYSIS.cooldown", "[660, 720, 780, 840, 900]", "gets worse with a level, by its cooldown"),
        ("skills.PREMIUM_MEDICINE.controllerType", "'CHARGE'", "unknown controllerType 'CHARGE'"),
        ("skills.FASTER_WORKERS.maxLevel", "20", "later half of the seasons"),
    ];

    /// <summary>
    /// The mistakes are not undone one by one, so they all stand in the tables together when the
    /// second pass is made. A new entry must therefore neither hide an earlier one nor take away
    /// what a later path leads through: a path that finds nothing gives null and ends the test with
    /// an exception. The text to look for should be peculiar to its mistake, as any finding that
    /// contains it will do.
    /// </summary>
    [Fact]
    public void TheShippedTablesKeepEveryRuleAndEachMistakeIsFound()
    {
        using var game = new SimulatedGame();
        var tables = DesignTables.Load(game.Get<ContentFolder>());
        // The clean pass has to come before the edits. A finding that the shipped tables gave by
        // themselves could otherwise pass for the discovery of a mistake.
        Assert.Empty(Findings());

        // Paths are looked up one after the other in tables that already hold the earlier
        // mistakes. An index reaches into an array: "zones.MONEY_VAULT_01.money_cost[1]" changes
        // the price of level 2 alone and leaves the other levels as they were.
        foreach (var (path, json, _) in Mistakes)
        {
            // The path leads to a value, whose parent is the property that holds it, so removing
            // the parent takes away name and value together. This works for properties only: the
            // parent of an array's element is the whole array.
            if (json is null)
                tables.SelectToken(path)!.Parent!.Remove();
            else
                tables.SelectToken(path)!.Replace(JToken.Parse(json));
        }

        var found = Findings();
        // Every mistake is tried before the assertion fails, so one run lists all those that went
        // unnoticed.
        Assert.All(
            Mistakes,
            mistake => Assert.Contains(found, finding => finding.Contains(mistake.Finding, StringComparison.Ordinal))
        );

        List<string> Findings()
        {
            // Built anew for each pass, so that nothing worked out from the clean tables is
            // carried over to the spoilt ones.
            var design = new Design(game, tables);
            return [.. Rules.SelectMany(rule => rule.Check(design))];
        }
    }
}
