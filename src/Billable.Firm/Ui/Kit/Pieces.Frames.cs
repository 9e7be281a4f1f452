using System.Numerics;
using Billable.Engine;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;

namespace Billable.Firm.Ui.Kit;

// What a whole menu stands in. A frame adds itself to the menu's node and sets the menu's animation and close button.
public static partial class Pieces
{
    private const float SheetMaxHeight = 1200;
    private const float TrimHeight = 8;

    // The menu area reaches past the screen's edges; this also leaves room for the top bar.
    private static readonly Insets FrameMargin = new(0, 252, 0, 60);

    /// <summary>The top of a sheet or popup. Recolour the result for an event or an offer.</summary>
    public static Panel Header(Image? icon, Label title, Label? subtitle = null, Component? trailing = null)
    {
        var row = Row(icon is null ? null : Medal(icon), Lines(title, subtitle).Flex(), trailing);
        var shape = new PanelShape(Shapes.Window.Radius) { SquareBottom = true, Sheen = 0.12f };
        var padding = new Insets(Space.Wide, Space.Normal, Space.Wide, Space.Normal + TrimHeight);
        var header = Surface("Header", Theme.Navy, shape, row.Padded(padding));
        header.Node.Element().MinHeight = IconSize.Large + Space.Normal;
        var trim = Plate(Theme.Gold, default)
            .Named("Trim")
            .Pinned(Anchor.Bottom)
            .Rect.Pin(Anchor.Bottom, new Vector2(0, TrimHeight));
        trim.AnchorMin = Anchor.BottomLeft;
        trim.AnchorMax = Anchor.BottomRight;
        return header.With(trim);
    }

    /// <summary>Slides up from the bottom and leaves the room above it in view.</summary>
    public static Frame Sheet(ZodMenu menu, Panel? header, params ReadOnlySpan<Component?> children)
    {
        var backdrop = Backdrop(Rgba.Clear);
        var body = Column(children).Padded(new Insets(Space.Wide, Space.Normal, Space.Wide, Space.Wide));
        var window = Window(Shapes.Window with { SquareBottom = true }, header, body).Width(Widths.Column).Pinned(Anchor.Bottom);
        window.Node.Element().MaxHeight = SheetMaxHeight;
        menu.With(backdrop, window);
        menu.MenuAnimation = menu.Node.Add(
            new SlideBottomMenuAnimation { Background = backdrop.Grouped(), Content = window.Grouped() }
        );
        return new Frame(backdrop, window, AddCloseButton(menu, header));
    }

    /// <summary>
    /// A card over the dimmed world, as tall as its content needs and the screen allows. Without a header it has no close
    /// button.
    /// </summary>
    public static Frame Popup(ZodMenu menu, Panel? header, params ReadOnlySpan<Component?> children)
    {
        var frame = BarePopup(menu, header, children);
        menu.MenuAnimation = menu.Node.Add(
            new ShowUpMenuAnimation { Background = frame.Backdrop.Grouped(), Content = frame.Window.Grouped() }
        );
        return frame with { CloseButton = AddCloseButton(menu, header) };
    }

    /// <summary>A popup of the full width and height, for shops and long lists.</summary>
    public static Frame FullPopup(ZodMenu menu, Panel? header, params ReadOnlySpan<Component?> children)
    {
        var frame = Popup(menu, header, children);
        frame.Window.Width(Widths.Column - Space.Normal).Flex();
        frame.Window.Node.Parent!.Add(new TopBarClearance(menu, FrameMargin));
        return frame;
    }

    /// <summary>Pieces straight on the dimmed world, with no card: a celebration, a reveal, a wait.</summary>
    public static Frame Overlay(ZodMenu menu, params ReadOnlySpan<Component?> children)
    {
        var frame = Popup(menu, null, children);
        frame.Window.Color = Rgba.Clear;
        return frame;
    }

    /// <summary>A popup's look alone, for a menu that animates itself and cannot be closed.</summary>
    public static Frame BarePopup(Menu menu, Panel? header, params ReadOnlySpan<Component?> children)
    {
        var backdrop = Backdrop(Theme.Dim);
        var window = Window(Shapes.Window, header, Column(children).Gap(Space.Wide).Padded(Space.Wide)).Width(Widths.Popup);
        menu.With(backdrop, Column(window).Named("Area").Justified(Align.Center).Padded(FrameMargin));
        return new Frame(backdrop, window, CloseButton: null);
    }

    /// <summary>Covers the whole screen and stops the pointer.</summary>
    public static Panel Backdrop(Rgba color) => Make("Backdrop", new Panel { Color = color }).Filling(-FrameMargin.Top);

    /// <summary>A header's icon on a gold-rimmed disc that stands proud of the top edge.</summary>
    private static UiRect Medal(Image icon)
    {
        const float side = IconSize.Large + Space.Loose;
        var disc = Plate(Theme.Paper, Shapes.Round with { Border = TrimHeight + 2, BorderColor = Theme.Gold, Shadow = 10 });
        return Layer(disc.Sized(side).Pinned(Anchor.Bottom).With(icon.Filling(side / 6)))
            .Named("Medal")
            .Width(side)
            .Height(IconSize.Large - Space.Normal);
    }

    private static Panel Window(PanelShape shape, Panel? header, StackLayout body) =>
        Column(header, body.Named("Body").Flex())
            .Gap(Space.None)
            .Named("Window")
            .As(new Panel { Color = Theme.Paper, Shape = shape });

    private static ButtonBase? AddCloseButton(ZodMenu menu, Panel? header)
    {
        header?.With(menu.CloseButtonAlt = IconButton($"{menu.Node.Name}_Close", Theme.Alert, "glyph_close"));
        return menu.CloseButtonAlt;
    }
}
