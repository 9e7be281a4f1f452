using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit.Backgrounds;
using Billable.Framework.Ui.Buttons;

namespace Billable.Firm.Ui.Kit;

/// <summary>The parts of a sheet or popup, for the few menus that adjust them.</summary>
/// <param name="Backdrop">Lies over the world. Clear its <c>RaycastTarget</c> to leave the world tappable.</param>
public sealed record Frame(Panel Backdrop, Panel Window, ButtonBase? CloseButton)
{
    /// <summary>Puts a picture at the top of a sheet while it is docked, in the height that the rest leaves.</summary>
    public Frame WithPoster(Component poster)
    {
        Window.Node.Children.First(child => child.Name == "Body").Require<StackLayout>().WithPoster(poster);
        return this;
    }

    /// <summary>Lets a faint pattern drift over the dimmed world. The menu initialises it.</summary>
    public BackgroundParallax AddPattern(Sprite tile)
    {
        var pattern = new BackgroundParallax
        {
            Sprite = tile,
            Color = Theme.White.WithAlpha(0.06f),
            BaseTile = new Vector2(3, 6),
            OffsetSpeed = new Vector2(0.06f),
            UseFrameUpdate = true,
        };
        Backdrop.With(Pieces.Layer().As(pattern));
        return pattern;
    }

    /// <summary>Doubles a popup's width in a wide window, for a long list. Lay the list out with <c>Cards</c> or <c>Fitting</c>.</summary>
    public Frame Widened(float wideWidth = Widths.WideCard)
    {
        var size = Window.Node.Element();
        var narrowWidth = size.PreferredWidth;
        size.MinWidth = narrowWidth;
        Window.Adaptive(isWide => size.PreferredWidth = isWide ? wideWidth : narrowWidth);
        return this;
    }
}
