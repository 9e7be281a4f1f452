/*
 * Answers the lawyer tab and the vacancy notice for whichever office the menu holds. Assigning
 * opens the lawyer menu with this controller as listener, so the redraw waits for OnAssigned,
 * while removing a lawyer redraws at once.
 */
using Billable.Firm.People.Lawyers;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Ui.Menus.Lawyers.Assigning;
using Billable.Firm.Ui.Menus.Rooms;

namespace Billable.Firm.Ui.Menus.Offices;

/// <summary>Opens the office menu on a room, and answers the buttons of its lawyer tab.</summary>
public sealed class OfficeRoomMenuController(LawyersSystem lawyers)
    : ZoneMenuController<OfficeRoomMenu, OfficeRoomController>,
        ILawyerSubMenuListener,
        IAssignLawyerMenuListener
{
    public OfficeRoomController OfficeRoomController => Menu.Zone;

    public void OnAssignClicked() => UISystem.AssignLawyerMenuController.Show(OfficeRoomController, this);

    public void OnChangeClicked() => OnAssignClicked();

    public void OnRemoveClicked()
    {
        // An office that has no lawyer has nobody to free, but the menu is redrawn all the same.
        if (OfficeRoomController.Lawyer is { } lawyer)
            lawyers.FreeLawyerFromCurrentOffice(lawyer);
        Menu.Refresh();
    }

    public void OnAssigned(LawyerController newLawyer) => TryRefresh();
}
