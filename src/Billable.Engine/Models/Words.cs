/*
 * Splits a line at spaces and hands out its words through one cursor, which moves only when a word
 * is taken. The readers that throw report the whole line with its origin.
 */
using System.Globalization;
using System.Numerics;
using Billable.Engine.Content;

namespace Billable.Engine.Models;

/// <summary>Reads a one-line description, such as "box 1 2 1 oak at 0 0 3", from left to right.</summary>
public sealed class Words(Reference line)
{
    private readonly string[] _words = line.Name.Split(' ', StringSplitOptions.RemoveEmptyEntries);
    private int _next;

    public bool AtEnd => _next == _words.Length;

    public ContentException Error(string problem) => line.Origin.Error($"{problem} in '{line.Name}'");

    public Reference Word() => AtEnd ? throw Error("a word is missing") : new Reference(_words[_next++], line.Origin);

    public float Number() => TryNumber() ?? throw Error("a number is missing");

    /// <summary>
    /// Takes whole numbers from 1 to 1000, so "3.0" passes and "2.5" or "0" fails.
    /// </summary>
    public int Count() =>
        Number() is >= 1 and <= 1000 and var count && count == (int)count ? (int)count : throw Error("expected a count");

    public Vector2 Pair() => new(Number(), Number());

    public Vector3 Triple() => new(Number(), Number(), Number());

    /// <summary>
    /// Leaves a word that is no number in place, which lets a caller test for an optional number
    /// and then read the word as an option.
    /// </summary>
    public float? TryNumber()
    {
        if (AtEnd || !float.TryParse(_words[_next], NumberStyles.Float, CultureInfo.InvariantCulture, out var number))
            return null;
        _next++;
        return number;
    }
}
