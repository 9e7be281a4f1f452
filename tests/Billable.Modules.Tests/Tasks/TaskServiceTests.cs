/*
 * Checks that two task services resolved from one scene injector keep their routines apart:
 * stopping one spares the other's nested routine, which ends when the injector is disposed. The
 * nine-second waits outlast the ticks, so no routine ends by itself.
 */
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Modules.Tasks;
using Billable.Testing;

namespace Billable.Modules.Tests.Tasks;

public sealed class TaskServiceTests
{
    [Fact]
    public void RoutinesEndWithTheirOwnServiceOrItsScene()
    {
        using var game = new TestStage();
        var scene = game.Stage.Injector.CreateChild(builder => builder.Install(new TaskServiceInstaller()));
        var mine = scene.Resolve<ITaskService>();
        var theirs = scene.Resolve<ITaskService>();
        var stopped = mine.StartTask([Wait.Seconds(9)]);
        var spared = theirs.StartTask(theirs.StartAndWait([Wait.Seconds(9)]));

        mine.StopAllTasks();
        game.Tick(3);
        Assert.False(stopped.IsRunning);
        Assert.True(spared.IsRunning);

        scene.Dispose();
        Assert.False(spared.IsRunning);
    }
}
