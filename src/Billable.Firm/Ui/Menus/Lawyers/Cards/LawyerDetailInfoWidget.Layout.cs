using Billable.Engine;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Lawyers.Attributes;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Cards;

public partial class LawyerDetailInfoWidget
{
    private const float BannerTint = 0.3f;

    private Panel? _banner;

    /// <summary>The full card, whose attributes explain themselves.</summary>
    public static LawyerDetailInfoWidget Build()
    {
        var card = new LawyerDetailInfoWidget();
        return card.Stacked(LawyerAttributesWidget.WidgetSize.Large).As(card);
    }

    /// <summary>The full card with a large portrait, on a banner that takes up any spare height.</summary>
    public static LawyerDetailInfoWidget BuildPoster(bool showSalary)
    {
        var card = new LawyerDetailInfoWidget { ShowSalary = showSalary };
        card._banner = Well(Row(card.Face(IconSize.Hero), card.Particulars().Flex()).Gap(Space.Wide));
        card.Attributes = LawyerAttributesWidget.Build(LawyerAttributesWidget.WidgetSize.Large, hasInfoButtons: true);
        return Card(card._banner.Justified(Align.Center).Flex(), card.Attributes)
            .Gap(Space.Tight)
            .Padded(Space.Tight + Shapes.Card.Lip)
            .Named("LawyerCard")
            .As(card);
    }

    /// <summary>Who the lawyer is, above their attributes.</summary>
    protected Panel Stacked(LawyerAttributesWidget.WidgetSize size) =>
        Card(
                Row(Face(IconSize.Huge), Particulars().Flex()).Gap(Space.Wide),
                Attributes = LawyerAttributesWidget.Build(size, hasInfoButtons: true)
            )
            .Named("LawyerCard");

    /// <summary>Everything beside the portrait, and nothing to press.</summary>
    protected Panel Compact() =>
        Card(
            Row(
                    Face(IconSize.Huge).AlignSelf(Align.Start),
                    Column(
                            Particulars(),
                            Attributes = LawyerAttributesWidget.Build(
                                LawyerAttributesWidget.WidgetSize.Small,
                                hasInfoButtons: false
                            )
                        )
                        .Gap(Space.Tight)
                        .Flex()
                )
                .Gap(Space.Wide)
        );

    // A poster's portrait takes the room that a short list of attributes leaves.
    private void DressBanner(int attributeCount)
    {
        if (_banner is null)
            return;
        _banner.Color = Rgba.Lerp(Theme.White, _portraitBackground.Color, BannerTint);
        _portraitBackground.Sized(
            ShowSalary ? IconSize.Hero - Space.Normal
            : attributeCount > 2 ? IconSize.Hero - IconSize.Normal
            : IconSize.Hero + (attributeCount > 1 ? 0 : IconSize.Normal)
        );
    }

    private Panel Face(float size)
    {
        _portraitBackground = Portrait(_portrait = Icon(), size);
        _portraitBackground.With(
            _portraitGradient = Icon("glyph_rays").Filling(Space.Tight),
            _happiness = HappinessWidget.Build()
        );
        _portraitGradient.Node.SiblingIndex = 0;
        return _portraitBackground;
    }

    private StackLayout Particulars() =>
        Column(
                Row((_name = Heading()).Flex(), _room = LawyerAssignedRoomWidget.Build()),
                Row(_tabRarity = Pill(Theme.Slate, _tabName = Tag()), (_salary = Body().MaxLines(1)).Flex())
            )
            .Gap(Space.Tight);
}
