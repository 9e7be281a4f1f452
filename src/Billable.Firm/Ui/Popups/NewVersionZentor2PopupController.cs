using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Popups;

/// <summary>Opens and closes the announcement of the new version.</summary>
public sealed class NewVersionZentor2PopupController
    : MenuController<NewVersionZentor2Popup>,
        INewVersionZentor2PopupEventListener
{
    public void OnContinueButtonClicked() => HideMenu();
}
