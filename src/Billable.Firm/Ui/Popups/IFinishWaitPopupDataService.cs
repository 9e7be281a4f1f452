namespace Billable.Firm.Ui.Popups;

/// <summary>What a feature supplies to fill and drive the <see cref="FinishWaitPopup"/>.</summary>
public interface IFinishWaitPopupDataService
{
    /// <summary>Chooses the job to show. Called once per opening, before anything else.</summary>
    void SetUp();

    string GetPopupTitle();

    string GetPopupDescription();

    string GetElementName();

    string GetPurchaseButtonText();

    /// <summary>In gems.</summary>
    int GetInstantFinishPrice();

    float GetWaitTimeLeft();

    /// <summary>From 0 to 1.</summary>
    float GetWaitProgress();

    bool IsPurchaseBuildersButtonVisible();

    /// <summary>The job ran out while the popup was open. The service is expected to close the popup.</summary>
    void OnWaitTimeFinished();

    void OnFinishButtonClicked();

    void OnGoToBuildersShopButtonClicked();
}
