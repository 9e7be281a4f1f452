/*
 * Runs plain, routine and async micro tasks and checks where each ends: in its follow-up, in its
 * error handler or in an exception. Only the routine needs a TestStage, because it runs on a
 * component and advances with the stage's frames.
 */
using System.Collections.Concurrent;
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Framework.Core.MicroTasks;
using Billable.Testing;

namespace Billable.Framework.Tests.Core;

public sealed class MicroTaskTests
{
    private readonly List<string> _journal = [];

    [Fact]
    public void FailedWorkSkipsItsFollowUpAndThrowsOnlyWithoutAHandler()
    {
        Action work = () => throw new IOException("disk");

        MicroTaskFactory.CreateMicroTask(work, error => _journal.Add(error.Message)).Then(() => _journal.Add("then")).Run();

        Assert.Equal(["disk"], _journal);
        // Without a handler Run throws a general exception with its own message, not the
        // IOException from the work.
        Assert.Equal("task failed", Assert.Throws<InvalidOperationException>(MicroTaskFactory.CreateMicroTask(work).Run).Message);
    }

    [Theory]
    [InlineData("succeeds", "then")]
    [InlineData("reports", "reported")]
    [InlineData("throws", "thrown")]
    public void ARoutineEndsInItsFollowUpOrInItsHandler(string outcome, string expected)
    {
        using var game = new TestStage();
        var host = game.Root.AddChild("Host").Add<Host>();

        MicroTaskFactory
            .CreateCoroutineMicroTask(host, Work, error => _journal.Add(error.Message))
            .Then(() => _journal.Add("then"))
            .Run();
        // Work waits for the next frame before it does anything, so nothing may be written until
        // the stage ticks.
        Assert.Empty(_journal);
        game.Tick(2);

        Assert.Equal([expected], _journal);

        // A thrown exception and a call to fail must both reach the handler, and either one keeps
        // "then" from running.
        IEnumerable<Wait> Work(Action<Exception> fail)
        {
            yield return Wait.NextFrame;
            if (outcome == "throws")
                throw new IOException("thrown");
            if (outcome == "reports")
                fail(new IOException("reported"));
        }
    }

    [Fact]
    public void AnAsyncTaskRunsItsFollowUpOnItsOwnThread()
    {
        using var threads = new BlockingCollection<int>();

        MicroTaskFactory.CreateAsyncMicroTask(() => { }).Then(() => threads.Add(Environment.CurrentManagedThreadId)).Run();

        // The collection carries the thread id across. The time limit makes a follow-up that never
        // runs fail the test instead of hanging it.
        Assert.True(threads.TryTake(out var thread, TimeSpan.FromSeconds(30)));
        Assert.NotEqual(Environment.CurrentManagedThreadId, thread);
    }

    private sealed class Host : Component;
}
