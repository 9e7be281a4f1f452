using Billable.Engine.Timing;

namespace Billable.Framework.Core.Utilities;

/// <summary>Random picks. From an empty collection the pick is the type's default.</summary>
public static class RandomUtils
{
    public static T? GetRandom<T>(this IReadOnlyList<T> list, Dice dice) => list.Count == 0 ? default : dice.Pick(list);

    public static TKey? GetRandomKey<TKey, TValue>(this IReadOnlyCollection<KeyValuePair<TKey, TValue>> map, Dice dice) =>
        map.ElementAtOrDefault(dice.Range(0, map.Count)).Key;

    public static TValue? GetRandomValue<TKey, TValue>(this IReadOnlyCollection<KeyValuePair<TKey, TValue>> map, Dice dice) =>
        map.ElementAtOrDefault(dice.Range(0, map.Count)).Value;

    /// <summary>The elements in a random order, drawn afresh by each enumeration.</summary>
    public static IEnumerable<T> Shuffle<T>(this IEnumerable<T> source, Dice dice)
    {
        var elements = source.ToArray();
        dice.Shuffle(elements);
        foreach (var element in elements)
            yield return element;
    }

    /// <summary>
    /// An index, as likely as its share of the weights. When all are 0 it is the last, so -1 for an empty list.
    /// </summary>
    public static int GetRandomIndexUsingWeightArray(this Dice dice, IReadOnlyList<int> weights)
    {
        var left = dice.Range(1, weights.Sum() + 1);
        for (var i = 0; i < weights.Count; i++)
        {
            left -= weights[i];
            if (left <= 0)
                return i;
        }

        return weights.Count - 1;
    }

    /// <summary>One of the items, drawn by weight; null when none has any.</summary>
    public static T? PickByWeight<T>(this Dice dice, IReadOnlyList<T> items, Func<T, int> weightOf)
        where T : class
    {
        var weights = items.Select(weightOf).ToList();
        return weights.Sum() > 0 ? items[dice.GetRandomIndexUsingWeightArray(weights)] : null;
    }
}
