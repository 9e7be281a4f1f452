using System.CommandLine.Parsing;
using System.Globalization;

namespace Workbench.Shots;

/// <summary>One of several equal parts of a job, counted from 1.</summary>
public readonly record struct Share(int Number, int Count)
{
    public static Share Whole => new(1, 1);

    /// <summary>Reads "2/4".</summary>
    public static Share Parse(ArgumentResult given)
    {
        if (
            given.Tokens[0].Value.Split('/') is [var first, var second]
            && int.TryParse(first, CultureInfo.InvariantCulture, out var number)
            && int.TryParse(second, CultureInfo.InvariantCulture, out var count)
            && number >= 1
            && number <= count
        )
            return new Share(number, count);
        given.AddError("--share takes a part and the number of parts, such as 2/4.");
        return Whole;
    }

    /// <summary>Deals the items out in turn, so that slow neighbours go to different shares.</summary>
    public IEnumerable<T> Take<T>(IReadOnlyList<T> items)
    {
        for (var i = Number - 1; i < items.Count; i += Count)
            yield return items[i];
    }

    public override string ToString() => $"{Number}/{Count}";
}
