using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Core.Tasks;
using Billable.Framework.Ui.StartUp;

namespace Billable.Firm.Boot.Tasks;

/// <summary>Lifts the curtain, which travel would otherwise keep over the welcome menu.</summary>
public sealed class TaskHideLoadingScreen : InstantTask
{
    [Inject]
    private readonly ZodUISystem _ui = null!;

    protected override void Run() => _ui.LoadingScreen.Hide();
}

/// <summary>Keeps the top bar away, or lets it back with all its counters. The game does not use it.</summary>
public sealed class TaskBlockShowHeader : InstantTask
{
    [Inject]
    private readonly ZodUISystem _ui = null!;

    public bool Show { get; set; }

    protected override void Run()
    {
        _ui.Header.SetBlockShow(!Show);
        if (Show)
            _ui.Header.Show(HeaderCounters.All);
        else
            _ui.Header.Hide();
    }
}

/// <summary>Shows the top bar and the main menu, unless a tutorial has the screen.</summary>
public sealed class TaskShowMainMenu : Task
{
    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly ZodTutorialsHelper _tutorialGate = null!;

    protected override void DoStart()
    {
        if (_tutorialGate.IsAnyTutorialRunning)
        {
            Complete();
            return;
        }

        _ui.Header.Refresh();
        _ui.Header.Show(HeaderCounters.All);
        _ui.ShowMainMenu(() =>
        {
            // Later, tutorials start when a menu closes or a case ends. A firm that cannot go on without a lesson may see
            // neither.
            _tutorialGate.TryStartTutorialAfterMenuCloses();
            Complete();
        });
    }
}

/// <summary>Notes in the log when nothing covers the HUD any longer, which is where start-up is timed to.</summary>
public sealed class TaskReportReady : Task
{
    public const string Message = "Ready to play.";

    [Inject]
    private readonly SplashScreen _splash = null!;

    protected override void DoStart() => StartRoutine(Report());

    private IEnumerable<Wait> Report()
    {
        yield return Wait.Until(() => !_splash.Node.IsActiveInTree);
        Log.Info(Message);
        Complete();
    }
}
