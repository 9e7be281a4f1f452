namespace Billable.Engine.Graphics;

/// <summary>What a <see cref="Camera"/> draws into in place of the screen. It keeps the last frame that was drawn.</summary>
public sealed class OffscreenPicture(int width, int height)
{
    public int Width => width;

    public int Height => height;

    /// <summary>Premultiplied RGBA, top row first. Clear while nothing draws the stage.</summary>
    public byte[] Bytes { get; } = new byte[width * height * 4];

    /// <summary>Counts the frames drawn into it.</summary>
    public int Revision { get; private set; }

    public void MarkDrawn() => Revision++;
}
