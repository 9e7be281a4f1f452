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
    public void MinimisedTimeIsRealTimeWithoutFrames()
    {
        bool[] ran = [Pass(1, minimised: true), Pass(10, minimised: true), Pass(1), Pass(1)];

        Assert.Equal([false, false, false, true], ran);
        Assert.Equal([(true, 1), (false, 12)], _reports);
        Assert.Equal(2, _game.Stage.Clock.Frame);
        Assert.Equal(13, _game.Stage.Clock.RealTime);
    }

    [Fact]
    public void ASleepOfTheMachineIsTimeAwayFromWhenItBegan()
    {
        _game.WallClock.Advance(3600);
        Pass(0);

        Assert.Equal([(true, 0), (false, 3600)], _reports);
        Assert.Equal(3600, _game.Stage.Clock.RealTime);
    }

    [Fact]
    public void NeitherASlowFrameNorAClockSetBackIsTimeAway()
    {
        Assert.True(Pass(5));
        _game.WallClock.Advance(-3600);
        Assert.True(Pass(1));
        Assert.Empty(_reports);
    }

    private bool Pass(double seconds, bool minimised = false)
    {
        _game.WallClock.Advance(seconds);
        return _pacer.Pass(_game.Stage, seconds, minimised);
    }
}
