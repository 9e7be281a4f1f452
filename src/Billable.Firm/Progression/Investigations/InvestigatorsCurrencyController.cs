/*
 * Presents the user's investigators as a premium currency whose amount is read from the account at
 * each call.
 */
using Billable.Engine.Injection;
using Billable.Firm.Economy.Currencies;
using Billable.Framework.GameData.Users;

namespace Billable.Firm.Progression.Investigations;

/// <summary>The investigators on the player's account. They are workers, so they are never spent.</summary>
public sealed class InvestigatorsCurrencyController : IPremiumCurrencyController
{
    /// <summary>
    /// Also the key under which InvestigationSystem subscribes to changes, so both must keep using
    /// the same text.
    /// </summary>
    public const string CURRENCY_ID = "investigators";
    public const int MAX_INVESTIGATORS = 4;

    [Inject]
    private readonly UserController _user = null!;

    public string CurrencyType => CURRENCY_ID;

    public bool CanAffordPremiumPrice(int amount) => GetPremiumAmount() >= amount;

    public int GetPremiumAmount() => _user.GetResourceAmount(CURRENCY_ID);

    /// <summary>
    /// Since nothing is deducted, two investigators can meet a price of 2 again and again.
    /// </summary>
    public void SpendPremiumCurrency(int amount) { }
}
