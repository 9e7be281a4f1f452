/*
 * Checks how routines and awaited futures advance with the stage's frames, and where their errors
 * go. Tests start work on the stage's runner or on a Host component, move time with Tick or Run,
 * and read either _seen or the stage's log. Errors are taken out of the log with TakeErrors.
 */
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Testing;

namespace Billable.Engine.Tests.Routines;

public sealed class RoutineTests : IDisposable
{
    private readonly TestStage _game = new();
    private readonly List<string> _seen = [];

    private RoutineRunner Routines => _game.Stage.Routines;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheFirstStepRunsInsideTheCallAndMayStopItsOwnRoutine()
    {
        var host = _game.Root.AddChild("Host").Add<Host>();
        IEnumerable<Wait> Steps()
        {
            _seen.Add("first");
            // This stops the routine while StartRoutine is still running its first step, so the
            // code after the yield must not be reached.
            host.StopRoutines();
            yield return Wait.NextFrame;
            _seen.Add("second");
        }

        host.StartRoutine(Steps());
        Assert.Equal(["first"], _seen);
        _game.Tick(3);
        Assert.Equal(["first"], _seen);
    }

    [Fact]
    public void GameTimeWaitsFollowTheScaleAndRealTimeWaitsDoNot()
    {
        // At half speed 1.1 seconds are 0.55 of game time, so the game wait is still open. After
        // 2.1 seconds it is 1.05 and the wait is over.
        _game.Stage.Clock.Scale = 0.5f;
        var game = Routines.Delay(1);
        var real = Routines.When(Wait.RealSeconds(1));

        _game.Run(1.1);
        Assert.False(game.IsDone);
        Assert.True(real.IsDone);
        _game.Run(1);
        Assert.True(game.IsDone);
    }

    [Fact]
    public void AnErrorPassesToTheWaitingRoutineAndIsLoggedOnce()
    {
        IEnumerable<Wait> Waiter()
        {
            // The exception ends the waiter at this yield, and the same error must not be logged
            // once for each of the two routines.
            yield return Wait.For(Routines.After(0.1, () => throw new InvalidOperationException("jammed")));
            _seen.Add("went on");
        }

        var waiter = Routines.Start(Waiter());
        _game.Run(1);

        Assert.False(waiter.IsRunning);
        Assert.Empty(_seen);
        Assert.Contains("jammed", Assert.Single(_game.Log.TakeErrors()));
    }

    [Fact]
    public void AwaitedWorkFromAnotherThreadGoesOnInALaterFrameOfThisOne()
    {
        var reply = new FutureSource<int>();
        async Future<(int, int)> Work()
        {
            var value = await reply.Future;
            await Routines.NextFrame();
            return (value, Environment.CurrentManagedThreadId);
        }

        var work = Work();
        var sender = new Thread(() => _game.Stage.Post(() => reply.Complete(7)));
        sender.Start();
        // Joining guarantees that the completion is posted, but it takes effect when the stage
        // ticks, so the future is still open on the next line.
        sender.Join();
        Assert.False(reply.Future.IsDone);
        // One tick runs the posted completion and another passes the NextFrame wait.
        _game.Tick(2);

        Assert.Equal((7, Environment.CurrentManagedThreadId), work.Result);
    }

    [Fact]
    public void AwaitingWhatWouldLeaveTheMainThreadIsAnErrorThatIsLoggedEvenIfNobodyWaits()
    {
        // Task.Yield could continue on a pool thread, which a Future refuses with an error.
        static async Future Stray() => await System.Threading.Tasks.Task.Yield();

        Stray().Forget();
        _game.Tick();

        Assert.Contains("main thread", Assert.Single(_game.Log.TakeErrors()));
    }

    private sealed class Host : Component;
}
