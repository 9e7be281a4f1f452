using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>A line on one thing that a pack or a manager brings.</summary>
public sealed class BenefitRow : Component
{
    private readonly Image _icon = Icon(size: IconSize.Small);
    private readonly Label _description = Caption().Tinted(Theme.Ink);

    public static BenefitRow Build()
    {
        var row = new BenefitRow();
        return Row(row._icon, row._description.Flex()).Gap(Space.Tight).As(row);
    }

    public void SetData(Sprite? icon, string description)
    {
        _icon.Sprite = icon;
        _description.Text = description;
    }
}
