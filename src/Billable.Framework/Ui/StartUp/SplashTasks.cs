using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Framework.Core.Tasks;

namespace Billable.Framework.Ui.StartUp;

/// <summary>Puts the splash up.</summary>
public sealed class TaskShowSplashScreen : Task
{
    [Inject] private readonly SplashScreen _splashScreen = null!;

    protected override void DoStart()
    {
        _splashScreen.Open();
        Complete();
    }
}

/// <summary>Takes the splash down, if it is up, and completes when it has surely gone.</summary>
public sealed class TaskHideSplashScreen : Task
{
    protected override void DoStart() => StartRoutine(Hide());

    private IEnumerable<Wait> Hide()
    {
        if (Stage.Root.Find<SplashScreen>() is { } splash)
        {
            // A quick boot can be over before the splash has come in, and a menu in transition ignores a hide.
            yield return Wait.Until(() => !splash.IsTransitioning);
            splash.Hide();
        }

        yield return Wait.Seconds(1);
        Complete();
    }
}

/// <summary>The point of the boot after which all assets are at hand. They ship with the game, so it has nothing to fetch.</summary>
public sealed class TaskLoadBundles : Task;
