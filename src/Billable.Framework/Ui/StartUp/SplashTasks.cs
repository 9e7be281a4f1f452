using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Framework.Core.Tasks;

namespace Billable.Framework.Ui.StartUp;

/// <summary>Puts the splash up.</summary>
public sealed class TaskShowSplashScreen : InstantTask
{
    [Inject]
    private readonly SplashScreen _splashScreen = null!;

    protected override void Run() => _splashScreen.Open();
}

/// <summary>Takes the splash down, if it is up, and completes when it has surely gone.</summary>
public sealed class TaskHideSplashScreen : RoutineTask
{
    protected override IEnumerable<Wait> Run()
    {
        if (Stage.Root.Find<SplashScreen>() is { } splash)
        {
            // A quick boot can be over before the splash has come in, and a menu in transition ignores a hide.
            yield return Wait.Until(() => !splash.IsTransitioning);
            splash.Hide();
        }

        yield return Wait.Seconds(1);
    }
}
