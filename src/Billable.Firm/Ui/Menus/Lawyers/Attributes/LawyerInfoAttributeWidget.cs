/*
 * Draws an attribute as a large line or a small chip, and builds the lists that hold such cards.
 * Build decides which parts exist, and SetAttribute fills those that do, so the fields for the
 * title, description and rarity tab are null on small cards. A card made with details opens the
 * popup of its current attribute on a click. RevealOnce plays the entrance and needs an attribute
 * to be set before.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Attributes;

/// <summary>One attribute: a line that explains itself, or a chip of icon and value, which may be clicked for the rest.</summary>
public sealed class LawyerInfoAttributeWidget : BaseWidget
{
    private const int SmallColumns = 3;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly UILawyerAttributesAdapter _adapter = null!;

    private Panel _backgroundRarity = null!;
    private Panel? _tabRarity;
    private Image _icon = null!;
    private Label _value = null!;
    private Label? _title;
    private Label? _description;
    private AttributeRevealAnim _reveal = null!;

    /// <summary>
    /// Null if the card was built without details.
    /// </summary>
    public ZodButtonBase? DetailButton { get; private set; }

    /// <summary>
    /// Null before the first SetAttribute and again after disposal.
    /// </summary>
    public UIAttributeModel? Attribute { get; private set; }

    public static LawyerInfoAttributeWidget Build(LawyerAttributesWidget.WidgetSize size, bool hasDetails)
    {
        var card = new LawyerInfoAttributeWidget();
        var content =
            size == LawyerAttributesWidget.WidgetSize.Large
                ? Row(
                    card._tabRarity = IconTile(card._icon = Icon(), IconSize.Normal + Space.Tight),
                    Lines(card._title = Heading(), card._description = Caption().MaxLines(2)).Flex(),
                    card._value = Number()
                )
                : Row(card._icon = Icon(size: IconSize.Small), card._value = Tag().Tinted(Theme.Ink).Flex()).Gap(Space.Tight);
        // Covers the whole card and stays hidden until the reveal animation uses it.
        var flash = Plate(Theme.White, Shapes.Tile).Filling().Hidden();
        card._backgroundRarity = Well(content, flash).Padded(Space.Tight).Named("Attribute");
        card.DetailButton = hasDetails ? Tappable("Attribute", card._backgroundRarity) : null;
        // Content and flash are grouped apart so that one can fade in while the other fades out.
        // The animation and the card are both attached to the background's node, so the flip turns
        // the whole card.
        card._reveal = card._backgroundRarity.As(new AttributeRevealAnim(content.Grouped(), flash.Grouped()));
        return card._backgroundRarity.As(card);
    }

    /// <summary>A column of large cards, or a grid of small ones.</summary>
    public static WidgetList<LawyerInfoAttributeWidget, UIAttributeModel> BuildList(
        LawyerAttributesWidget.WidgetSize size,
        bool hasDetails
    )
    {
        Component layout =
            size == LawyerAttributesWidget.WidgetSize.Large
                ? Column().Gap(Space.Tight)
                : Grid(SmallColumns).Do(grid => grid.Spacing = Space.Tight);
        // The list makes its cards through Build and fills them through SetAttribute, so both
        // sizes differ only in their layout and in the parts of the card.
        return layout.As(
            new WidgetList<LawyerInfoAttributeWidget, UIAttributeModel>(
                () => Build(size, hasDetails).Node,
                static (card, row) => card.SetAttribute(row)
            )
        );
    }

    public void SetAttribute(UIAttributeModel row)
    {
        Attribute = row;
        _icon.Sprite = UILawyerAttributesAdapter.GetAttributeIcon(row);
        _value.Text = _adapter.GetAttributeValueFormatted(row);
        // On a small card the label is null, and then the text is not even looked up.
        _title?.Text = _adapter.GetAttributeTitle(row);
        _description?.Text = _adapter.GetAttributeDescription(row);
        _backgroundRarity.Color = _adapter.GetAttributeBackgroundRarityColor(row);
        _tabRarity?.Color = _adapter.GetAttributeHighRarityColor(row);
        // Named after the attribute, so that the buttons in a list can be told apart.
        DetailButton?.Node.Name = $"Attribute_{row.Title}";
    }

    /// <summary>Makes an entrance, the first time that the firm meets this attribute here.</summary>
    public void RevealOnce(Node animationId, string context)
    {
        // The attribute's title and the context identify the entrance, so the same attribute can
        // have one in each context. They must be set before TryPlay.
        _reveal.SetData(animationId, Attribute!.Title, context);
        _reveal.TryPlay();
    }

    protected override void InitializeInternal()
    {
        // The attribute is read at the click, so a card that has been refilled opens the details
        // of what it shows now.
        if (DetailButton is not null)
            Wire(DetailButton, () => _ui.AttributeDetailPopupController.ShowMenu(Attribute!));
    }

    protected override void DisposeInternal() => Attribute = null;
}
