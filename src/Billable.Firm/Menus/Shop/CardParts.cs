using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Hud.Kit;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Menus.Shop;

/// <summary>One figure of a pack, beside its icon; hidden when the pack has none of it.</summary>
public sealed class ShopValueWidget : Component
{
    private readonly Label _label = Number().OnDark();

    public static ShopValueWidget Build(Sprite icon)
    {
        var widget = new ShopValueWidget();
        return Pill(Theme.Smoke, Icon(icon, IconSize.Small), widget._label).As(widget);
    }

    public void SetData(int amount, string unit = "") {
Node.Active = amount > 0;
_label.Text = $"+{amount.ToDotSeparated()}{unit}";
}
}

/// <summary>A pack's discount, if it has one.</summary>
public sealed class DiscountTag : Component
{
    private readonly Label _label = Tag();

    public static DiscountTag Build()
    {
        var tag = new DiscountTag();
        return Pill(Theme.Alert, tag._label).As(tag);
    }

    public void SetData(int percent) {
Node.Active = percent > 0;
_label.Text = $"-{percent}%";
}
}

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

    public void SetData(Sprite? icon, string description) {
_icon.Sprite = icon;
_description.Text = description;
}
}
