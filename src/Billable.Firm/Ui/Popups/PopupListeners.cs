namespace Billable.Firm.Ui.Popups;

/// <summary>Hears the button of the <see cref="GenericPopup"/>.</summary>
public interface IGenericPopupEventsListener
{
    void OnConfirmButtonClicked();
}

/// <summary>Hears the buttons of the <see cref="BinaryChoicePopup"/>.</summary>
public interface IBinaryChoicePopupEventsListener
{
    void OnConfirmButtonClicked();

    void OnRejectButtonClicked();
}

/// <summary>Hears the button of the <see cref="NewVersionZentor2Popup"/>.</summary>
public interface INewVersionZentor2PopupEventListener
{
    void OnContinueButtonClicked();
}
