/*
 * Hands the event to the popup and then opens it. SetData has to come first, because the scene
 * that starts on showing plays from the state it prepares.
 */
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.People.Lawyers.Events;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Menus.Lawyers.Events.Attributes;

/// <summary>Announces that a lawyer has gained or lost an attribute.</summary>
public sealed class DoctorAttributePopupController : MenuController<DoctorAttributePopup>
{
    public void ShowMenu(LawyerController lawyer, AttributeModel attribute, eAttributeActionType actionType)
    {
        Menu.SetData(lawyer, attribute, actionType);
        ShowMenu();
    }
}
