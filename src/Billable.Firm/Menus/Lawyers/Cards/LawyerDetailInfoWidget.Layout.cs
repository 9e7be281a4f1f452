/*
 * Composes a lawyer's card in two forms, setting the widget's fields as it goes. Build gives the
 * full card, with the attributes and their info buttons under the portrait row, while Compact sets
 * small attributes without buttons beside the portrait, so that a subclass can make the whole card
 * one button. Both forms call Face and Particulars, which create the controls held in the fields,
 * so a card needs one of them before it can show a lawyer.
 */
using Billable.Engine.Ui;
using Billable.Firm.Hud.Kit;
using Billable.Firm.Menus.Lawyers.Attributes;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Menus.Lawyers.Cards;

public partial class LawyerDetailInfoWidget
{
    /// <summary>The full card, whose attributes explain themselves.</summary>
    public static LawyerDetailInfoWidget Build(float portraitSize = IconSize.Huge, bool showSalary = true)
    {
        var card = new LawyerDetailInfoWidget { ShowSalary = showSalary };
        return card.Stacked(portraitSize, LawyerAttributesWidget.WidgetSize.Large).As(card);
    }

    /// <summary>Who the lawyer is, above their attributes.</summary>
    protected Panel Stacked(float portraitSize, LawyerAttributesWidget.WidgetSize size) => Card(
        Row(Face(portraitSize), Particulars().Flex()).Gap(Space.Wide),
        Attributes = LawyerAttributesWidget.Build(size, hasInfoButtons: true)).Named("LawyerCard");

    /// <summary>Everything beside the portrait, and nothing to press.</summary>
    protected Panel Compact() => Card(Row(
        Face(IconSize.Huge).AlignSelf(Align.Start),
        Column(Particulars(), Attributes = LawyerAttributesWidget.Build(LawyerAttributesWidget.WidgetSize.Small, hasInfoButtons: false))
            .Gap(Space.Tight).Flex()));

    private Panel Face(float size)
    {
        _portraitBackground = Portrait(_portrait = Icon(), size);
        _portraitBackground.With(_portraitGradient = Icon("glyph_rays").Filling(Space.Tight), _happiness = HappinessWidget.Build());
        // The rays are added after the portrait icon, so they are moved to first place to lie
        // behind it.
        _portraitGradient.Node.SiblingIndex = 0;
        return _portraitBackground;
    }

    private StackLayout Particulars() => Column(
        Row((_name = Heading()).Flex(), _room = LawyerAssignedRoomWidget.Build()),
        Row(_tabRarity = Pill(Theme.Slate, _tabName = Tag()), (_salary = Body().MaxLines(1)).Flex())).Gap(Space.Tight);
}
