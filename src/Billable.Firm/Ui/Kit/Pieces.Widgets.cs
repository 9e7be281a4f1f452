using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit.Alerts;
using Billable.Firm.Ui.Kit.Lists;

namespace Billable.Firm.Ui.Kit;

// Pieces that come with logic of their own, and the game's signboard.
public static partial class Pieces
{
    /// <summary>The node of the picture in <see cref="Logo"/>.</summary>
    public const string EmblemName = "Emblem";

    /// <summary>Add it to the menu itself, after its frame, so that it lies over everything.</summary>
    public static VendrelInfoWidget Tooltip()
    {
        var text = Caption().Tinted(Theme.White).Centered();
        var balloon = Balloon(Theme.Ink, [text]).Pinned(Anchor.Bottom, 0, IconSize.Small);
        balloon.Node.Add<TooltipBalloon>();

        // A layer of its own, since it is meant to cover the menu's texts.
        balloon.Node.Add(new Canvas { SortingOrder = 1 });
        return Layer(balloon).Named("Tooltip").Pinned(Anchor.Center).As(new VendrelInfoWidget { DescriptionLabel = text });
    }

    /// <summary>A <see cref="Badge"/> that shows what a calculator counts.</summary>
    public static Alert AlertBadge<T>(T calculator)
        where T : Component, IAlertsCalculator => Badge(Tag()).Hidden().As(calculator).As(new Alert());

    /// <summary>Shows one card at a time. Cards go under its <c>Content</c>, each with <c>Flex()</c>.</summary>
    public static PaginationScroll Pager(PaginationDotsWidget? dots, params ReadOnlySpan<Component?> cards)
    {
        var row = Split(cards).Padded(new Insets(Space.Tight, 0)).Named("Cards");
        return Make("Pager", new ScrollView(Axis.Horizontal) { Paged = true }, row).As(new PaginationScroll { Dots = dots });
    }

    public static PaginationDotsWidget Dots() =>
        Row()
            .Named("Dots")
            .Gap(Space.Tight)
            .Justified(Align.Center)
            .Height(Space.Normal)
            .As(
                new PaginationDotsWidget
                {
                    DotTemplate = new Template(() => Plate(Theme.Sand, Shapes.Round).Named("Dot").Sized(Space.Normal).Node),
                    SelectedColor = Theme.Navy,
                    UnselectedColor = Theme.Sand,
                }
            );

    /// <summary>The city at dusk, over the whole screen: the ground of the splash and loading screens.</summary>
    public static Panel Curtain()
    {
        var skyline = Icon("skyline").Width(4320).Height(720).Pinned(Anchor.Bottom, 0, FrameMargin.Top - Space.Tight);
        return Backdrop(Theme.Navy).Do(sky => sky.Shape = new PanelShape { Sheen = 0.12f }).With(skyline);
    }

    /// <summary>The scales and the game's name.</summary>
    public static StackLayout Logo() =>
        Lines(
                Showcase(
                    Plate(Theme.Paper, Shapes.Round with { Border = 18, BorderColor = Theme.Gold, Shadow = 24 })
                        .Sized(IconSize.Hero)
                        .With(Icon("icon_scales").Named(EmblemName).Filling(IconSize.Small))
                ),
                Display("UI_GAME_TITLE").Do(name => name.FontSize = 132).Outlined()
            )
            .Named("Logo");
}
