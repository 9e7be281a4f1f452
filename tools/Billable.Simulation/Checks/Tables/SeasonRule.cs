/*
 * Tests whether each season can be started, played and rewarded. For each one, Check joins the
 * findings of StartProblems, which also looks at the season before, CastProblems, for clients,
 * looks and the closing dialog, and TrackProblems, which pairs up the prizes and hands each to
 * PrizeProblem. After that it tests the ids of cases, and whether the later seasons together give
 * enough skill levels. The order of the seasons in the table matters, both for finding the
 * previous one and for telling late from early.
 */
using Billable.Engine.Injection;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Menus.Seasons;
using static Billable.Firm.LiveOps.Seasons.ZodSeasonConstants;

namespace Billable.Simulation.Checks.Tables;

/// <summary>Every season can start, be won and be shown, and between them they give every level of every skill.</summary>
public sealed class SeasonRule : TableRule
{
    private const string Table = "seasons";
    /// <summary>
    /// Taken from the offer's own content, so that the range allowed here follows the number of
    /// looks there.
    /// </summary>
    private const int Looks = SeasonOfferContent.Looks;

    public override IEnumerable<string> Check(Design design)
    {
        // Test seasons are dropped before anything is counted, so they are neither a previous
        // season nor part of the later half.
        var seasons = design.Model.Seasons.Values.Where(season => !season.ServerTestSeason).ToList();
        var dialogs = design.Game.Get<Injector>().Create<DialogFileLoaderSubController>().Paths.ToHashSet();
        foreach (var (index, season) in seasons.Index())
        {
            // For the first season the index is -1, for which ElementAtOrDefault gives null, so
            // there is no previous season to compare with.
            var problems = StartProblems(design, season, seasons.ElementAtOrDefault(index - 1))
                .Concat(CastProblems(design, season, dialogs))
                .Concat(TrackProblems(design, season, dialogs));
            // TrackProblems may give the same message for several steps, and one for each season
            // is enough.
            foreach (var problem in problems.Distinct())
                yield return design.Finding(Table, season.Id, problem);
        }

        // The number is the second piece between underscores: CASE_12_A would give 12. An id
        // without an underscore has no such piece, and parsing null fails, so it is reported as
        // well.
        foreach (var id in design.Model.Cases.Keys.Where(id => !int.TryParse(id.Split('_').ElementAtOrDefault(1), out _)))
            yield return design.Finding("cases", id, "must have its client's number after the first '_'");

        // A player may have lost the early seasons.
        var lateLevels = seasons
            .Skip(seasons.Count / 2)
            .SelectMany(season => season.PrizeTypes.Zip(season.PrizeIds))
            .Where(prize => prize.First == PRIZE_TYPE_SKILL)
            .ToLookup(prize => prize.Second);
        // Each skill prize counts as one level, whatever its amount. A skill that no late season
        // gives has an empty group in the lookup and so counts 0. With 7 seasons the first 3 are
        // skipped and the last 4 count.
        foreach (var (id, skill) in design.Model.Skills.Where(skill => lateLevels[skill.Key].Count() < skill.Value.MaxLevel))
            yield return design.Finding(
                "skills",
                id,
                $"has {skill.MaxLevel} levels, which the later half of the seasons do not give"
            );
    }

    private static IEnumerable<string> StartProblems(Design design, SeasonStaticModel season, SeasonStaticModel? previous)
    {
        // Buildings are numbered from 1 here, in the order of design.Sites, hence the subtraction.
        if (design.Sites.ElementAtOrDefault(season.VendrelRelatedLevel - 1) is not { } site)
            yield return "belongs to no building";
        else if (season.RequiredZone != "" && !design.ZonesOf(site).Any(Suffices))
            yield return $"never starts: {site.Id} has no {season.RequiredZone} of level {season.RequiredZoneLevel}";

        if (season.DurationInDays < 1)
            yield return "must last at least a day";
        // The wait must be negative by at least the previous season's length. After a season of 30
        // days, -30 passes and -29 is reported.
        if (previous is not null && season.RequiredDaysSinceLastSeason > -previous.DurationInDays)
            yield return $"makes whoever wins {previous.Id} early wait for it";

        bool Suffices(ZodZoneStaticModel zone) => zone.Id == season.RequiredZone && zone.MaxLevel >= season.RequiredZoneLevel;
    }

