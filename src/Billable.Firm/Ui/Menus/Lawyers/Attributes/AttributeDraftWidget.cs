/*
 * Shows one course as a tappable row and reports a click to the callback given at construction. It
 * does not select itself: the owner decides and answers with SetSelected, which lets it keep a
 * single choice among several rows. Build creates the parts, and SetData may be called again to
 * show another course in the same row.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Attributes;

/// <summary>One of today's courses, to be picked.</summary>
public sealed class AttributeDraftWidget(Action<AttributeDraftWidget> onClicked) : BaseWidget
{
    private const float SelectedBorder = 6;

    [Inject]
    private readonly UILawyerAttributesAdapter _adapter = null!;

    private Panel _card = null!;
    /// <summary>
    /// The card's shape as built, kept so that deselecting can restore it exactly.
    /// </summary>
    private PanelShape _unselectedShape;
    private ZodButtonBase _button = null!;
    private Image _icon = null!;
    private Label _title = null!;
    private Label _description = null!;
    private Label _value = null!;
    private Image _tick = null!;

    /// <summary>
    /// Null until the first SetData, and afterwards the course last shown, even while the row is
    /// hidden.
    /// </summary>
    public AttributeModel Model { get; private set; } = null!;

    public static AttributeDraftWidget Build(int index, Action<AttributeDraftWidget> onClicked)
    {
        var offer = new AttributeDraftWidget(onClicked);
        offer._card = ListRow(
            IconTile(offer._icon = Icon()),
            Lines(offer._title = Heading(), offer._description = Caption()),
            Row(
                offer._value = Number(),
                Plate(Theme.Sand, Shapes.Round)
                    .Sized(IconSize.Small)
                    .With(offer._tick = Icon("glyph_check").Tinted(Theme.Positive).Filling(Space.Tight))
            )
        );
        // Must be read after the row is built and before any selection, or the thick border would
        // be kept as the normal look.
        offer._unselectedShape = offer._card.Shape;
        return (offer._button = Tappable($"AttributeDraftPopup_Offer{index}", offer._card)).As(offer);
    }

    /// <summary>
    /// Leaves the selection marks alone, so the owner has to call SetSelected after a change of
    /// course.
    /// </summary>
    public void SetData(AttributeModel attribute)
    {
        Model = attribute;
        var row = UILawyerAttributesAdapter.GenerateUIAttribute(attribute);
        _icon.Sprite = row.Icon;
        _title.Text = _adapter.GetAttributeTitle(row);
        _description.Text = _adapter.GetAttributeDescription(row);
        _value.Text = _adapter.GetAttributeValueFormatted(row);
    }

    public void SetSelected(bool selected)
    {
        // The selected shape is derived from the stored one and not from the current one, so
        // repeated calls give the same result and the corners and other traits stay as built.
        _card.Shape = selected
            ? _unselectedShape with
            {
                Border = SelectedBorder,
                BorderColor = Theme.Confirm,
            }
            : _unselectedShape;
        _tick.Node.Active = selected;
    }

    protected override void InitializeInternal() => Wire(_button, () => onClicked(this));
}
