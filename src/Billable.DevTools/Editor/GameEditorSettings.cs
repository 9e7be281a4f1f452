using Billable.Engine.Input;

namespace Billable.DevTools.Editor;

/// <summary>One set of the overlay's sizes, in pixels of a plain monitor.</summary>
public sealed record PlatformGameEditorSettings
{
    public int MenuBarHeight { get; init; } = 40;

    /// <summary>The margin around the bar and the panel.</summary>
    public int MenuBarPadding { get; init; } = 5;

    public int MenuBarButtonWidth { get; init; } = 100;

    public int MenuWidth { get; init; } = 250;

    /// <summary>A button's width, for menus that want one.</summary>
    public int MenuButtonW { get; init; } = 100;

    public int FontSize { get; init; } = 15;

    /// <summary>The room on each side of a toggle's text.</summary>
    public int ToggleSize { get; init; } = 10;
}

/// <summary>The overlay's sizes in pixels of this screen, from a compact set or from one that is large enough for fingers.</summary>
public sealed class GameEditorSettings(Screen screen)
{
    private bool _isMobile;

    public PlatformGameEditorSettings DesktopUI { get; init; } = new();

    public PlatformGameEditorSettings MobileUI { get; init; } =
        new()
        {
            MenuBarHeight = 48,
            MenuBarButtonWidth = 104,
            MenuWidth = 440,
            FontSize = 17,
            ToggleSize = 16,
        };

    public PlatformGameEditorSettings CurrentPlatformSettings => _isMobile ? MobileUI : DesktopUI;

    public float MenuBarHeight => Scaled(CurrentPlatformSettings.MenuBarHeight);

    public float MenuBarPadding => Scaled(CurrentPlatformSettings.MenuBarPadding);

    public float MenuBarButtonWidth => Scaled(CurrentPlatformSettings.MenuBarButtonWidth);

    public float MenuWidth => Scaled(CurrentPlatformSettings.MenuWidth);

    public float MenuButtonW => Scaled(CurrentPlatformSettings.MenuButtonW);

    public float FontSize => Scaled(CurrentPlatformSettings.FontSize);

    public float ToggleSize => Scaled(CurrentPlatformSettings.ToggleSize);

    /// <summary>From the top of the screen to the panel.</summary>
    public float MenuY => MenuBarHeight + MenuBarPadding;

    public float MenuHeight => screen.Height - MenuY - MenuBarPadding;

    public void EnableDesktopUI() => _isMobile = false;

    public void EnableMobileUI() => _isMobile = true;

    private float Scaled(int size) => size * screen.Density;
}
