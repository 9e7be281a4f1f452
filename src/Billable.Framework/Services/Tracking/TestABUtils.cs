using System.Globalization;

namespace Billable.Framework.Services.Tracking;

/// <summary>Values that an A/B test may change. The local stand-in runs no tests, so the defaults hold.</summary>
public sealed class TestABUtils
{
    public int MinSessionToShowSales { get; private set; } = 3;

    /// <summary>For the analytics service to call when it has new values. One that is no whole number is ignored.</summary>
    public void OnRemoteConfigLoaded(IReadOnlyDictionary<string, string> values)
    {
        if (int.TryParse(values.GetValueOrDefault("sales_ses"), CultureInfo.InvariantCulture, out var sessions))
            MinSessionToShowSales = sessions;
    }
}
