/*
 * Keeps a column of sale tiles in step with the sales on offer. Refresh adds tiles when there are
 * too few and reuses them by position, and the tick updates their timers and refreshes once a sale
 * runs out.
 */
using Billable.Engine.Injection;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Hud;

/// <summary>A tile on the HUD for each sale on offer.</summary>
public sealed class MainMenuSalesWidget : BaseWidget
{
    [Inject]
    private readonly UISalesAdapter _sales = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    private readonly List<SalesButtonWidget> _buttons = [];

    public static MainMenuSalesWidget Build() => Column().Hidden().As(new MainMenuSalesWidget());

    public void Refresh()
    {
        var offered = _sales.GetOfferedSales();
        Node.Active = offered.Count > 0;
        while (_buttons.Count < offered.Count)
        {
            var button = SalesButtonWidget.Build($"Hud_Sale_{_buttons.Count}");
            Node.AddChild(button.Node);
            // Reads button.Sale at the click, not now, because the same tile may carry another
            // sale after a later Refresh.
            Wire(button, () => _ui.SalesMenuController.ShowMenu(button.Sale!, null));
            _buttons.Add(button);
        }

        for (var i = 0; i < _buttons.Count; i++)
            _buttons[i].SetData(offered.ElementAtOrDefault(i));
    }

    protected override void DisposeInternal()
    {
        _buttons.ForEach(button => button.Node.Destroy());
        _buttons.Clear();
    }

    protected override void TickInternal(float deltaTime)
    {
        var hasEnded = false;
        foreach (var button in _buttons)
        {
            button.RefreshTimerLabel();
            hasEnded |= button.Sale is { } sale && _sales.GetSaleTimeLeft(sale) == 0;
        }

        // Waits until the loop is over, since Refresh may add to _buttons, and changing a list
        // during its foreach throws.
        if (hasEnded)
            Refresh();
    }
}
