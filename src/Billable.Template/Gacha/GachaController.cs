/*
 * Holds a gacha definition in memory and draws from it without a server. SetDefinition merges a
 * JSON document in. Launch picks a chest by weight, lets each of its prize lines draw from a
 * category, shifts amounts towards a forced total if the chest has one, and returns the results as
 * JSON. The duplicate check spans the whole launch, so what earlier lines drew affects what later
 * ones try to avoid.
 */
using Billable.Engine.Timing;
using Billable.Framework.Core.Utilities;
using Billable.Templates.Collections;
using Newtonsoft.Json;

namespace Billable.Templates.Gacha;

/// <summary>Draws a chest by weight, and then its prizes. A launch leaves the definition as it was.</summary>
public sealed class GachaController(Dice dice)
{
    private const int AttemptsAtANewPrize = 15;
    private const int RollSides = 10_000;

    private readonly GachaDefinition _definition = new();

    /// <summary>Replaces the categories and gachas that the document names, and keeps the others.</summary>
    public void SetDefinition(string json)
    {
        // A document that is just null counts as an empty one and changes nothing.
        var document = JsonConvert.DeserializeObject<GachaDefinition>(json) ?? new();
        foreach (var (name, prizes) in document.Categories)
            _definition.Categories[name] = prizes;
        foreach (var (name, chests) in document.Gachas)
            _definition.Gachas[name] = chests;
    }

    /// <summary>
    /// An unknown name throws here, which is why Launch checks for it first.
    /// </summary>
    public Chest? GetRandomChest(string gachaName) => dice.PickByWeight(_definition.Gachas[gachaName], chest => chest.Weight);

    /// <summary>
    /// Compares payloads as they are stored, so "a" does not remove "%a,b". The loss lasts until
    /// SetDefinition replaces the category.
    /// </summary>
    public void RemoveJsonFromCategoriesPrizes(string json)
    {
        foreach (var category in _definition.Categories.Values)
            category.RemoveJsonFromPrizes(json);
    }

    /// <summary>The prizes as a JSON array, or null for an unknown gacha. A line whose category is missing or empty gives none.</summary>
    public string? Launch(string gachaName)
    {
        if (!_definition.Gachas.ContainsKey(gachaName))
            return null;

        // If no chest can be picked, an empty one stands in and the result is an empty array.
        var chest = GetRandomChest(gachaName) ?? new Chest();
        var results = new List<PrizeResult>();
        var columns = chest.Prizes.ConvertAll(line => DrawLine(line, results));
        // Line numbers count from 1, so 2 takes columns[1]. A null becomes index -1, for which the
        // empty list is the fallback.
        if (chest.ForceTotal > 0)
            PullTowards(chest.ForceTotal, [.. chest.ForceQtyColumns.SelectMany(number => columns.At((number ?? 0) - 1, []))]);
        return JsonConvert.SerializeObject(results);
    }

    /// <summary>
    /// Moves amounts within their own ranges, in list order, until the sum fits. With a total of 10
    /// and amounts 3 and 4, both at most 5, 3 are missing: the first rises to 5 and leaves 1, and
    /// the second takes that and becomes 5. What the ranges cannot absorb stays missing.
    /// </summary>
    private static void PullTowards(int total, List<PrizeResult> prizes)
    {
        var missing = total - prizes.Sum(prize => prize.Value);
        foreach (var prize in prizes.TakeWhile(_ => missing != 0))
        {
            var wanted = prize.Value + missing;
            prize.Value = missing > 0 ? Math.Min(wanted, prize.Max) : Math.Max(wanted, prize.Min);
            missing = wanted - prize.Value;
        }
    }

    /// <summary>Adds the line's prizes to the results, and returns those that were no duplicates, the latest first.</summary>
    private List<PrizeResult> DrawLine(PrizeChest line, List<PrizeResult> results)
    {
        var column = new List<PrizeResult>();
        var category = _definition.Categories.GetValueOrDefault(line.Category, []);
        var most = category.Count > 0 ? line.Qty : 0;
        // Every prize needs its own roll: a probability of 0.25 passes for rolls below 2500. The
        // first failed roll ends the line rather than skipping one prize.
        for (var drawn = 0; drawn < most && line.Probability * RollSides > dice.Range(0, RollSides); drawn++)
        {
            var prize = Draw(line, category);
            // Makes at most 15 draws in all. A prize that is still a duplicate is given anyway,
            // but stays out of the column, so the forced total cannot change it.
            for (var attempt = 1; attempt < AttemptsAtANewPrize && IsDuplicate(prize); attempt++)
                prize = Draw(line, category);
            // This check must come before the prize joins the results, or it would match itself.
            if (!IsDuplicate(prize))
                column.Insert(0, prize);
            results.Add(prize);
        }

        return column;

        bool IsDuplicate(PrizeResult prize) => results.Exists(other => other.Type == prize.Type && other.Json == prize.Json);
    }

    private PrizeResult Draw(PrizeChest line, Category category)
    {
        var prize = category.GetRandomPrize(dice);
        return new PrizeResult
        {
            Type = prize.Type,
            Json = prize.Json is ['%', .. var alternatives] ? dice.Pick(alternatives.Split(',')) : prize.Json,
            Highlight = line.Highlight,
            Value = line.GetFinalQuantity(dice),
            Min = line.GetMin(),
            Max = line.GetMax(),
        };
    }
}
