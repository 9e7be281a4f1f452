/*
 * Reads the gem balance from the user's account and spends by asking the server.
 * SpendPremiumCurrency only starts the request, so the outcome reaches the game through the
 * listener, as a success or as an error.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server;

namespace Billable.Firm.Economy.Currencies;

/// <summary>The gems of the account. Only a reply from the server changes the balance.</summary>
public sealed class GemsController : IPremiumCurrencyController
{
    [Inject]
    private readonly UserController _user = null!;

    [Inject]
    private readonly CallFactory _calls = null!;

    [Inject]
    private readonly IPremiumCurrencyEventsListener _listener = null!;

    public string CurrencyType => CurrencyService.GEMS_CURRENCY;

    public bool CanAffordPremiumPrice(int amount) => GetPremiumAmount() >= amount;

    public int GetPremiumAmount() => _user.GetResourceAmount(CurrencyType);

    public void SpendPremiumCurrency(int amount)
    {
        var call = _calls.Create<CallUsePremium>();
        call.Amount = amount;
        // The total is read inside the callback, so the listener gets the balance as it stands
        // when the reply arrives, not when the request was made.
        call.Call(_ => _listener.OnGemsSpent(amount, GetPremiumAmount(), CurrencyType), OnRefused);
    }

    private void OnRefused(CallBase call)
    {
        _listener.OnGemsSpentError(GetPremiumAmount(), CurrencyType);
        Log.Warning("Currency premium resource provider response failed");
    }
}
