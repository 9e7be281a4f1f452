/*
 * Two server calls that spend from the account, each bound to its own path. Their properties only
 * add request parameters, so they have to be set before the call is sent.
 */
using Billable.Framework.Server;

namespace Billable.Firm.Economy.Currencies;

/// <summary>Spends gems.</summary>
public sealed class CallUsePremium() : CallPlayerState("/User/UsePremium")
{
    public int Amount
    {
        set => AddParameter("amount", value);
    }
}

/// <summary>Spends the named currency of the account.</summary>
public sealed class CallUsePremiumName() : CallPlayerState("/User/UsePremiumName")
{
    public const int ERROR_NOT_ENOUGH_RESOURCES = 20000;
    public const int ERROR_NOT_PREMIUM_RESOURCE = 20001;

    public string Currency
    {
        set => AddParameter("currency", value);
    }
    public int Amount
    {
        // Goes in as text, whereas CallUsePremium passes the number itself.
        set => AddParameterAsText("amount", value);
    }
}
