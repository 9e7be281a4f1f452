using System.Globalization;
using Billable.Engine.Content;

namespace Billable.Engine.Models;

/// <summary>The colour names in force. A model sees those of whatever uses it, which is how it takes colour parameters.</summary>
public sealed class ColourScope
{
    private readonly Dictionary<string, Paint> _paints = [];
    private readonly ColourScope? _outer;

    private ColourScope(ColourScope? outer) => _outer = outer;

    public static ColourScope Empty { get; } = new(null);

    /// <summary>A scope with more names. Each may be defined by those before it.</summary>
    /// <param name="choice">Which of several alternatives ("red|blue") to take.</param>
    public ColourScope With(IEnumerable<KeyValuePair<string, Reference>> colours, int choice = 0)
    {
        var scope = new ColourScope(this);
        foreach (var (name, colour) in colours)
            scope._paints[name] = scope.Resolve(colour, choice);
        return scope;
    }

    /// <summary>
    /// Reads a name, hex digits or a palette slot ("@2"), with an optional shade ("oak*0.8") and a "!" for one that glows;
    /// or one of several.
    /// </summary>
    public Paint Resolve(Reference colour, int choice = 0)
    {
        var alternatives = colour.Name.Split('|');
        var paints = Array.ConvertAll(
            alternatives,
            text => ReadShaded(text) ?? throw (colour with { Name = text }).Unknown("colour")
        );
        return paints[choice % paints.Length];
    }

    private Paint? ReadShaded(string text) =>
        text.Split('*') switch
        {
            _ when text.EndsWith('!') => ReadShaded(text[..^1]) is { } lit ? lit with { Glows = true } : null,
            [var name] => Read(name),
            [var name, var shade] when float.TryParse(shade, CultureInfo.InvariantCulture, out var factor) => Read(name)
                ?.Shaded(factor),
            _ => null,
        };

    private Paint? Read(string name)
    {
        for (var scope = this; scope is not null; scope = scope._outer)
        {
            if (scope._paints.TryGetValue(name, out var paint))
                return paint;
        }

        if (name is ['@', >= '1' and <= '7' and var digit])
            return new Paint(Rgba.White, (byte)(digit - '0'));
        return Rgba.TryParse(name, out var colour) ? new Paint(colour) : null;
    }
}
