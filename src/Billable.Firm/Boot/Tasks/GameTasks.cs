using Billable.Engine;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Storage;
using Billable.Engine.Timing;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Economy.TimeAway;
using Billable.Firm.Progression.Reputation;
using Billable.Firm.Reporting;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Core.Tasks;
using Billable.Framework.GameData.Saves;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Services.Push;
using Billable.Modules.Cities;

namespace Billable.Firm.Boot.Tasks;

/// <summary>Sets every system up. The save must have been read.</summary>
public sealed class TaskInitializeGame : InstantTask
{
    [Inject]
    private readonly GameSystem _game = null!;

    protected override void Run() => _game.Initialize();
}

/// <summary>Starts play on the restored state: after the welcome menu, or behind it once the player is elsewhere.</summary>
public sealed class TaskStartGame(TaskSimulateOffline away) : RoutineTask
{
    [Inject]
    private readonly GameSystem _game = null!;

    [Inject]
    private readonly Application _application = null!;

    [Inject]
    private readonly SaveGate _gate = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly Clock _clock = null!;

    // The menu leads to the shop, which sells hours of work. The wait for the menu must not use them up.
    private bool IsPlayerElsewhere => _application.IsMinimised || _ui.ShopMenuController.IsOpen;

    protected override IEnumerable<Wait> Run()
    {
        var secondsHeldUp = 0.0;

        // Saving begins once the firm has caught up, which is all that play needs.
        while (!away.IsCompleted && !(_gate.IsOpen && IsPlayerElsewhere))
        {
            yield return Wait.NextFrame;
            secondsHeldUp += _clock.DeltaTime;
        }

        if (secondsHeldUp >= FramePacer.SecondsUntilAway)
            away.CatchUpOn((int)secondsHeldUp);
        _game.StartGame();
        Log.Info("The firm is open.");
    }
}

/// <summary>Stops ticking.</summary>
public sealed class TaskPauseGame : InstantTask
{
    [Inject]
    private readonly GameSystem _game = null!;

    protected override void Run() => _game.Pause();
}

/// <summary>Works the reputation level out from the restored stars.</summary>
public sealed class TaskRefreshReputation : InstantTask
{
    [Inject]
    private readonly IReputationSystem _reputation = null!;

    protected override void Run() => _reputation.Refresh();
}

/// <summary>Points the camera at the loaded building.</summary>
public sealed class TaskSetupCurrentOfficeCameraBounds : InstantTask
{
    [Inject]
    private readonly ICitySystem _cities = null!;

    protected override void Run() => _cities.CurrentLoadedCity?.View?.SetupCameraBounds();
}

/// <summary>Saves the game and takes it down before its scene is left.</summary>
public sealed class TaskDisposeGame : AsyncTask
{
    [Inject]
    private readonly GameSystem _game = null!;

    [Inject]
    private readonly PushMessagingController _push = null!;

    [Inject]
    private readonly Departure _departure = null!;

    protected override async Future Run()
    {
        _game.Pause();
        try
        {
            await _departure.FinishCalls();
            _game.SaveGame(false);
            await _game.Dispose();
        }
        catch (Exception error)
        {
            // The scene is about to go anyway; an open task would strand the player in it.
            Log.Error(error);
        }

        _push.Dispose();
    }
}

/// <summary>Reports the starting gems, once, during the first minutes of a new account.</summary>
public sealed class TaskSendInitialAnalytics : InstantTask
{
    public const string INITIAL_ANALYTIC_PLAYER_PREFS_INDEX = "bed47fcae58f31875457f2730998cd5f";

    private const int FirstSessionSeconds = 300;

    [Inject]
    private readonly ITimeProvider _clock = null!;

    [Inject]
    private readonly UserController _user = null!;

    [Inject]
    private readonly Preferences _preferences = null!;

    [Inject]
    private readonly IAnalyticsProvider _analytics = null!;

    protected override void Run()
    {
        DontRunAgain = true;
        if (
            _preferences.GetInt(INITIAL_ANALYTIC_PLAYER_PREFS_INDEX) != 0
            || _clock.Time - _user.Model.FirstSession >= FirstSessionSeconds
        )
            return;

        var gems = _user.GetResourceAmount(CurrencyService.GEMS_CURRENCY);
        _analytics.SendEvent(new GainHardCoinEvent(GainHardCoinEvent.eGainHardCoinType.START, "Start", gems));
        _preferences.SetInt(INITIAL_ANALYTIC_PLAYER_PREFS_INDEX, 1);
    }
}
