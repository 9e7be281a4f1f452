using Billable.Engine.Ui;

namespace Billable.Framework.Ui.Assets;

/// <summary>The sprite atlases that the <see cref="AssetManager"/> starts with.</summary>
public sealed class CustomAtlasSettings
{
    /// <summary>Built into the game, and asked in this order.</summary>
    public IReadOnlyList<SpriteAtlas> BuildAtlases { get; init; } = [];

    /// <summary>Atlases in bundles. Naming one keeps its bundle open from the start.</summary>
    public IReadOnlyList<string> BundleAtlasesNames { get; init; } = [];
}
