/*
 * Builds the card's layouts and sizes the portrait of the poster. Build, BuildPoster, Stacked and
 * Compact arrange the same two pieces, Face and Particulars, around an attributes widget; those
 * pieces also fill the fields that SetLawyer writes to, so one of the layouts must be built before
 * a lawyer is set. Only a poster has a banner, and DressBanner colours it and fits the portrait to
 * the number of attributes, both when the lawyer changes and when the window changes shape.
 */
using Billable.Engine;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Lawyers.Attributes;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Cards;

public partial class LawyerDetailInfoWidget
{
    private const float BannerTint = 0.3f;

    /// <summary>
    /// Null on every card but a poster, which is how DressBanner knows to leave the portrait alone.
    /// </summary>
    private Panel? _banner;
    /// <summary>
    /// Kept from the last call to Stand, since DressBanner also runs from SetLawyer, where the
    /// window's shape isn't at hand.
    /// </summary>
    private bool _isUpright;

    /// <summary>The full card, whose attributes explain themselves.</summary>
    public static LawyerDetailInfoWidget Build()
    {
        var card = new LawyerDetailInfoWidget();
        return card.Stacked(LawyerAttributesWidget.WidgetSize.Large).As(card);
    }

    /// <summary>The full card with a large portrait, on a banner that takes up any spare height.</summary>
    /// <param name="isTallWhenWide">Whether a wide window gives it the height to put the portrait over the name.</param>
    public static LawyerDetailInfoWidget BuildPoster(bool showSalary, bool isTallWhenWide = false)
    {
        var card = new LawyerDetailInfoWidget { ShowSalary = showSalary };
        var particulars = card.Particulars().Flex();
        var banner = Row(card.Face(IconSize.Hero), particulars).Gap(Space.Wide);
        if (isTallWhenWide)
            banner.Adaptive(isWide => card.Stand(isWide, banner, particulars));
        card._banner = Well(banner);
        card.Attributes = LawyerAttributesWidget.Build(LawyerAttributesWidget.WidgetSize.Large);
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
                Attributes = LawyerAttributesWidget.Build(size, hasDetails: size == LawyerAttributesWidget.WidgetSize.Small)
            )
            .Named("LawyerCard");

    /// <summary>Everything beside the portrait, with nothing to press but what may go underneath.</summary>
    protected Panel Compact(Component? footer = null) =>
        Card(
            Row(
                    Face(IconSize.Huge).AlignSelf(Align.Start),
                    Column(Particulars(), Attributes = LawyerAttributesWidget.Build(LawyerAttributesWidget.WidgetSize.Small))
                        .Gap(Space.Tight)
                        .Flex()
                )
                .Gap(Space.Wide),
            footer
        );

    private void Stand(bool isUpright, StackLayout banner, StackLayout particulars)
    {
        _isUpright = isUpright;
        banner.Axis = isUpright ? Axis.Vertical : Axis.Horizontal;
        // Upright, the particulars take only their own height under the portrait; side by side,
        // they take the width that it leaves.
        particulars.Flex(isUpright ? 0 : 1);
        particulars.Aligned(isUpright ? Align.Center : Align.Stretch);
        // The window may change shape before a lawyer is set or after disposal, when there is no
        // attribute count to size by.
        if (Lawyer is not null)
            DressBanner(Lawyer.LawyerModel.AttributeCount);
    }

    // A poster's portrait takes the room that a short list of attributes leaves.
    private void DressBanner(int attributeCount)
    {
        if (_banner is null)
            return;
        // Blends three tenths of the portrait's colour into white, so SetLawyer must set that
        // colour first.
        _banner.Color = Rgba.Lerp(Theme.White, _portraitBackground.Color, BannerTint);
        // Upright, each attribute short of four adds one IconSize.Normal: one attribute gives Hero
        // plus three, four or more give plain Hero. Side by side without a salary, three or more
        // give Hero less one, two give Hero, and one or none give Hero plus one. With a salary the
        // count doesn't matter.
        if (_isUpright)
            _portraitBackground.Sized(IconSize.Hero + (Math.Max(4 - attributeCount, 0) * IconSize.Normal));
        else
            _portraitBackground.Sized(
                ShowSalary ? IconSize.Hero - Space.Normal
                : attributeCount > 2 ? IconSize.Hero - IconSize.Normal
                : IconSize.Hero + (attributeCount > 1 ? 0 : IconSize.Normal)
            );
    }

    private Panel Face(float size)
    {
        _portraitBackground = Portrait(_portrait = Icon(), size);
        _portraitBackground.With(_portraitGradient = Icon().Filling(Space.Tight), _happiness = HappinessWidget.Build());
        // Moves the gradient, which was added after the portrait icon, to the front of the child
        // order so that it is drawn behind the face.
        _portraitGradient.Node.SiblingIndex = 0;
        return _portraitBackground;
    }

    private StackLayout Particulars() =>
        Column(
                Row((_name = Heading().MaxLines(2)).Flex(), _room = LawyerAssignedRoomWidget.Build()),
                Row(_tabRarity = Pill(Theme.Slate, _tabName = Tag()), (_salary = Body().MaxLines(1)).Flex())
            )
            .Gap(Space.Tight);
}
