namespace Billable.Engine.Desktop.Windowing;

/// <summary>Chooses the size that the window opens with.</summary>
public static class FirstWindow
{
    /// <summary>In desktop points.</summary>
    public static readonly (int Width, int Height) UsualSize = (1280, 800);

    // Kept above and below, since the window opens centred and its title bar comes on top of its size.
    private const float TitleBar = 36;

    /// <summary>The usual size at a display's scale, shrunk in proportion where the display's usable area is too small.</summary>
    public static (int Width, int Height) SizeWithin(int usableWidth, int usableHeight, float displayScale)
    {
        var wanted = Math.Max(displayScale, 1);
        var fitting = Math.Min((float)usableWidth / UsualSize.Width, (usableHeight - (2 * TitleBar * wanted)) / UsualSize.Height);
        var scale = Math.Min(wanted, fitting);
        return ((int)(UsualSize.Width * scale), (int)(UsualSize.Height * scale));
    }
}
