/*
 * Shows the worker of a station, or a vacancy line when nobody is assigned. Build creates the
 * labels and hides nothing; SetData then fills them through the employees adapter and decides
 * which of them stay visible, so it has to run again when the assignment changes.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Staff;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Stations;

/// <summary>One line on who works at a station: portrait, name and post.</summary>
public sealed class EmployeeZoneInfoWidgetInner : BaseWidget
{
    [Inject]
    private readonly UIEmployeesAdapter _employees = null!;

    private Image _portrait = null!;
    private Label _name = null!;
    private Label _post = null!;
    private Label _vacant = null!;

    public static EmployeeZoneInfoWidgetInner Build()
    {
        var line = new EmployeeZoneInfoWidgetInner();
        var lines = Lines(line._name = Heading(), line._post = Caption(), line._vacant = Caption("UI_STATION_VACANT"));
        return Row(Portrait(line._portrait = Icon(), IconSize.Normal + Space.Normal), lines.Flex()).Named("Worker").As(line);
    }

    public void SetData(ZodEmployeeZoneController station)
    {
        var post = _employees.GetEmployeePost(station);
        _portrait.Sprite = _employees.GetEmployeeIcon(station);
        _name.Text = _employees.GetEmployeeName(station);
        _post.Text = $"({post})";
        // The test is on the bare post, since the label's text has its brackets even when the post
        // is empty and would show as "()".
        _post.Node.Active = post.Length > 0;
        _vacant.Node.Active = !UIEmployeesAdapter.HasAssignedEmployee(station);
    }
}
