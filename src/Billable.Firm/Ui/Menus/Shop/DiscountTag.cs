/*
 * Shows a percentage in an alert pill, which hides itself when there is nothing to take off.
 */
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>A pack's discount, if it has one.</summary>
public sealed class DiscountTag : Component
{
    private readonly Label _label = Tag();

    public static DiscountTag Build()
    {
        var tag = new DiscountTag();
        return Pill(Theme.Alert, tag._label).As(tag);
    }

    public void SetData(int percent)
    {
        // 25 reads "-25%", while 0 or less hides the whole tag, so callers needn't check first.
        Node.Active = percent > 0;
        _label.Text = $"-{percent}%";
    }
}
