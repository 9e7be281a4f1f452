namespace Billable.Engine.Ui;

/// <summary>
/// Supplies sprites that are made while the game runs, such as a model drawn into a picture. Bind it in the root container.
/// </summary>
public interface ISpriteSource
{
    bool Has(string name);

    /// <summary>
    /// The sprite at about this many pixels a side, or none when nothing can draw it. Asked once for each size.
    /// </summary>
    SpritePixels? Draw(string name, int size);
}

/// <summary>Premultiplied RGBA bytes, top row first.</summary>
public sealed record SpritePixels(int Width, int Height, byte[] Bytes);
