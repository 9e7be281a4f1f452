namespace Billable.Modules.BuildJobs;

/// <summary>The owner of a build job.</summary>
public interface IBuildJobListener
{
    void OnBuildJobStarted();

    void OnBuildJobUpdated(float progress);

    void OnBuildJobSpeedChanged(int speedLevel);

    void OnBuildJobFinished();
}

/// <summary>A multiplier of a build's speed, read on every use.</summary>
public interface IBuildJobBonusProvider
{
    float Bonus { get; }
}
