/*
 * Shows one amount in a pill, as an icon and a localised text with the number in it. Build passes
 * on the text key, and SetData formats that text anew for each amount.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>One figure of a pack, beside its icon; hidden when the pack has none of it.</summary>
public sealed class ShopValueWidget(string textKey) : Component
{
    [Inject]
    private readonly Localizer _texts = null!;

    private readonly Label _label = Heading().OnDark().Do(label => label.FontSize = 36);

    public static ShopValueWidget Build(Sprite icon, string textKey)
    {
        var widget = new ShopValueWidget(textKey);
        return Pill(Theme.Smoke, Icon(icon, IconSize.Small), widget._label).As(widget);
    }

    public void SetData(int amount)
    {
        // Zero or less hides the pill, so callers can pass on a figure without checking it first.
        Node.Active = amount > 0;
        _label.Text = _texts.Format(textKey, TextSheets.Ui, amount.ToDotSeparated());
    }
}
