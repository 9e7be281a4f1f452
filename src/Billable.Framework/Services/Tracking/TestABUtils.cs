using System.Globalization;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;

namespace Billable.Framework.Services.Tracking;

/// <summary>The values in force until an A/B test changes them.</summary>
/// <param name="SalesSessions">The first session in which sales are shown.</param>
public sealed record TestABUtilsSettings(int SalesSessions = 1);

/// <summary>Values that an A/B test may change. They follow every update and are not saved.</summary>
public sealed class TestABUtils(TestABUtilsSettings settings, IRemoteConfigService remote) : IInitializable, IDisposable
{
    private const string SalesSessionsKey = "sales_ses";

    public int MinSessionToShowSales { get; private set; } = settings.SalesSessions;

    public void Initialize()
    {
        Log.Info("#TestAB# Subscribe to remote config");
        remote.Updated += OnRemoteConfigLoaded;
    }

    public void Dispose() => remote.Updated -= OnRemoteConfigLoaded;

    private void OnRemoteConfigLoaded()
    {
        Log.Info($"#TestAB# Remote config data: {string.Join(' ', remote.Values)}");
        Log.Info($"#TestAB# TestAB Id: {remote.TestId}");
        Log.Info($"#TestAB# TestAB Variant Id: {remote.VariantId}");
        LoadFromRemote();
    }

    private void LoadFromRemote()
    {
        if (int.TryParse(remote.Values.GetValueOrDefault(SalesSessionsKey), CultureInfo.InvariantCulture, out var sessions))
            MinSessionToShowSales = sessions;
    }
}
