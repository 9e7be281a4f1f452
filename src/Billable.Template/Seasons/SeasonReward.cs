/*
 * Wraps a reward's data and decides whether a place in a ranking wins it. The first criterion
 * above 0 decides alone, in the order rating band, position, percentage; a reward with none of
 * them is won by nobody. A percentage counts from the top place at 0 to the last at 100: of 5
 * players, place 1 is at 1 / 4 * 100 = 25.
 */
using Billable.Framework.Core.Views;
using Billable.Templates.Collections;

namespace Billable.Templates.Seasons;

/// <summary>One reward of a season. Its prizes are read by index; one out of range gives nothing.</summary>
public sealed class SeasonReward(SeasonRewardStaticModel template) : IModel
{
    public SeasonRewardStaticModel Template => template;

    public string Id
    {
        get => template.Id;
        set => template.Id = value;
    }

    public string GetResourceName(int index) => template.Resources.At(index, "none");

    public int GetResourceAmount(int index) => template.Amounts.At(index, 0);

    public string GetItemName(int index) => template.Items.At(index, "");

    public int GetItemAmount(int index) => template.ItemAmounts.At(index, 0);

    /// <param name="place">From 0, the top.</param>
    public bool IsWonBy(int score, int place, int players) =>
        template switch
        {
            { MinElo: > 0 } or { MaxElo: > 0 } => template.MinElo <= score && score < template.MaxElo,
            { Position: > 0 } => place < template.Position,
            { Percentage: > 0 } => players > 1 && (float)place / (players - 1) * 100 <= template.Percentage,
            _ => false,
        };
}
