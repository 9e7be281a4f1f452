/*
 * Carries a zone from one level to the next. LevelUp creates a BuildJobController with this object
 * as its listener, Tick drives it, and its reports return through the OnBuildJob methods, which
 * update the progress display, the zone's view and the game's listener. The level rises when the
 * job finishes, not when it starts, and BuildJob is null again from then on. Load restarts a saved
 * build by the same path, so the zone's level must already be set.
 */
using Billable.Engine.Injection;
using Billable.Modules.BuildJobs;

namespace Billable.Modules.Zones;

/// <summary>Raises a zone's level, through a build job with a progress display or at once.</summary>
public sealed class ZoneBuildSubController(ZoneController zone) : ZoneSubController(zone), IBuildJobListener
{
    [Inject]
    private readonly IZoneSettings _settings = null!;

    [Inject]
    private readonly IZoneBuildJobViewsPool _viewsPool = null!;

    [Inject(Optional = true)]
    private readonly IZonesEventsListenerProxy? _listener = null;

    public BuildJobController? BuildJob { get; private set; }

    public IZoneBuildJobView? View { get; private set; }

    public bool CanLevelUp => IsUnderMaxLevel;

    public bool IsUnderMaxLevel => !Zone.IsAtMaxLevel;

    public bool IsBuilding => BuildJob is { IsWorking: true };

    public bool IsPaused => BuildJob is { IsPaused: true };

    /// <summary>
    /// Without a working job nothing is left to wait for, hence progress 1 here and 0 seconds in
    /// RemainingTime.
    /// </summary>
    public float Progress => BuildJob is { IsWorking: true } job ? job.Progress : 1f;

    public float RemainingTime => BuildJob is { IsWorking: true } job ? job.RemainingDuration : 0f;

    public int SpeedLevel => BuildJob?.SpeedLevel ?? 0;

    public void Dispose()
    {
        DespawnView();
        BuildJob = null;
    }

    public void Tick(float deltaTime) => BuildJob?.Tick(deltaTime);

    public void ForceTick(float deltaTime) => BuildJob?.ForceTick(deltaTime);

    public void Load(BuildJobSaveModel? saveModel)
    {
        if (saveModel is null || saveModel.Duration <= saveModel.TimeElapsed)
            return;
        LevelUp();
        // LevelUp leaves no job when the template gives the next level no build time; the level
        // has then already been raised and there is nothing to restore.
        BuildJob?.Load(saveModel);
    }

    public BuildJobSaveModel? Save() => BuildJob?.Save();

    /// <summary>Starts building the next level, replacing a running build. Ask <see cref="CanLevelUp"/> first.</summary>
    public void LevelUp()
    {
        // With durations [5, 10], level 1 builds towards level 2 and takes 10, and so does each
        // later level; an empty list gives 0, which finishes at once without a start report.
        var duration = Zone.Model.GetBuildDuration(Zone.Model.Level + 1);
        if (duration <= 0)
        {
            OnBuildJobFinished();
            return;
        }

        BuildJob = new BuildJobController(_settings.BuildSpeedFactors, duration, this);
        // The job is stored before it starts because OnBuildJobStarted reads RemainingTime and
        // SpeedLevel through BuildJob.
        BuildJob.StartJob();
    }

    /// <summary>Without a job, an event or a look at the maximum level.</summary>
    public void LevelUpInstantly()
    {
        Zone.Model.Level++;
        Zone.BaseView?.ShowLevel(Zone.Model.Level);
        Zone.Slots.RefreshSlots();
    }

    public void FinishBuildingProcess() => BuildJob?.FinishJob();

    public void SpeedUp() => BuildJob?.SpeedUp();

    public void SpeedDown() => BuildJob?.SpeedDown();

    /// <returns>Whether a build is now paused.</returns>
    public bool TryPauseBuildJob() => TrySetPaused(true);

    /// <returns>Whether a build is now running.</returns>
    public bool TryResumeBuildJob() => TrySetPaused(false);

    public void DespawnView()
    {
        if (View is not { } view)
            return;
        // Cleared first, so a second call, such as Dispose after a finished build, returns nothing
        // to the pool twice.
        View = null;
        _viewsPool.Despawn(view);
    }

    public void OnBuildJobStarted()
    {
        // A build that replaces a running one takes over the display already spawned.
        View ??= _viewsPool.Spawn();
        View.BindTo(Zone);
        View.ShowProgress(0);
        View.ShowRemainingTime(RemainingTime);
        View.ShowSpeed(SpeedLevel);
        Zone.ShowViewCurrentLevel();
        _listener?.OnZoneBuildStarted(Zone);
    }

    public void OnBuildJobUpdated(float progress)
    {
        View?.ShowProgress(progress);
        View?.ShowRemainingTime(RemainingTime);
        Zone.BaseView?.ShowBuildingProgress(progress);
    }

    public void OnBuildJobSpeedChanged(int speedLevel) => View?.ShowSpeed(speedLevel);

    public void OnBuildJobFinished()
    {
        Zone.Model.Level = Math.Min(Zone.Model.Level + 1, Zone.Model.Template.MaxLevel);
        // Cleared before the listener is told, so that a LevelUp called from OnZoneBuildFinished
        // keeps its new job.
        BuildJob = null;
        DespawnView();
        Zone.ShowViewCurrentLevel();
        _listener?.OnZoneBuildFinished(Zone);
    }

    private bool TrySetPaused(bool paused)
    {
        if (BuildJob is not { IsWorking: true } job)
            return false;
        job.IsPaused = paused;
        return true;
    }
}
