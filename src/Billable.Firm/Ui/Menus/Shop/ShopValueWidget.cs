using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>One figure of a pack, beside its icon; hidden when the pack has none of it.</summary>
public sealed class ShopValueWidget : Component
{
    private readonly Label _label = Number().OnDark();

    public static ShopValueWidget Build(Sprite icon)
    {
        var widget = new ShopValueWidget();
        return Pill(Theme.Smoke, Icon(icon, IconSize.Small), widget._label).As(widget);
    }

    public void SetData(int amount, string unit = "")
    {
        Node.Active = amount > 0;
        _label.Text = $"+{amount.ToDotSeparated()}{unit}";
    }
}
