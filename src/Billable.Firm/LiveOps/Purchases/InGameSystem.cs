/*
 * Sends an offer to the server as a CallInGame and reports how it ended. Both Purchase overloads
 * store one callback and go through CommonPurchase, which marks the purchase as IN_PROCESS; the
 * reply sets the result, sends the analytics and then runs the callback.
 */
using Billable.Framework.GameData.Offers;
using Billable.Framework.Server;
using Billable.Framework.Server.Calls;
using Billable.Framework.Services.Analytics;

namespace Billable.Firm.LiveOps.Purchases;

/// <summary>Buys offers from the server, one at a time; a request made meanwhile is dropped.</summary>
public sealed class InGameSystem(CallFactory calls, IAnalyticsProvider analytics)
{
    private Action<CallInGame>? _onInGamePurchaseEnds;

    public InGameStaticModel? InGame { get; private set; }
    public PURCHASE_RESULT LastPurchaseResult { get; private set; } = PURCHASE_RESULT.SUCCESS;

    /// <summary>
    /// The result can be read here because it is set before the callback runs. The typed parameter
    /// of the lambda selects the other overload.
    /// </summary>
    public void Purchase(InGameStaticModel inGame, string context, Action<PURCHASE_RESULT> purchaseFinishedAction) =>
        Purchase(inGame, context, (CallInGame _) => purchaseFinishedAction(LastPurchaseResult));

    public void Purchase(InGameStaticModel inGame, string context, Action<CallInGame> onPurchaseEnds)
    {
        // The callback of a dropped request never runs. Returning before the assignment leaves the
        // purchase under way its own callback.
        if (LastPurchaseResult == PURCHASE_RESULT.IN_PROCESS)
            return;
        _onInGamePurchaseEnds = onPurchaseEnds;
        CommonPurchase(inGame, context);
    }

    /// <summary>Starts a purchase even while another is under way. Whoever asked for the last one hears how it ends.</summary>
    public void CommonPurchase(InGameStaticModel inGame, string context)
    {
        InGame = inGame;
        LastPurchaseResult = PURCHASE_RESULT.IN_PROCESS;
        RequestInGame(inGame, context);
    }

    private void RequestInGame(InGameStaticModel inGame, string context)
    {
        var call = calls.Create<CallInGame>();
        call.InGame = inGame.Id;
        // Success and failure share one handler, which tells them apart by IsOk.
        call.Call(OnEnded, OnEnded);

        void OnEnded(CallInGame _)
        {
            // Must change before the callback runs, or a purchase started from within it would be
            // dropped.
            LastPurchaseResult = call.IsOk ? PURCHASE_RESULT.SUCCESS : PURCHASE_RESULT.ERROR;
            if (call.IsOk)
                SendEvents(inGame, context);
            _onInGamePurchaseEnds?.Invoke(call);
        }
    }

    private void SendEvents(InGameStaticModel offer, string context)
    {
        analytics.SendEvent(new DesignEvent(offer.Id, categories: [context, "InGame"]));
        // The price is booked as taken and, below, what it bought as added; a missing resource
        // name is sent as empty text.
        analytics.SendEvent(
            new ResourceEvent(ResourceEvent.EType.Substraction, context, offer.Id, offer.Amount, offer.Resource ?? "")
        );
        analytics.SendEvent(
            new ResourceEvent(ResourceEvent.EType.Addition, context, offer.Id, offer.AmountResult, offer.ResultResource ?? "")
        );
    }
}
