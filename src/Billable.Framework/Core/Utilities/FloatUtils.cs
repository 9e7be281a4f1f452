namespace Billable.Framework.Core.Utilities;

/// <summary>For amounts of money that are worked out from a value in single precision.</summary>
public static class FloatUtils
{
    private const float DecimalLimit = 7.9e28f;

    /// <summary>
    /// The number that the value was written as. A float has seven good digits, and widened directly, its error shows in a large
    /// amount: 22,100,001 for 85 % of 26,000,000.
    /// </summary>
    public static double Widen(this float value) => Math.Abs(value) < DecimalLimit ? (double)(decimal)value : value;
}
