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
    private static readonly Insets DockMargin = new(0, 252, Space.Normal, Space.Normal + 6);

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

    /// <summary>
    /// A room's menu, which leaves the room in view: at the bottom of a narrow window, and docked at the right of a wide one,
    /// at its full height.
    /// </summary>
    public static Frame Sheet(ZodMenu menu, Panel? header, params ReadOnlySpan<Component?> children)
    {
        var (frame, area) = SlidingSheet(menu, header, children, docks: true);
        var window = frame.Window;
        menu.DocksWhenWide = true;
        area.Adaptive(isWide =>
        {
            area.Padding = isWide ? DockMargin : default;
            area.Align = isWide ? Align.End : Align.Center;
            window.Shape = Shapes.Window with { SquareBottom = !isWide };
            window.Flex(isWide ? 1 : 0);
        });
        return frame;
    }

    /// <summary>A low sheet that stays at the bottom of any window.</summary>
    public static Frame BottomSheet(ZodMenu menu, Panel? header, params ReadOnlySpan<Component?> children)
    {
        var (frame, area) = SlidingSheet(menu, header, children, docks: false);
        area.As(new FrameArea(frame.Window, margin: default));
        return frame;
    }

    /// <summary>
    /// A card over the dimmed world, as tall as its content needs and the screen allows. Without a header it has no close
    /// button.
    /// </summary>
    public static Frame Popup(ZodMenu menu, Panel? header, params ReadOnlySpan<Component?> children)
    {
        var frame = BarePopup(menu, header, children);
        frame.Window.Node.Parent!.Require<FrameArea>().TallMenu = menu;
        menu.MenuAnimation = menu.Node.Add(
            new ShowUpMenuAnimation { Background = frame.Backdrop.Grouped(), Content = frame.Window.Grouped() }
        );
        return frame with { CloseButton = MakeClosable(menu, header, frame.Backdrop) };
    }

    /// <summary>A popup of the full width and height, for shops and long lists.</summary>
    public static Frame FullPopup(ZodMenu menu, Panel? header, params ReadOnlySpan<Component?> children)
    {
        var frame = Popup(menu, header, children);
        frame.Window.Width(Widths.Column - Space.Normal).Flex();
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
        var area = Column(window).Named("Area").Justified(Align.Center).Padded(FrameMargin);
        menu.With(backdrop, area.As(new FrameArea(window, FrameMargin))).As(new Dimmer(menu, backdrop));
        return new Frame(backdrop, window, CloseButton: null);
    }

    /// <summary>Covers the whole screen and stops the pointer.</summary>
    public static Panel Backdrop(Rgba color) => Make("Backdrop", new Panel { Color = color }).Filling(-FrameMargin.Top);

    /// <summary>A header's icon on a gold-rimmed disc that stands proud of the top edge.</summary>
    private static UiRect Medal(Image icon)
    {
        const float Side = IconSize.Large + Space.Loose;
        var disc = Plate(Theme.Paper, Shapes.Round with { Border = TrimHeight + 2, BorderColor = Theme.Gold, Shadow = 10 });
        return Layer(disc.Sized(Side).Pinned(Anchor.Bottom).With(icon.Filling(Side / 6)))
            .Named("Medal")
            .Width(Side)
            .Height(IconSize.Large - Space.Normal);
    }

    private static Panel Window(PanelShape shape, Panel? header, StackLayout body) =>
        Column(header, body.Named("Body").Flex())
            .Gap(Space.None)
            .Named("Window")
            .As(new Panel { Color = Theme.Paper, Shape = shape });

    private static (Frame Frame, StackLayout Area) SlidingSheet(
        ZodMenu menu,
        Panel? header,
        ReadOnlySpan<Component?> children,
        bool docks
    )
    {
        var backdrop = Backdrop(Rgba.Clear);
        var body = Column(children).Padded(new Insets(Space.Wide, Space.Normal, Space.Wide, Space.Wide));
        var window = Window(Shapes.Window with { SquareBottom = true }, header, body).Width(Widths.Column);
        window.Node.Element().MaxHeight = SheetMaxHeight;
        var area = Column(window).Named("Area").Justified(Align.End);
        menu.With(backdrop, area);
        menu.MenuAnimation = menu.Node.Add(
            new SlideBottomMenuAnimation
            {
                Background = backdrop.Grouped(),
                Content = window.Grouped(),
                DocksWhenWide = docks,
            }
        );
        return (new Frame(backdrop, window, MakeClosable(menu, header, backdrop)), area);
    }

    private static ButtonBase? MakeClosable(ZodMenu menu, Panel? header, Panel backdrop)
    {
        backdrop.As(new OutsideClick(menu, backdrop));
        header?.With(menu.CloseButtonAlt = IconButton($"{menu.Node.Name}_Close", Theme.Alert, "glyph_close"));
        return menu.CloseButtonAlt;
    }
}
