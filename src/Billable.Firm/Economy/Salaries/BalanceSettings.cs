namespace Billable.Firm.Economy.Salaries;

/// <summary>How a designer's tools show the prices of packs. The game itself always shows the store's own text.</summary>
public sealed class BalanceSettings
{
    public enum eCurrency
    {
        EUR,
        USD,
    }

    public bool ShowRealPriceInEditor { get; init; }

    public eCurrency Currency { get; init; }
}
