using System.Security.Cryptography;
using System.Text;
using Billable.Engine.Injection;
using Billable.Framework.Core.Tasks;
using Billable.Framework.GameData;
using Billable.Framework.Services.Analytics;

namespace Billable.Framework.Services.Tracking;

/// <summary>Sets the attribution service up and starts it.</summary>
public sealed class TaskStartAttribution : InstantTask
{
    [Inject]
    private readonly AttributionAnalyticsProvider _attribution = null!;

    protected override void Run()
    {
        _attribution.Initialize();
        _attribution.StartAnalytics();
    }
}

/// <summary>After the login, tells every service who is playing: by a digest, since the user id itself logs in.</summary>
public sealed class TaskTrackAppLaunch : InstantTask
{
    [Inject]
    private readonly IAnalyticsProvider _analytics = null!;

    [Inject]
    private readonly IGameStaticModel _staticModel = null!;

    protected override void Run() =>
        _analytics.SetUserId(Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(_staticModel.LocalUserId))));
}
