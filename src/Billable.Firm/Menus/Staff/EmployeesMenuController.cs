/*
 * Fills the staff menu anew on each ShowMenu call, before the inherited method shows it, and
 * forwards scroll requests to the menu.
 */
using Billable.Engine.Tweens;
using Billable.Firm.Hud.MenuStack;

namespace Billable.Firm.Menus.Staff;

/// <summary>Opens the staff menu.</summary>
public sealed class EmployeesMenuController : MenuController<EmployeesMenu>
{
    public override Sequence ShowMenu()
    {
        Menu.SetData();
        return base.ShowMenu();
    }

    public Sequence ScrollToEmployeeWidget(string type) => Menu.ScrollToEmployeeWidget(type);
}
