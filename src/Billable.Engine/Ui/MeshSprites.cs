using Billable.Engine.Graphics;

namespace Billable.Engine.Ui;

/// <summary>Lets an <see cref="ISpriteSource"/> have a mesh drawn by whichever renderer is showing the stage.</summary>
public sealed class MeshSprites
{
    /// <summary>Set by the renderer for as long as it lives.</summary>
    public Func<MeshPicture, int, SpritePixels>? Renderer { get; set; }

    /// <summary>A square picture, or none while nothing draws the stage.</summary>
    public SpritePixels? Draw(MeshPicture picture, int size) => Renderer?.Invoke(picture, size);
}
