using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Firm.Boot;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Core.Scenes;
using Billable.Modules.Cities;
using Billable.Modules.TimedJobs;

namespace Billable.Firm.World.Travel;

/// <summary>Moves the firm to another building.</summary>
public interface ITravelService
{
    /// <summary>Until the destination has been entered. The game does not tick meanwhile.</summary>
    bool IsTraveling { get; }

    Future TravelToCity(int cityLevel);
}

/// <summary>Saves, takes the whole game down and enters the game scene again, which then loads the destination.</summary>
public sealed class TravelService : ITravelService
{
    [Inject]
    private readonly GameSystem _game = null!;

    [Inject]
    private readonly ICitySystem _cities = null!;

    [Inject]
    private readonly Departure _departure = null!;

    [Inject]
    private readonly ISkillsSystem _skills = null!;

    [Inject]
    private readonly IEmergenciesSystem _emergencies = null!;

    [Inject]
    private readonly ITimedJobsSystem _timedJobs = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly Kernel _kernel = null!;

    [Inject]
    private readonly RoutineRunner _routines = null!;

    public bool IsTraveling { get; private set; }

    public async Future TravelToCity(int cityLevel)
    {
        if (IsTraveling || _game.IsRestarting)
            return;

        IsTraveling = true;

        _game.Pause();

        // The curtain comes down first, so that nobody sees the building being emptied.
        _ui.LoadingScreen.Show();
        await _routines.Until(() => !_ui.LoadingScreen.IsTransitioning);
        await _departure.FinishCalls();

        // All in one frame: a second save would write the departing building over the destination.
        WindDown();
        _cities.SetCityToLoad(cityLevel);
        _game.SaveGame(false);
        await _game.Dispose();
        await _routines.When(Wait.For(_kernel.ControllerOf(_kernel.CurrentScene)!.EnterAndWait()));
        IsTraveling = false;
    }

    private void WindDown()
    {
        _skills.DeactivateAllSkills();
        _emergencies.StopEmergency();
        _ui.HideVipButton();
        foreach (var job in _timedJobs.CurrentJobs.ToList())
            job.DespawnFromWorld();
    }
}
