using System.Globalization;
using System.Numerics;

namespace Billable.Firm.Dialogs.Scripts;

/// <summary>The pieces of a line in braces, the command's word first. A missing or unreadable one is a format error.</summary>
public sealed class CommandLine(string line)
{
    private readonly string[] _pieces = line.Replace("{", "").Replace("}", "").Split(' ');

    public IEnumerable<string> Arguments => _pieces.Skip(1);

    public string? Optional(int index) => _pieces.ElementAtOrDefault(index);

    public string Text(int index) => Optional(index) ?? throw new FormatException($"Argument {index} is missing.");

    public string Word(int index) => Text(index).ToUpperInvariant();

    public double Number(int index) => ReadNumber(Text(index));

    /// <summary>Written "(x-y-z)", so that no part can be negative. Zero when left out.</summary>
    public Vector3 Offset(int index) =>
        Optional(index)?.Replace("(", "").Replace(")", "").Split('-') switch
        {
            null => Vector3.Zero,
            [var x, var y, var z, ..] => new((float)ReadNumber(x), (float)ReadNumber(y), (float)ReadNumber(z)),
            _ => throw new FormatException("An offset needs three numbers."),
        };

    public static bool TryParseNumber(string text, out double value) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value) && double.IsFinite(value);

    private static double ReadNumber(string text) =>
        TryParseNumber(text, out var value) ? value : throw new FormatException($"'{text}' is not a number.");
}
