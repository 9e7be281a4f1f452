namespace Billable.Firm.Menus.Lawyers.Talks.Talents;

public sealed class DoctorAttributePopupController : MenuController<DoctorAttributePopup>
{
    public void ShowMenu(LawyerController lawyer, AttributeModel attribute, eAttributeActionType actionType)
    {
        Menu.SetData(lawyer, attribute, actionType);
        ShowMenu();
    }
}
