/*
 * Checks how the clock turns frame lengths and the wall clock into game time, real time and local
 * time.
 */
using Billable.Engine.Timing;
using Billable.Testing;

namespace Billable.Engine.Tests.Timing;

public sealed class ClockTests : IDisposable
{
    private readonly TestStage _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void GameTimeIsScaledAndSkipsAStallWhileRealTimeAndTheCalendarRunOn()
    {
        var clock = _game.Get<Clock>();
        clock.Scale = 3f;
        _game.WallClock.ZoneOffset = TimeSpan.FromHours(-3.5);
        var start = clock.UtcNow;

        _game.Tick(1, 0.25f);
        _game.Tick(1, 10f);

        // The ten-second frame counts only as MaxDeltaTime, and the scale of 3 multiplies what is
        // left; RealTime takes the full 10.25 seconds.
        Assert.Equal(3 * (0.25 + Clock.MaxDeltaTime), clock.GameTime, tolerance: 0.001);
        Assert.Equal(10.25, clock.RealTime);
        Assert.Equal(start.AddSeconds(10.25).AddHours(-3.5), clock.LocalNow);
    }
}
