/*
 * Drives a FramePacer by hand against a simulated wall clock to check how it spreads lost time
 * over frames. Each test moves the wall clock through Pass, or from inside a frame, and then reads
 * the stage's clock. The constructor records every background change with the pacer's own time and
 * makes one pass, so the tests start from a pacer that is already running.
 */
using Billable.Engine.Routines;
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
    public void ALongStandstillIsTimeAwayFromWhenItBegan()
    {
        Pass(FramePacer.SecondsUntilAway);

        // Both changes are reported during a single pass, yet they carry the times 0 and 60,
        // because the pacer's own time still stands at the beginning of the gap when the first is
        // raised.
        Assert.Equal([(true, 0), (false, 60)], _reports);
        Assert.Equal(60, _game.Stage.Clock.RealTime);
        Assert.Equal(1, _game.Stage.Clock.Frame);
    }

    [Theory]
    [InlineData(0.5)]
    [InlineData(1.9)]
    [InlineData(59.9)]
    public void AShorterOneIsPlayedInFullThoughThePlayerHasNotLivedThroughIt(double seconds)
    {
        Pass(seconds);

        Assert.Equal(seconds, _game.Stage.Clock.GameTime, tolerance: 0.001);
        // Game time makes up the whole gap while real time gains only an ordinary frame or so.
        Assert.InRange(_game.Stage.Clock.RealTime, 0.01, 0.1);
        Assert.Empty(_reports);
    }

    [Theory]
    [InlineData(0.05, 0.05)]
    [InlineData(0.3, 0.3)]
    [InlineData(0.01, 0.2)]
    public void ASlowMachineKeepsTimeHoweverUnevenItsFrames(double oneFrame, double theNext)
    {
        var clock = _game.Stage.Clock;
        _game.Stage.Routines.Start(TakeTime(oneFrame, theNext));
        // The first passes let the pacer settle, so that only the differences after them count.
        // Ten passes use each of the two lengths five times: 5 * (0.01 + 0.2) = 1.05 seconds.
        for (var pass = 0; pass < 5; pass++)
            Pass(0);
        var gameTime = clock.GameTime;
        var realTime = clock.RealTime;
        for (var pass = 0; pass < 10; pass++)
            Pass(0);

        Assert.Equal(5 * (oneFrame + theNext), clock.GameTime - gameTime, tolerance: 0.001);
        Assert.Equal(5 * (oneFrame + theNext), clock.RealTime - realTime, tolerance: 0.001);
    }

    [Fact]
    public void AClockSetBackCostsOneFrame()
    {
        // The backward step must add nothing; the 0.01 seconds of the next pass are then all the
        // game time there is.
        Pass(-3600);
        Pass(0.01);

        Assert.Equal(0.01, _game.Stage.Clock.GameTime, tolerance: 0.001);
        Assert.Empty(_reports);
    }

    [Fact]
    public void AStandstillInsideAFrameIsPlayedAfterIt()
    {
        // The posted action moves the wall clock while the frame is running, so it takes the
        // second pass to play those 55 seconds.
        _game.Stage.Post(() => _game.WallClock.Advance(55));
        Pass(0.5);
        Pass(0);

        Assert.InRange(_game.Stage.Clock.GameTime, 55, 55.5);
    }

    [Fact]
    public void AMachineThatIsTooSlowToMakeUpForAStandstillGivesUpSoon()
    {
        _game.Stage.Routines.Start(TakeTime(0.1));
        _game.WallClock.Advance(40);
        // This reads the pacer's time before it has dealt with the 40 seconds, which are therefore
        // part of the difference below.
        var end = _pacer.UtcNow;
        for (var pass = 0; pass < 100; pass++)
            Pass(0);

        // Ten of these seconds are the hundred frames' own.
        Assert.InRange((_pacer.UtcNow - end).TotalSeconds, 40, 60);
    }

    private IEnumerable<Wait> TakeTime(params double[] secondsPerFrame)
    {
        // The loop has no end: the lengths repeat for as long as the stage keeps asking for the
        // next frame.
        for (var frame = 0; ; frame++)
        {
            _game.WallClock.Advance(secondsPerFrame[frame % secondsPerFrame.Length]);
            yield return Wait.NextFrame;
        }
    }

    private void Pass(double seconds)
    {
        _game.WallClock.Advance(seconds);
        _pacer.Pass(_game.Stage);
    }
}
