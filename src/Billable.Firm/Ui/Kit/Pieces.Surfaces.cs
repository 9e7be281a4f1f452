using Billable.Engine;
using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.Firm.Ui.Kit;

// Things that other things lie on. Each returns its background, which a menu may recolour.
public static partial class Pieces
{
    private static readonly Insets AlarmPadding = new(Space.Normal, Space.Tight, Space.Tight, Space.Tight);

    /// <summary>A bare shape that lets the pointer through.</summary>
    public static Panel Plate(Rgba color, PanelShape shape) =>
        Make(
            "Plate",
            new Panel
            {
                Color = color,
                Shape = shape,
                RaycastTarget = false,
            }
        );

    /// <summary>A raised white column.</summary>
    public static Panel Card(params ReadOnlySpan<Component?> children) =>
        Surface(
            "Card",
            Theme.White,
            Shapes.Card with
            {
                Border = 3,
                BorderColor = Theme.Sand,
            },
            Column(children).Padded(Space.Normal)
        );

    /// <summary>A sunken column that groups what belongs together.</summary>
    public static Panel Well(params ReadOnlySpan<Component?> children) =>
        Surface("Well", Theme.Cream, Shapes.Tile, Column(children).Padded(Space.Normal));

    /// <summary>A strong-coloured column for an offer or a prize. Its texts should be <c>OnDark</c>.</summary>
    public static Panel Banner(Rgba color, params ReadOnlySpan<Component?> children) =>
        Surface("Banner", color, Shapes.Raised, Column(children).Padded(Space.Wide));

    /// <summary>A small round-ended row: a level, a rarity, a timer.</summary>
    public static Panel Pill(Rgba color, params ReadOnlySpan<Component?> children)
    {
        var row = Row(children).Gap(Space.Tight).Justified(Align.Center).Padded(new Insets(Space.Normal, Space.Tight / 2));
        return Surface("Pill", color, Shapes.Round, row).AlignSelf(Align.Center);
    }

    /// <summary>A dark pill with a large icon on its left end, for amounts shown over the world.</summary>
    public static Panel Counter(Image icon, Label value, Component? trailing = null)
    {
        var row = Row(value.OnDark().Centered().Flex(), trailing)
            .Gap(Space.Tight)
            .Padded(new Insets(IconSize.Normal, 6, Space.Normal, 6));
        return Surface("Counter", Theme.Smoke, Shapes.Round, row).With(icon.Pinned(Anchor.Left, -Space.Tight));
    }

    /// <summary>A speech bubble whose tail points down at whoever speaks.</summary>
    public static Panel Bubble(params ReadOnlySpan<Component?> children) => Balloon(Theme.White, children);

    /// <summary>A red bubble with a "!" or another mark, for what keeps a room from working.</summary>
    public static Panel AlarmBubble(Component lack, Component? mark = null) =>
        Balloon(Theme.Alert, [Alarm(lack, mark)]).Padded(AlarmPadding);

    /// <summary>What the bubble says, for a menu.</summary>
    public static Panel AlarmTile(Component lack) =>
        Surface("AlarmTile", Theme.Alert, Shapes.Tile, Alarm(lack).Padded(AlarmPadding));

    public static Panel Divider() => Plate(Theme.Sand, Shapes.Round).Named("Divider").Height(4).AlignSelf(Align.Stretch);

    /// <summary>A heading followed by a rule, above a part of a menu.</summary>
    public static StackLayout Section(Label heading, Component? trailing = null) =>
        Row(heading, Divider().AlignSelf(Align.Center).Flex(), trailing).Named("Section");

    /// <summary>The usual entry of a list: a picture, some lines, and a button at the end.</summary>
    public static Panel ListRow(Component? picture, Component lines, Component? action = null) =>
        Card(Row(picture, lines.Flex(), action)).Named("ListRow");

    /// <summary>A figure with its name and icon. Put two or three in a <see cref="Split"/>.</summary>
    public static Panel StatTile(Image? icon, Label name, Label value)
    {
        var row = Row(icon?.Sized(IconSize.Small + Space.Tight), Lines(name.MaxLines(1), value).Flex());
        return Surface("StatTile", Theme.Cream, Shapes.Tile, row.Gap(Space.Tight).Padded(new Insets(Space.Normal, Space.Tight)));
    }

    /// <summary>A name on the left and its value on the right.</summary>
    public static StackLayout Fact(Label name, Component value) => Row(name.Flex(), value).Named("Fact");

    private static StackLayout Alarm(Component lack, Component? mark = null)
    {
        var plate = Surface("Lack", Theme.White, Shapes.Tile, Column(lack).Padded(new Insets(Space.Tight, Space.Tight / 2)));
        return Row(mark ?? Title().Says("!"), plate).Gap(Space.Tight);
    }

    private static Panel Balloon(Rgba color, ReadOnlySpan<Component?> children)
    {
        const float TailWidth = Space.Loose;
        var tail = Icon("glyph_tail")
            .Tinted(color)
            .Width(TailWidth)
            .Height(TailWidth / 2)
            .Pinned(Anchor.Bottom, 0, 1 - TailWidth / 2);
        var balloon = Surface("Bubble", color, Shapes.Floating, Column(children).Gap(Space.Tight).Padded(Space.Normal));
        balloon.Node.Element().MaxWidth = Widths.Bubble;
        return balloon.With(tail.Named("Tail"));
    }

    private static Panel Surface(string name, Rgba color, PanelShape shape, StackLayout content)
    {
        content.Padding = content.Padding with { Bottom = content.Padding.Bottom + shape.Lip };
        return content
            .Named(name)
            .Node.Add(
                new Panel
                {
                    Color = color,
                    Shape = shape,
                    RaycastTarget = false,
                }
            );
    }
}
