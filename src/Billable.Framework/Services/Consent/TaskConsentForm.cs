/*
 * Runs consent as a chain of callbacks: update the consent information, then show the form if one
 * is required. An error at either step opens the popup, and each path ends in Complete.
 */
using Billable.Engine.Injection;
using Billable.Framework.Core.Tasks;

namespace Billable.Framework.Services.Consent;

/// <summary>Settles the player's consent. When the service fails, the player is told and the game starts without it.</summary>
public sealed class TaskConsentForm : Task
{
    [Inject]
    private readonly IConsentProvider _consent = null!;

    [Inject]
    private readonly ConsentErrorPopup _popup = null!;

    protected override void DoStart() => _consent.UpdateConsentInformation(isUnderAgeOfConsent: false, OnConsentInfoUpdated);

    private void OnConsentInfoUpdated(FormError? updateError)
    {
        if (updateError is not null)
        {
            // Complete goes in as the popup's callback, so the task waits for the dismissal.
            ShowConsentError(updateError, "Error on update Consent information: Error code ", Complete);
            return;
        }

        _consent.LoadAndShowFormIfRequired(formError =>
        {
            // No callback here, because Complete runs just below either way; passing it too would
            // call it twice.
            if (formError is not null)
                ShowConsentError(formError, "Error on load and show : Error code ", onClosed: null);
            Complete();
        });
    }

    private void ShowConsentError(FormError error, string message, Action? onClosed) =>
        _popup.ShowWithMessage(FormattableString.Invariant($"{message}{error.ErrorCode} {error.Message}"), onClosed);
}
