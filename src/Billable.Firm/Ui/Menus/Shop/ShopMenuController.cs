using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Menus.Shop;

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
}
