using Billable.Engine.Injection;
using Billable.Firm.Hud.MenuStack;
using Billable.Firm.Tutorials;
using Billable.Framework.Core.Tasks;

namespace Billable.Firm.Core.StartUp;

/// <summary>Lifts the curtain, which travel would otherwise keep over the welcome menu.</summary>
public sealed class TaskHideLoadingScreen : InstantTask
{
    [Inject] private readonly ZodUISystem _ui = null!;

    protected override void Run() => _ui.LoadingScreen.Hide();
}

/// <summary>Keeps the top bar away, or lets it back with all its counters.</summary>
public sealed class TaskBlockShowHeader : InstantTask
{
    [Inject] private readonly ZodUISystem _ui = null!;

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
    [Inject] private readonly ZodUISystem _ui = null!;
    [Inject] private readonly ZodTutorialsHelper _tutorialGate = null!;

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
            // Most tutorials wait for the main menu, and a firm that is stuck for want of one finishes no case that would start it.
            _tutorialGate.TryStartTutorialAfterMenuCloses();
            Complete();
        });
    }
}
