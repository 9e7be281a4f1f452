/*
 * Brings a court scene in over the running game and takes it out again. Both directions are
 * written as lazy steps and handed to BehindLoadingScreen, which runs them once the screen has
 * finished covering the view.
 */
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Core.Scenes;

namespace Billable.Firm.World.Travel;

/// <summary>
/// Loads a court scene on top of the game, and unloads it, behind the loading screen. The game does not use it.
/// </summary>
public sealed class ZodTravelToCourtService(Kernel kernel, SceneLoader scenes, RoutineRunner routines, ZodUISystem ui)
{
    /// <summary>
    /// Set once a court has been entered and cleared after its unloading; while null,
    /// UnloadCurrentCourt completes at once.
    /// </summary>
    private SceneModel? _currentCourtLoaded;

    public Future TravelToCourtScene(string courtSceneName) => BehindLoadingScreen(Enter(courtSceneName));

    public Future UnloadCurrentCourt() => _currentCourtLoaded is { } court ? BehindLoadingScreen(Leave(court)) : Future.Completed;

    private IEnumerable<Wait> Enter(string sceneName)
    {
        var court =
            kernel.Settings.GetSceneByName(sceneName) ?? throw new ArgumentException($"There is no court named '{sceneName}'.");
        yield return Wait.For(scenes.LoadScene(court));
        // A scene without a controller yields an empty routine, so there is nothing to wait for.
        yield return Wait.For(kernel.ControllerOf(court)?.EnterAndWait() ?? []);
        _currentCourtLoaded = court;
    }

    private IEnumerable<Wait> Leave(SceneModel court)
    {
        // The controller exits first, while its scene is still loaded.
        yield return Wait.For(kernel.ControllerOf(court)?.ExitAndWait() ?? []);
        yield return Wait.For(scenes.UnloadAsync(court.SceneName));
        _currentCourtLoaded = null;
    }

    private async Future BehindLoadingScreen(IEnumerable<Wait> steps)
    {
        // The condition is checked anew at each wait, so one object serves both the showing and
        // the hiding.
        var settled = Wait.Until(() => !ui.LoadingScreen.IsTransitioning);
        ui.LoadingScreen.Show();
        await routines.When(settled);
        await routines.When(Wait.For(steps));
        ui.LoadingScreen.Hide();
        await routines.When(settled);
    }
}
