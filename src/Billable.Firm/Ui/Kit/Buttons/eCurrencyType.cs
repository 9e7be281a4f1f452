namespace Billable.Firm.Ui.Kit.Buttons;

/// <summary>What a price is paid in.</summary>
public enum eCurrencyType
{
    MONEY,
    GEMS,
    TOKENS,
}
