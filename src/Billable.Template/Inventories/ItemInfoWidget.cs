/*
 * Shows one item's texts in a card at the bottom, which SetItem fills and turns on and a pointer
 * press turns off.
 */
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Templates.Items;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Templates.Inventories;

/// <summary>An item's details, shown until the next press.</summary>
public sealed class ItemInfoWidget : Component
{
    [Inject]
    private readonly InputState _input = null!;

    private readonly Label _name = Heading();
    private readonly Label _type = Caption();
    private readonly Label _categories = Caption();
    private readonly Label _description = Body();

    public static ItemInfoWidget Build()
    {
        // The labels belong to this instance, so the same one must be attached to the card for
        // SetItem to change the text on display.
        var info = new ItemInfoWidget();
        return Card(Lines(info._name, info._type, info._categories, info._description)).Pinned(Anchor.Bottom).As(info);
    }

    public void SetItem(Item item)
    {
        Node.Active = true;
        _name.Text = item.Id;
        _type.Text = item.Type.Name;
        _categories.Text = string.Join(", ", item.Categories);
        _description.Text = item.DescriptionKey ?? "";
    }

    /// <summary>
    /// Only the press decides: the item shown plays no part.
    /// </summary>
    protected override void OnUpdate(float deltaTime) => Node.Active = !_input.PointerPressed;
}
