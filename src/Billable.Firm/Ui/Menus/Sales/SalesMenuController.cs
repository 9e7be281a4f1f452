using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Menus.Sales;

/// <summary>Presents a sale.</summary>
public sealed class SalesMenuController : MenuController<SalesMenu>
{
    private Action? _onClose;

    /// <summary><paramref name="onClose"/> runs once the menu has gone, whether the pack was bought or not.</summary>
    public void ShowMenu(ZodSaleDynamicModel sale, Action? onClose)
    {
        _onClose += onClose;
        Menu.OnHide -= OnHidden;
        Menu.OnHide += OnHidden;
        Menu.SetData(sale);
        ShowMenu();
    }

    private void OnHidden(Menu menu)
    {
        var onClose = _onClose;
        _onClose = null;
        onClose?.Invoke();
    }
}
