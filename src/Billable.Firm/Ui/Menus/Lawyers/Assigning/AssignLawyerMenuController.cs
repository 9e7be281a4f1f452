using Billable.Firm.People.Lawyers;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Ui.Menus.Lawyers.Hiring;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Menus.Lawyers.Assigning;

/// <summary>Hears who was put into the office.</summary>
public interface IAssignLawyerMenuListener
{
    void OnAssigned(LawyerController newLawyer);
}

/// <summary>Puts the chosen lawyer into an office, in place of whoever works there, and closes.</summary>
public sealed class AssignLawyerMenuController(LawyerSystemUIAdapter adapter)
    : MenuController<AssignLawyerMenu>,
        ILawyerDraftStaffSubMenuListener
{
    private OfficeRoomController _officeRoom = null!;
    private IAssignLawyerMenuListener? _listener;

    public void Show(OfficeRoomController officeRoom, IAssignLawyerMenuListener? listener)
    {
        _officeRoom = officeRoom;
        _listener = listener;
        Menu.LawyerDraftStaffSubMenu.SetData(adapter.HiredLawyers, this);
        ShowMenu();
    }

    /// <summary>Whoever has this very office cannot be moved to it.</summary>
    public bool Lists(LawyerController lawyer) => lawyer.Office != _officeRoom;

    public bool OnAssign(LawyerController lawyer) => Assign(lawyer, adapter.AssignLawyerToOfficeRoom);

    public bool OnReAssign(LawyerController lawyer) => Assign(lawyer, adapter.ReAssignLawyerToOfficeRoom);

    public void OnPostHide() => HideMenu();

    private bool Assign(LawyerController lawyer, Action<OfficeRoomController, LawyerController> move)
    {
        move(_officeRoom, lawyer);
        _listener?.OnAssigned(lawyer);
        return true;
    }
}
