/*
 * Passes a purchase to InGameSystem and turns its result into one of two callbacks: SUCCESS runs
 * onSuccess, any other result onError, and neither runs if the request is dropped because another
 * is in process.
 */
namespace Billable.Firm.LiveOps.Purchases;

/// <summary>Buys an offer without covering the screen.</summary>
public interface IInGameEventsListener
{
    void OnInGamePurchased(VendrelInGameStaticModel inGameModel, string context, Action? onSuccess, Action? onError);
}

/// <inheritdoc/>
public sealed class InGameEventsListener(InGameSystem offers) : IInGameEventsListener
{
    public void OnInGamePurchased(VendrelInGameStaticModel inGameModel, string context, Action? onSuccess, Action? onError) =>
        offers.Purchase(
            inGameModel,
            context,
            (PURCHASE_RESULT result) => (result == PURCHASE_RESULT.SUCCESS ? onSuccess : onError)?.Invoke()
        );
}
