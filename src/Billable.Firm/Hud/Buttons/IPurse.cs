namespace Billable.Firm.Hud.Buttons;

/// <summary>What a buy button needs to know of the player's currencies.</summary>
// TODO: bind one that asks the currencies service: the money controller's CanAffordCurrencyPrice, and CanAffordPremiumPrice of
// the gems and of the lawyer tokens. Until then nothing can be afforded.
public interface IPurse
{
    /// <summary>A price in gems or tokens is always a whole number.</summary>
    bool CanAfford(eCurrencyType currency, double price);
}
