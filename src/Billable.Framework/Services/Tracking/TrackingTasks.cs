using System.Globalization;
using Billable.Engine.Injection;
using Billable.Framework.Core.Tasks;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server;
using Billable.Framework.Services.Analytics;

namespace Billable.Framework.Services.Tracking;

/// <summary>Sets the attribution service up.</summary>
public sealed class TaskInitializeAttribution : InstantTask
{
    [Inject]
    private readonly AttributionAnalyticsProvider _attribution = null!;

    protected override void Run() => _attribution.Initialize();
}

/// <summary>Starts the attribution service, once it is set up.</summary>
public sealed class TaskStartAttribution : InstantTask
{
    [Inject]
    private readonly AnalyticsController _analytics = null!;

    protected override void Run() => _analytics.StartAttributionAnalytics();
}

/// <summary>After the login, tells every analytics service who is playing, and offers the day's first balances for attribution.</summary>
public sealed class TaskTrackAppLaunch : InstantTask
{
    [Inject]
    private readonly IAnalyticsProvider _analytics = null!;

    [Inject]
    private readonly IGameStaticModel _staticModel = null!;

    [Inject]
    private readonly UserModel _userModel = null!;

    [Inject]
    private readonly UserController _user = null!;

    [Inject]
    private readonly AttributionAnalyticsProvider _attribution = null!;

    protected override void Run()
    {
        _analytics.SetUserId(Secrets.AliasOf(_staticModel.LocalUserId));
        if (_userModel.IsfirstSessionOfDay)
            _attribution.SendEvent(new DesignEvent("SESSION", Balances(), value: 0));
    }

    private Dictionary<string, string> Balances() =>
        _staticModel.Resources.ToDictionary(id => id, id => _user.GetResourceAmount(id).ToString(CultureInfo.InvariantCulture));
}

/// <summary>After the login, tells the crash reporter who is playing.</summary>
public sealed class TaskSetCrashReportUserID : InstantTask
{
    [Inject]
    private readonly ICrashReporter _crashes = null!;

    [Inject]
    private readonly UserModel _userModel = null!;

    protected override void Run() => _crashes.SetUserId(Secrets.AliasOf(_userModel.IdUser));
}
