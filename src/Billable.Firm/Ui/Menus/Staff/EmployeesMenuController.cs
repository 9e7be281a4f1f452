using Billable.Engine.Tweens;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Menus.Staff;

/// <summary>Opens the staff menu, and refreshes it when a new desk is ready.</summary>
public sealed class EmployeesMenuController : MenuController<EmployeesMenu>
{
    public override Sequence ShowMenu()
    {
        Menu.SetData();
        return base.ShowMenu();
    }

    /// <summary>Opens the menu on one kind of staff.</summary>
    public void ShowMenu(string type) => ShowMenu().OnComplete(() => ScrollToEmployeeWidget(type));

    public void TryRefresh()
    {
        if (IsVisible)
            Menu.Refresh();
    }

    public Sequence ScrollToEmployeeWidget(string type) => Menu.ScrollToEmployeeWidget(type);
}
