using Billable.Firm.Hud.Buttons;
using Billable.Firm.Hud.MenuStack;

namespace Billable.Firm.Menus.Shop;

/// <summary>Opens the shop on a section, and keeps it in step with the firm while it is open.</summary>
public sealed class ShopMenuController : MenuController<ShopMenu>
{
    /// <summary>An open shop only scrolls.</summary>
    public void Show(eFocusTarget target)
    {
        Menu.FocusOnTarget(target);
        if (!IsVisible)
            ShowMenu();
    }

    public void TryRefresh()
    {
        if (IsVisible)
            Menu.Refresh();
    }
}
