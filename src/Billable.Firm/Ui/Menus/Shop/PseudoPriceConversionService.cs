namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>The one place that every store price passes on its way to the screen.</summary>
public sealed class PseudoPriceConversionService
{
    public string TryConvertToRealPrice(string pseudoPrice) => pseudoPrice;
}
