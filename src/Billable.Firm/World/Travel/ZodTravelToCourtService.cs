using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Core.Scenes;

namespace Billable.Firm.World.Travel;

/// <summary>
/// Loads a court scene on top of the game, and unloads it, behind the loading screen. The game does not use it.
/// </summary>
public sealed class ZodTravelToCourtService
{
    [Inject]
    private readonly Kernel _kernel = null!;

    [Inject]
    private readonly SceneLoader _scenes = null!;

    [Inject]
    private readonly RoutineRunner _routines = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    private SceneModel? _currentCourtLoaded;

    public Future TravelToCourtScene(string courtSceneName) => BehindLoadingScreen(Enter(courtSceneName));

    public Future UnloadCurrentCourt() => _currentCourtLoaded is { } court ? BehindLoadingScreen(Leave(court)) : Future.Completed;

    private IEnumerable<Wait> Enter(string sceneName)
    {
        var court =
            _kernel.Settings.GetSceneByName(sceneName) ?? throw new ArgumentException($"There is no court named '{sceneName}'.");
        yield return Wait.For(_scenes.LoadScene(court));
        yield return Wait.For(_kernel.ControllerOf(court)?.EnterAndWait() ?? []);
        _currentCourtLoaded = court;
    }

    private IEnumerable<Wait> Leave(SceneModel court)
    {
        yield return Wait.For(_kernel.ControllerOf(court)?.ExitAndWait() ?? []);
        yield return Wait.For(_scenes.UnloadAsync(court.SceneName));
        _currentCourtLoaded = null;
    }

    private async Future BehindLoadingScreen(IEnumerable<Wait> steps)
    {
        var settled = Wait.Until(() => !_ui.LoadingScreen.IsTransitioning);
        _ui.LoadingScreen.Show();
        await _routines.When(settled);
        await _routines.When(Wait.For(steps));
        _ui.LoadingScreen.Hide();
        await _routines.When(settled);
    }
}
