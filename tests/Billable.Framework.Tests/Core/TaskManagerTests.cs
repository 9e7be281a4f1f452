/*
 * Exercises TaskManager on dependencies, boot progress, repeated runs and stopping. Each test
 * fills the list, starts it and moves simulated time on. A ProbeTask writes its name when it
 * starts, and a held one stays open until the test completes it, so _started shows exactly what
 * the list has let through.
 */
using Billable.Engine.Injection;
using Billable.Framework.Core.Messaging;
using Billable.Framework.Core.Tasks;
using Billable.Testing;

namespace Billable.Framework.Tests.Core;

public sealed class TaskManagerTests : IDisposable
{
    private readonly TestStage _game = new(builder => builder.Install(new DIMessageBusInstaller(), new DITaskManagerInstaller()));
    private readonly List<string> _started = [];
    private readonly TaskManager _list;

    public TaskManagerTests() => _list = _game.Root.AddChild("List").Add<TaskManager>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void BootWaitsForBootTasksOnlyAndReportsTheShareDone()
    {
        var ends = 0;
        _game.Get<IMessageBus>().Subscribe<LoadingEndEvent>(_ => ends++);
        var slow = _list.Add(new ProbeTask("slow", _started, held: true), _list.Add(new ProbeTask("first", _started)));
        // This task is held and never completed, so boot can finish only because the task is not
        // counted as a boot task.
        _list.Add(new ProbeTask("aside", _started, held: true), slow).IsBoot = false;

        _list.StartTasks();
        Assert.Equal(["first", "slow"], _started);
        _game.Tick(5);
        Assert.False(_list.BootCompleted);
        // One of the two boot tasks is done, which gives 1 / 2 = 0.5; with "aside" counted it
        // would be a third.
        Assert.Equal(0.5f, _list.GetBootProgress());

        slow.Complete();
        _game.Tick(5);
        Assert.True(_list.BootCompleted);
        Assert.Equal(1, ends);
        Assert.Equal("aside", _started[^1]);
    }

    [Fact]
    public void ASecondRunDoesNotTakeTheFirstRunsCompletionForItsOwn()
    {
        var dependency = new ProbeTask("dependency", _started);
        // The dependent is listed ahead of its dependency on purpose. On the second run the
        // dependency is still complete from the first, and if that counted, "listed first" would
        // start before it. The task "once" sets DontRunAgain and is left out of the second run.
        _list.Add(new ProbeTask("listed first", _started), dependency);
        _list.Add(dependency);
        _list.Add(new ProbeTask("once", _started, once: true));

        for (var run = 0; run < 2; run++)
        {
            _list.StartTasks();
            _game.RunUntil(() => _list.BootCompleted);
        }

        Assert.Equal(["dependency", "once", "listed first", "dependency", "listed first"], _started);
    }

    [Fact]
    public void StoppingCancelsRunningAndWaitingTasks()
    {
        var wait = _list.Add(new TaskWait { SecondsToWait = 1 });
        _list.Add(new ProbeTask("after", _started), wait);

        _list.StartTasks();
        _list.StopTasks();
        // Two seconds are more than the wait needs, so a timer that went on running would complete
        // and start "after".
        _game.Run(2);

        Assert.False(wait.IsCompleted);
        Assert.False(_list.BootCompleted);
        Assert.Empty(_started);
    }

    [Fact]
    public void ACacheableTaskWorksUntilItHasCompletedOnce()
    {
        var task = _list.Add(new Download());
        _list.StartTasks();
        _list.StartTasks();
        task.Complete();

        // The two starts before completion each made an attempt. This third one finds the task
        // completed once and does not call DoStartCache, so Attempts stays at 2.
        _list.StartTasks();

        Assert.True(task.IsCompleted);
        Assert.Equal(2, task.Attempts);
    }

    [Fact]
    public void ADependencyCountsFromItsAdditionUntilItsRemoval()
    {
        var wait = _list.Add(new TaskWait { SecondsToWait = 1 });
        var after = _list.Add(new ProbeTask("after", _started));
        Assert.True(after.AddDependency(wait));
        // A repeated dependency is refused, so the single removal below is enough to free the
        // task.
        Assert.False(after.AddDependency(wait));

        _list.StartTasks();
        // 0.9 seconds fall short of the one-second wait; the next 0.2 bring it to 1.1 and let the
        // task start.
        _game.Run(0.9);
        Assert.Empty(_started);
        _game.Run(0.2);
        Assert.Single(_started);

        Assert.True(after.RemoveDependency(wait));
        // With the dependency gone the task starts inside StartTasks, without a tick.
        _list.StartTasks();
        Assert.Equal(2, _started.Count);
    }

    private sealed class Download : TaskCacheable
    {
        public int Attempts { get; private set; }

        protected override void DoStartCache() => Attempts++;
    }
}
