/*
 * Opens the popup on one attribute of a lawyer, passing on the lawyer, the attribute and the
 * action type before the inherited ShowMenu runs.
 */
using Billable.Firm.Hud.MenuStack;
using Billable.Firm.People.Attributes;
using Billable.Firm.People.LawyerEvents;
using Billable.Firm.People.Lawyers;

namespace Billable.Firm.Menus.Lawyers.Talks.Talents;

public sealed class DoctorAttributePopupController : MenuController<DoctorAttributePopup>
{
    public void ShowMenu(LawyerController lawyer, AttributeModel attribute, eAttributeActionType actionType)
    {
        Menu.SetData(lawyer, attribute, actionType);
        ShowMenu();
    }
}
