/*
 * Binds an emergency to the popup before showing it, and once it has closed after a confirmation,
 * opens the emergencies menu.
 */
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Menus.Emergencies;

/// <summary>Announces an emergency, and leads on to its menu.</summary>
public sealed class EmergencyReadyPopupController(IEmergenciesSystem emergencies)
    : MenuController<EmergencyReadyPopup>,
        IEmergencyReadyPopupEventsListener
{
    public void ShowMenu(EmergencyController emergency)
    {
        Menu.SetData(emergency);
        ShowMenu();
    }

    public void OnPopupCloseRequested() => HideMenu();

    public void OnPopupClosed(bool showEmergencyMenu)
    {
        if (!showEmergencyMenu)
            return;

        // The emergency can be gone by now. The popup has held back the main menu, so it has to be
        // brought back here.
        if (emergencies.CurrentEmergency is null)
            UISystem.ShowMainMenu();
        else
            UISystem.EmergenciesMenuController.ShowMenu();
    }
}