    private static IEnumerable<string> CastProblems(Design design, SeasonStaticModel season, HashSet<string> dialogs)
    {
        if (season.EventClientChance <= 0 || season.PointsPerProcedure <= 0)
            yield return "earns no points from clients";
        // The pattern also fails on null, so a client id without a person gets the same message as
        // a person of another kind.
        if (design.Model.GetPeople(season.ClientId) is not { ControllerType: "ClientController" })
            yield return $"has '{season.ClientId}' for its clients, which is no client's template";
        if (new[] { season.VisualIndex, season.ManagerVisualIndex, season.PackVisualIndex }.Any(look => look is < 1 or > Looks))
            yield return $"has a look that is not between 1 and {Looks}";
        if (!dialogs.Contains(season.LoseDialog))
            yield return $"lacks the dialog '{season.LoseDialog}'";
    }

    private static IEnumerable<string> TrackProblems(Design design, SeasonStaticModel season, HashSet<string> dialogs)
    {
        var length = season.PrizeTypes.Length;
        int[] lengths =
        [
            season.PrizeGoals.Length,
            season.PrizeIds.Length,
            season.PrizeAmounts.Length,
            season.IsPremiumPrize.Length,
        ];
        // Stops here on any mismatch, because the steps below rely on lists that line up and
        // divide into whole pairs.
        if (length == 0 || int.IsOddInteger(length) || lengths.Any(other => other != length))
        {
            yield return "must have five prize lists of the same even length";
            yield break;
        }

        // Starting from 0 makes the first step's goal be above 0 too.
        var lastGoal = 0.0;
        // Two prizes in a row form one step, so a track of 10 prizes has 5 steps.
        foreach (var step in new SeasonModel(season).Prizes.Chunk(2))
        {
            if (step is not [{ IsPremium: true }, { IsPremium: false }])
                yield return "must have a premium prize and then a free one in each step";
            if (step[0].Goal != step[1].Goal || step[0].Goal <= lastGoal)
                yield return "must have one goal for each step, above the one before";
            lastGoal = step[0].Goal;
            // PrizeProblem gives null for a prize in order, and OfType drops those nulls.
            foreach (var problem in step.Select(prize => PrizeProblem(design, prize, dialogs)).OfType<string>())
                yield return problem;
        }
    }

    /// <summary>
    /// Gives the first problem of a prize, or null if there is none. The two arms for clues depend
    /// on their order: the first catches a clue without a row, so the second only has to look for
    /// the dialog, whose path is the clue's own id.
    /// </summary>
    private static string? PrizeProblem(Design design, SeasonPrizeModel prize, HashSet<string> dialogs) =>
        prize.Type switch
        {
            PRIZE_TYPE_MONEY or PRIZE_TYPE_GEMS or PRIZE_TYPE_TOKENS => prize.Amount > 0 ? null : $"gives no {prize.Type}",
            PRIZE_TYPE_SKILL or PRIZE_TYPE_SKILL_CHARGES => design.Has("skills", prize.PrizeId)
                ? null
                : $"gives '{prize.PrizeId}', which is no skill",
            PRIZE_TYPE_CLUE when !design.Has("clues", prize.PrizeId) => $"gives '{prize.PrizeId}', which is no clue",
            PRIZE_TYPE_CLUE => dialogs.Contains(prize.PrizeId) ? null : $"lacks the dialog '{prize.PrizeId}'",
            _ => $"has a prize of the unknown type '{prize.Type}'",
        };
}
