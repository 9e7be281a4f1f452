/*
 * Reads the token balance from the user's account and compares prices with it, a price equal to
 * the balance being affordable. Spending does nothing here, because the server takes the price.
 */
using Billable.Engine.Injection;
using Billable.Firm.Economy.Currencies;
using Billable.Framework.GameData.Users;

namespace Billable.Firm.People.Lawyers.Gacha;

/// <summary>The lawyer tokens on the player's account. Only the server changes them.</summary>
public sealed class LawyerTokenController : IPremiumCurrencyController
{
    [Inject]
    private readonly UserController _user = null!;

    public string CurrencyType => CurrencyService.TOKENS_CURRENCY;

    public int GetPremiumAmount() => _user.GetResourceAmount(CurrencyType);

    public bool CanAffordPremiumPrice(int amount) => GetPremiumAmount() >= amount;

    public void SpendPremiumCurrency(int amount) { }
}
