/*
 * Answers the finish-wait popup with fixed values and ignores its callbacks, so the time left
 * stays at 754 and the progress at 0.4 for as long as the popup is open.
 */
using Billable.Firm.Ui.Popups;

namespace Billable.DevTools.Gallery;

/// <summary>A made-up job for the finish-wait popup.</summary>
internal sealed class BusyBuilders : IFinishWaitPopupDataService
{
    public string GetPopupTitle() => "Builders are busy";

    public string GetPopupDescription() => "Every team is on a job. This one ends first.";

    public string GetElementName() => "Divorce Office 1";

    public string GetPurchaseButtonText() => "Hire more builders";

    public int GetInstantFinishPrice() => 12;

    public float GetWaitTimeLeft() => 754;

    public float GetWaitProgress() => 0.4f;

    public bool IsPurchaseBuildersButtonVisible() => true;

    public void SetUp() { }

    public void OnWaitTimeFinished() { }

    public void OnFinishButtonClicked() { }

    public void OnGoToBuildersShopButtonClicked() { }
}
