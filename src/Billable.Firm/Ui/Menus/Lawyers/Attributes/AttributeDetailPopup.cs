/*
 * Shows the icon, title, description, value and rarity of one attribute in a popup. The controller
 * hands the attribute to the popup and then shows it. The popup keeps no reference to the
 * attribute, only the texts and colours taken from it, so a change to the attribute is seen after
 * the next SetData.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Stack;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Attributes;

/// <summary>Says what one attribute does, and how rare it is.</summary>
public sealed class AttributeDetailPopup : ZodMenu
{
    [Inject]
    private readonly UILawyerAttributesAdapter _attributes = null!;

    [Inject]
    private readonly UILawyerAdapter _lawyers = null!;

    private Image _icon = null!;
    private Label _title = null!;
    private Label _description = null!;
    private Label _value = null!;
    private Panel _rarityTab = null!;
    private Label _rarityLabel = null!;

    /// <summary>
    /// Writes into widgets that BuildLayout creates, so the layout must exist by now. The colour of
    /// the rarity tab comes from the lawyers' adapter and its text from the attributes' adapter,
    /// both for the same rarity.
    /// </summary>
    public void SetData(UIAttributeModel row)
    {
        _icon.Sprite = UILawyerAttributesAdapter.GetAttributeIcon(row);
        _title.Text = _attributes.GetAttributeTitle(row);
        _description.Text = _attributes.GetAttributeDescription(row);
        _value.Text = _attributes.GetAttributeValueFormatted(row);
        _rarityTab.Color = _lawyers.GetRarityTabColor(row.Rarity);
        _rarityLabel.Text = _attributes.GetAttributeRarityText(row);
    }

    protected override void BuildLayout() =>
        Popup(
            this,
            Header(null, _title = Title()),
            Row(
                    IconTile(_icon = Icon(), IconSize.Huge),
                    Column(Row(_value = Number(), _rarityTab = Pill(Theme.Slate, _rarityLabel = Tag())), _description = Body())
                        .Gap(Space.Tight)
                        .Flex()
                )
                .Gap(Space.Wide)
        );
}

/// <summary>Opens the details of an attribute.</summary>
public sealed class AttributeDetailPopupController : MenuController<AttributeDetailPopup>
{
    /// <summary>
    /// Use this overload to open the popup: the one without an argument shows whatever attribute
    /// was set last.
    /// </summary>
    public void ShowMenu(UIAttributeModel row)
    {
        Menu.SetData(row);
        ShowMenu();
    }
}
