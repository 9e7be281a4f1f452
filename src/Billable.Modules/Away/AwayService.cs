using Autofac;
using Billable.Engine.Injection;

namespace Billable.Modules.Away;

/// <summary>How many seconds the player was away, and the way to catch up on them.</summary>
public interface IAwayService
{
    void Initialize();

    void Dispose();

    /// <summary>Negative when the clock has gone back.</summary>
    int CalculateRealTimeAway();

    int CalculateLimitedTimeAway();

    int CalculateTimeAwayLimit();

    /// <summary>Applies no limit of its own.</summary>
    IAwaySimulationResult SimulateGame(int seconds);
}

/// <inheritdoc cref="IAwayService"/>
public sealed class AwayService(IAwayTimeService time, IAwaySimulatorService simulator, AwayService.Settings settings)
    : IAwayService
{
    public void Initialize() { }

    public void Dispose() { }

    public int CalculateRealTimeAway() =>
        settings.ForceAwayTime ? settings.ForcedTime : time.GetCurrentTime() - time.CalculateTimeAwayStartTime();

    public int CalculateLimitedTimeAway() => Math.Min(CalculateRealTimeAway(), CalculateTimeAwayLimit());

    public int CalculateTimeAwayLimit() => time.CalculateTimeAwayLimit();

    public IAwaySimulationResult SimulateGame(int seconds) => simulator.SimulateGame(seconds);

    /// <summary>For trying a return without having left.</summary>
    public sealed class Settings
    {
        public bool ForceAwayTime { get; set; }

        /// <summary>The seconds that every absence then counts as.</summary>
        public int ForcedTime { get; set; }
    }
}

/// <summary>Binds the service; its two ports and its settings are the game's.</summary>
public sealed class AwayModuleInstaller : IInstaller
{
    public void Install(ContainerBuilder builder) => builder.Single<AwayService>();
}
