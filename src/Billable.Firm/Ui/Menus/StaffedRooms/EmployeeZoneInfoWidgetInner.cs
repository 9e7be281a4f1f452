/*
 * Shows in one line who works at a station, or that the post is vacant, with a button to hire.
 * SetData copies what it needs from the station and keeps no reference to it, so the owner calls
 * it again whenever something may have changed. There is no separate refresh.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Menus.Staff;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.StaffedRooms;

/// <summary>One line on who works at a station: portrait, name and post.</summary>
public sealed class EmployeeZoneInfoWidgetInner : BaseWidget
{
    [Inject]
    private readonly UIEmployeesAdapter _employees = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    private Image _portrait = null!;
    private Label _name = null!;
    private Label _post = null!;
    private Label _vacant = null!;
    private ZodButtonBase _hire = null!;
    /// <summary>
    /// Kept for the hire button, which is wired once but must follow the station last shown.
    /// </summary>
    private string _workerType = "";

    public static EmployeeZoneInfoWidgetInner Build()
    {
        // Created first, so that the layout can store its parts in the fields.
        var line = new EmployeeZoneInfoWidgetInner();
        var lines = Lines(line._name = Heading(), line._post = Caption(), line._vacant = Caption("UI_STATION_VACANT"));
        line._hire = Button("Worker_Hire", Theme.Action, ButtonText("UI_EMPLOYEES_HIRE"));
        return Row(Portrait(line._portrait = Icon(), IconSize.Normal + Space.Normal), lines.Flex(), line._hire)
            .Named("Worker")
            .As(line);
    }

    public void SetData(ZodEmployeeZoneController station)
    {
        var post = _employees.GetEmployeePost(station);
        _portrait.Sprite = _employees.GetEmployeeIcon(station);
        _name.Text = _employees.GetEmployeeName(station);
        // An empty post would read "()", so the next line hides the label then.
        _post.Text = $"({post})";
        _post.Node.Active = post.Length > 0;
        _vacant.Node.Active = !UIEmployeesAdapter.HasAssignedEmployee(station);
        // The button shows exactly when the vacancy caption does.
        _hire.Node.Active = _vacant.Node.Active;
        _workerType = station.ZodModel.ZodStaticModel.WorkerType;
    }

    /// <summary>
    /// Reads the field at the click, so calling SetData again needs no new wiring.
    /// </summary>
    protected override void InitializeInternal() => Wire(_hire, () => _ui.EmployeesMenuController.ShowMenu(_workerType));
}
