namespace Billable.Firm.Ui.Kit.Buttons;

/// <summary>What a buy button needs to know of the player's currencies.</summary>
public interface IPurse
{
    /// <summary>A price in gems or tokens is always a whole number.</summary>
    bool CanAfford(eCurrencyType currency, double price);
}
