using Billable.Engine.Tweens;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Menus.Staff;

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
