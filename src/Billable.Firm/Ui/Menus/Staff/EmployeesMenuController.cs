using Billable.Engine.Tweens;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Menus.Staff;

/// <summary>Opens the staff menu.</summary>
public sealed class EmployeesMenuController : MenuController<EmployeesMenu>
{
    public override Sequence ShowMenu()
    {
        Menu.Refresh();
        return base.ShowMenu();
    }

    /// <summary>Opens the menu on one kind of staff.</summary>
    public void ShowMenu(string type) => ShowMenu().OnComplete(() => ScrollToEmployeeWidget(type));

    public Sequence ScrollToEmployeeWidget(string type) => Menu.ScrollToEmployeeWidget(type);
}
