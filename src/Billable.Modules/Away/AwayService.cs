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
public sealed class AwayService(IAwayTimeService time, IAwaySimulatorService simulator) : IAwayService
{
    public void Initialize() { }

    public void Dispose() { }

    public int CalculateRealTimeAway() => time.GetCurrentTime() - time.CalculateTimeAwayStartTime();

    public int CalculateLimitedTimeAway() => Math.Min(CalculateRealTimeAway(), CalculateTimeAwayLimit());

    public int CalculateTimeAwayLimit() => time.CalculateTimeAwayLimit();

    public IAwaySimulationResult SimulateGame(int seconds) => simulator.SimulateGame(seconds);
}

/// <summary>Binds the service; its two ports are the game's.</summary>
public sealed class AwayModuleInstaller : IInstaller
{
    public void Install(ContainerBuilder builder) => builder.Single<AwayService>();
}
