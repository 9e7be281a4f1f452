/*
 * Supplies the stock parts of a timed job: a model, a controller, a constant speed factor and a
 * view that draws nothing. The registry calls the two factories through their interfaces, and
 * creates the speed factor service itself for jobs made without one.
 */
using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;

namespace Billable.Modules.TimedJobs;

/// <summary>Makes plain job models.</summary>
public sealed class TimedJobModelDefaultFactory : ITimedJobModelFactory
{
    public TimedJobModel Create(int id, float duration, ITimedJobEffect[] effects) => new(id, duration, effects);
}

/// <summary>Makes plain job controllers.</summary>
public sealed class TimedJobControllerDefaultFactory(Injector injector) : ITimedJobControllerFactory
{
    /// <summary>
    /// Injection runs after construction and fills the controller's optional views pool. A factory
    /// that skips this step leaves the pool null, and SpawnInWorld then throws.
    /// </summary>
    public TimedJobController Create(
        TimedJobModel model,
        ITimedJobSpeedFactorService speedFactorService,
        ITimedJobEventsListener listener
    ) => injector.Inject(new TimedJobController(model, speedFactorService, listener));
}

/// <summary>Runs a job at normal speed.</summary>
public sealed class TimedJobSpeedFactorDefaultService : ITimedJobSpeedFactorService
{
    public float GetSpeedFactor() => TimedJobModel.DEFAULT_SPEED_FACTOR;
}

/// <summary>A progress view that has a place and shows nothing.</summary>
public sealed class TimedJobDefaultView : Component, ITimedJobView
{
    public Vector3 Position
    {
        get => Transform.Position;
        set => Transform.Position = value;
    }

    public void ShowStart() { }

    public void ShowProgress(float progress) { }

    public void ShowFinish() { }
}
