using Billable.Engine.StateMachines;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Tutorials.Actions;

/// <summary>
/// Gives the buttons of one post in the staff menu names by which a script can point at them. The game does not use it.
/// </summary>
public sealed class GetEmployeeHireWidget(ZodUISystem ui) : TutorialAction
{
    public required string EmployeeType { get; set; }

    public string NewHireButtonName { get; set; } = "";

    public string NewFireButtonName { get; set; } = "";

    public MachineEvent OnWidgetNotFound { get; set; }

    protected override void OnEnter()
    {
        if (ui.EmployeesMenuController.Menu.GetHireWidget(EmployeeType) is not { } widget)
        {
            Send(OnWidgetNotFound);
            return;
        }

        if (NewHireButtonName.Length > 0)
            widget.HireButton.Node.Name = NewHireButtonName;
        if (NewFireButtonName.Length > 0)
            widget.FireButton.Node.Name = NewFireButtonName;
    }
}
