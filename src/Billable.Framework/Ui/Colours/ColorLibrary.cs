using Billable.Engine;
using Billable.Engine.Content;

namespace Billable.Framework.Ui.Colours;

/// <summary>The game's colours by key.</summary>
public interface IColorLibrary
{
    /// <summary>The default colour for a key that is not known. Keys are case-sensitive.</summary>
    Rgba GetAssociatedColor(string key);
}

/// <summary>A table of named colours. Of two entries with one key, the first counts.</summary>
public sealed class ColorLibrary : IColorLibrary
{
    private readonly Dictionary<string, Rgba> _colors = [];

    public ColorLibrary(IEnumerable<KeyValuePair<string, Rgba>> colors)
    {
        foreach (var (key, color) in colors)
            _colors.TryAdd(key, color);
    }

    public Rgba DefaultColor { get; init; } = Rgba.White;

    /// <summary>The colours of every file under <c>colours/</c>.</summary>
    public static ColorLibrary Of(ContentFolder content) =>
        content.Shared(static folder => new ColorLibrary(
            folder.List("colours").SelectMany(folder.Load<OrderedDictionary<string, Rgba>>)
        ));

    public bool Has(string key) => _colors.ContainsKey(key);

    public Rgba GetAssociatedColor(string key) => _colors.GetValueOrDefault(key, DefaultColor);
}
