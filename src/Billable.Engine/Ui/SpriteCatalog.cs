using Billable.Engine.Content;

namespace Billable.Engine.Ui;

/// <summary>
/// Knows which sprites exist and where each comes from. A drawing is named after its file, in whichever sub-folder.
/// </summary>
public sealed class SpriteCatalog(ContentFolder content, IEnumerable<ISpriteSource> sources)
{
    public bool Has(string name) => FindSource(name) is not null || FindDrawing(name) is not null;

    public ISpriteSource? FindSource(string name) => sources.LastOrDefault(source => source.Has(name));

    /// <summary>The content path of the SVG file of that name.</summary>
    public string? FindDrawing(string name) =>
        content.Shared(static folder => new Drawings(folder)).Paths.GetValueOrDefault(name);

    private sealed class Drawings
    {
        public Drawings(ContentFolder content)
        {
            foreach (var path in content.List("icons", "*.svg"))
            {
                var name = Path.GetFileNameWithoutExtension(path);
                if (!Paths.TryAdd(name, path))
                    throw new ContentOrigin(path, 0).Error($"the sprite '{name}' is also drawn in {Paths[name]}");
            }
        }

        public Dictionary<string, string> Paths { get; } = new(StringComparer.OrdinalIgnoreCase);
    }
}
