using Billable.Engine;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Alerts;
using Billable.Framework.Ui.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Hud;

/// <summary>The look that the HUD's buttons share.</summary>
public static class HudPieces
{
    public const float TileWidth = 171;

    /// <summary>What a button pulses towards when something waits behind it.</summary>
    public static readonly Rgba Calling = Theme.Gold;

    public static readonly PanelShape Raised = new(30)
    {
        Lip = 10,
        LipShade = 0.22f,
        Shadow = 10,
    };

    /// <summary>A paper tile with an icon over a word.</summary>
    public static T Tile<T>(T button, string name, Image icon, Label word)
        where T : ButtonBase
    {
        word.Tinted(Theme.Ink).FontSize = 30;
        var content = Column(icon.Sized(IconSize.Normal + Space.Tight).AlignSelf(Align.Center), word).Gap(Space.None);
        var plate = content
            .Padded(new Insets(3, Space.Tight, 3, Space.Tight + 6))
            .As(new Panel { Color = Theme.Paper, Shape = Raised });
        return Tappable(button, name, plate.Width(TileWidth));
    }

    /// <summary>A small round button for the edge of the screen.</summary>
    public static T Disc<T>(T button, string name, Image icon)
        where T : ButtonBase =>
        Tappable(
            button,
            name,
            Plate(Theme.Paper, Raised with { Radius = Shapes.Round.Radius, Lip = 6 })
                .Sized(IconSize.Normal + Space.Normal)
                .With(icon.Filling(Space.Tight + 6))
        );

    /// <summary>Whatever appears takes the last place in its column, and pushes no button from under the pointer.</summary>
    public static void ComeLast(this Node tile) => tile.SiblingIndex = int.MaxValue;

    /// <summary>Gives a tile a count and a pulse.</summary>
    public static T Alerted<T, TRule>(this T tile, TRule calculator)
        where T : ButtonBase
        where TRule : Component, IAlertsCalculator
    {
        var badge = Badge(Tag()).Pinned(Anchor.TopRight, Space.Tight / 2, Space.Tight).Hidden();
        tile.With(badge)
            .As(calculator)
            .As(
                new ButtonColorAlert
                {
                    Badge = badge.Node,
                    Background = (Image)tile.Background!,
                    AlertColor = Calling,
                }
            );
        return tile;
    }
}
