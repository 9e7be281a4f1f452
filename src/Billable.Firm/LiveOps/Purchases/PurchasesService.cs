/*
 * Sends purchases to the server behind the loading popup and gives the outcome back through
 * callbacks. Each kind of purchase first shows the popup and makes its call once that is complete.
 * The reply then goes to ProcessResponse, which hides the popup, runs the callback and saves, or
 * to ProcessErrorResponse, which hides it and runs the callback without saving. Offers go through
 * InGameSystem, while gems, tokens and other calls are sent from here.
 */
using System.Diagnostics.CodeAnalysis;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tweens;
using Billable.Firm.Data.Design;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Ui.Stack;
using Billable.Framework.GameData.Offers;
using Billable.Framework.GameData.Saves;
using Billable.Framework.Server;
using Billable.Framework.Server.Calls;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Ui;

namespace Billable.Firm.LiveOps.Purchases;

/// <summary>The one way to spend gems and lawyer tokens. The loading popup covers the call; callbacks run once it has gone.</summary>
public sealed class PurchasesService
{
    /// <summary>
    /// The result code that sends an offer's reply to the cancel callback instead of the error
    /// path.
    /// </summary>
    private const int Cancelled = -1;

    [Inject]
    private readonly CallFactory _calls = null!;

    [Inject]
    private readonly ICurrencyService _currencies = null!;

    [Inject]
    private readonly ZodCurrencyEventListener _currencyListener = null!;

    [Inject]
    private readonly CurrencyAnalyticsService _analytics = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly StoreCatalogue _store = null!;

    [Inject]
    private readonly InGameSystem _offers = null!;

    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly ISaveService _saves = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    /// <summary>With too few gems, a popup says so and neither callback runs.</summary>
    public void SpendPremiumCurrency(
        string currency,
        int amount,
        string itemType,
        string itemId,
        Action? successResponse = null,
        Action? failResponse = null
    )
    {
        // An unknown currency fails at once, before any popup is shown or call is made.
        if (!TryGetController(currency, out var controller))
        {
            Log.Error($"Could not find any controller for currency {currency}");
            failResponse?.Invoke();
        }
        else if (currency == CurrencyService.GEMS_CURRENCY && !controller.CanAffordPremiumPrice(amount))
        {
            // Only gems are checked beforehand; a spend of tokens goes to the server without this
            // check.
            _ui.NotEnoughGemsPopupController.ShowMenu();
        }
        else
        {
            _ui.LoadingPopupController.ShowMenu().OnComplete(Spend);
        }

        void Spend()
        {
            var call = _calls.Create<CallUsePremiumName>();
            call.Currency = currency;
            call.Amount = amount;
            call.Call(OnSpent, _ => ProcessErrorResponse(failResponse));
        }

        void OnSpent(CallBase call)
        {
            // The caller's callback runs first, so it comes before the currency listener's refresh
            // and the analytics event.
            ProcessResponse(successResponse);
            _currencyListener.Refresh();
            _analytics.SendEvent(ResourceEvent.EType.Substraction, itemType, itemId, amount, currency);
        }
    }

    /// <summary>
    /// Gives false and a null controller for null and for any currency other than gems and tokens.
    /// </summary>
    public bool TryGetController(string? currencyType, [NotNullWhen(true)] out IPremiumCurrencyController? controller)
    {
        controller = currencyType switch
        {
            CurrencyService.GEMS_CURRENCY => _currencies.GemsController,
            CurrencyService.TOKENS_CURRENCY => _currencies.LawyerTokenController,
            _ => null,
        };
        return controller is not null;
    }

    public void PurchaseInGame(
        InGameData inGameData,
        Action? successResponse,
        Action? failResponse = null,
        Action? cancelResponse = null
    )
    {
        _ui.LoadingPopupController.ShowMenu()
            .OnComplete(() =>
            {
                // The offer is looked up only once the popup is shown, so an unknown id also ends
                // by hiding it and running failResponse.
                if (GetInGame(inGameData.Id) is { } offer)
                    _offers.Purchase(offer, inGameData.Context, OnEnded);
                else
                    ProcessErrorResponse(failResponse);
            });

        void OnEnded(CallInGame call)
        {
            // A cancelled purchase takes the same path as a successful one, with its own callback,
            // so it also forces a save. Of the other results, only RESULT_CALL_ERROR runs
            // failResponse; the rest just hide the popup.
            if (call.IsOk || call.Result == Cancelled)
                ProcessResponse(call.IsOk ? successResponse : cancelResponse);
            else
                ProcessErrorResponse(call.Result == (int)CallBase.eResult.RESULT_CALL_ERROR ? failResponse : null);
        }
    }

    public InGameStaticModel? GetInGame(string id) => _design.GetInGame(id);

    /// <summary>
    /// The store's price comes first, then the design's: a Pseudoprice of 5 reads "5$". A product
    /// that neither knows shows "-".
    /// </summary>
    public string GetInAppPrice(string inAppSKU) =>
        _store.FindPrice(inAppSKU) ?? (_design.InApps.TryGetValue(inAppSKU, out var pack) ? $"{pack.Pseudoprice}$" : "-");

    /// <summary>Sends any other call that takes something from the account, behind the loading popup.</summary>
    public void Send(CallBase call, Action successResponse, Action failResponse) =>
        _ui
            .LoadingPopupController.ShowMenu()
            .OnComplete(() => call.Call(_ => ProcessResponse(successResponse), _ => ProcessErrorResponse(failResponse)));

    public void ShowErrorPopup() =>
        _ui.GenericPopupController.ShowMenu(
            _texts.Get("UI_CONNECTION_ERROR_TITLE", TextSheets.Ui),
            _texts.Get("UI_PURCHASE_ERROR_DESCRIPTION", TextSheets.Ui),
            _texts.Get("UI_CONTINUE", TextSheets.Ui),
            showCloseButton: false
        );

    public void ProcessResponse(Action? response)
    {
        _ui.LoadingPopupController.HideAtOnce();
        response?.Invoke();
        // Comes after the callback, so that the save can include what the callback has changed. It
        // is also made when there is no callback.
        _saves.ForceSaveInRemote(null);
    }

    /// <summary>
    /// Unlike a success, this waits until the popup has finished hiding before the callback runs.
    /// </summary>
    public void ProcessErrorResponse(Action? response) =>
        _ui.LoadingPopupController.HideMenu().OnComplete(() => response?.Invoke());
}
