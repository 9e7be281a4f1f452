using System.Globalization;

namespace Billable.Firm.LiveOps.Shop;

/// <summary>A product as the store describes it.</summary>
public sealed record NativeInApp(
    string Sku,
    string Title,
    string Description,
    string PriceText,
    string CurrencySymbol,
    string CurrencyCode,
    float PriceValue
)
{
    /// <summary>The store's own text, except in Japanese, where it is written anew with the narrow yen sign.</summary>
    public string GetPrice(string deviceLanguage) =>
        deviceLanguage.Split('-')[0] == "ja" ? "¥" + PriceValue.ToString("N0", CultureInfo.InvariantCulture) : PriceText;
}
