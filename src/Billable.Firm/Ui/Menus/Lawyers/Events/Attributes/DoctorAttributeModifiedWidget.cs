/*
 * Fills a panel with one attribute's icon, name, explanation and value, coloured by whether it was
 * gained or lost. Build creates the parts and SetData fills them: it first settles the colours and
 * the tag from the action, then converts the attribute into a row and has
 * UILawyerAttributesAdapter supply the words. SetData may be called again for another attribute,
 * since it overwrites everything that depends on the attribute or the action.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.People.Lawyers.Events;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Lawyers.Attributes;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Events.Attributes;

/// <summary>Names and explains the attribute that was gained or lost.</summary>
public sealed class DoctorAttributeModifiedWidget : Component
{
    public const string NEW_ATTRIBUTE_TAG_KEY = "UI_NEW_ATTRIBUTE_TAG";
    public const string LOST_ATTRIBUTE_TAG_KEY = "UI_LOST_ATTRIBUTE_TAG";

    [Inject]
    private readonly UILawyerAttributesAdapter _adapter = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private Panel _background = null!;
    private Image _icon = null!;
    private Panel _tag = null!;
    private Label _tagLabel = null!;
    private Label _title = null!;
    private Label _description = null!;
    private Label _value = null!;

    public static DoctorAttributeModifiedWidget Build()
    {
        // Made before the layout, because the expressions below store each part in its fields
        // while they build the tree.
        var panel = new DoctorAttributeModifiedWidget();
        panel._background = Well(
            Row(
                IconTile(panel._icon = Icon()).Tinted(Theme.White),
                Lines(panel._title = Heading(), panel._description = Caption().Tinted(Theme.Ink)).Flex(),
                Column(panel._tag = Pill(Theme.Confirm, panel._tagLabel = Tag()), panel._value = Number().Centered())
                    .Gap(Space.Tight)
            )
        );
        return panel._background.As(panel);
    }

    public void SetData(AttributeModel attribute, eAttributeActionType actionType)
    {
        // Anything but ADD is shown as a loss.
        var isGained = actionType == eAttributeActionType.ADD;
        _background.Color = isGained ? Verdicts.Good : Verdicts.Bad;
        _tag.Color = isGained ? Theme.Confirm : Theme.Alert;
        _value.Color = isGained ? Theme.Positive : Theme.Negative;
        _tagLabel.Text = _texts.Get(isGained ? NEW_ATTRIBUTE_TAG_KEY : LOST_ATTRIBUTE_TAG_KEY, TextSheets.Ui);

        // The adapter works on rows, not on the attribute itself. Icon, title, description and
        // value all come from this one row, so they agree with each other.
        var row = UILawyerAttributesAdapter.GenerateUIAttribute(attribute);
        _icon.Sprite = UILawyerAttributesAdapter.GetAttributeIcon(row);
        _title.Text = _adapter.GetAttributeTitle(row);
        _description.Text = _adapter.GetAttributeDescription(row);
        _value.Text = _adapter.GetAttributeValueFormatted(row);
    }
}
