using Billable.Firm.People.Lawyers;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Menus.Lawyers.Cards;

/// <summary>Opens a lawyer's card with the option of whoever asks.</summary>
public sealed class LawyerInfoPopupController : MenuController<LawyerInfoPopup>
{
    /// <param name="isFiring">Whether the option fires the lawyer.</param>
    public void ShowMenu(LawyerController lawyer, string optionText, ILawyerInfoPopupListener? listener, bool isFiring = false)
    {
        Menu.SetData(lawyer, optionText, listener, isFiring);
        ShowMenu();
    }

    public void TryHide()
    {
        if (IsVisible)
            HideMenu();
    }
}
