using Billable.Engine.Timing;
using Billable.Testing;

namespace Billable.Engine.Tests.Timing;

public sealed class FramePacerTests : IDisposable
{
    private readonly TestStage _game = new();
    private readonly List<(bool InBackground, double At)> _reports = [];
    private readonly FramePacer _pacer;

    public FramePacerTests()
    {
        _pacer = new FramePacer(_game.WallClock);
        var start = _pacer.UtcNow;
        _game.Get<Application>().BackgroundChanged += away => _reports.Add((away, (_pacer.UtcNow - start).TotalSeconds));
        Pass(0);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ASleepOfTheMachineIsTimeAwayFromWhenItBegan()
    {
        _game.WallClock.Advance(3600);
        Pass(0);

        Assert.Equal([(true, 0), (false, 3600)], _reports);
        Assert.Equal(3600, _game.Stage.Clock.RealTime);
        Assert.Equal(1, _game.Stage.Clock.Frame);
    }

    [Fact]
    public void NeitherASlowFrameNorAClockSetBackIsTimeAway()
    {
        Pass(5);
        _game.WallClock.Advance(-3600);
        Pass(1);

        Assert.Empty(_reports);
        Assert.Equal(3, _game.Stage.Clock.Frame);
    }

    private void Pass(double seconds)
    {
        _game.WallClock.Advance(seconds);
        _pacer.Pass(_game.Stage, seconds);
    }
}
