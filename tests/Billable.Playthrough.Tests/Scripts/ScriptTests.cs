/*
 * Checks the script runner itself: its commands, the message for a failing line, and taps on
 * things in the world. Play turns semicolons into line breaks and runs the result on the
 * InputCheck scene.
 */
using Billable.Engine.Collision;
using Billable.Engine.Graphics;
using Billable.Engine.Input;
using Billable.Simulation;
using Billable.Simulation.Scripts;

namespace Billable.Playthrough.Tests.Scripts;

public sealed class ScriptTests : IDisposable
{
    private readonly SimulatedGame _game = new(adjust: setup => setup with { IsDevelopmentBuild = true });

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AScriptTapsWaitsAndRestarts()
    {
        var start = _game.WallClock.UtcNow;

        // The remark and the empty line must be passed over, and the restart brings the count back
        // to 0.
        Assert.Empty(Play("# Twice;tap Counter;tap Counter;expect Clicks: 2;;away 60;wait 1.5;restart 30;expect Clicks: 0"));
        // The script asks for 60 + 1.5 + 30 = 91.5 seconds, and the remaining 0.9 goes to the
        // start and the taps.
        Assert.Equal(92.4, (_game.WallClock.UtcNow - start).TotalSeconds, tolerance: 0.5);
    }

    [Theory]
    [InlineData("wait 1;expect Clicks: 1;tap Nothing", "line 2: 'Clicks: 1' is not among")]
    [InlineData("tap Nothing", "line 1: Nothing named")]
    [InlineData("wait soon", "line 1: 'soon' is not a number")]
    [InlineData("dance", "line 1: 'dance' is none of")]
    public void AScriptStopsAtItsFirstFailure(string script, string finding) =>
        Assert.StartsWith(finding, Assert.Single(Play(script)));

    [Fact]
    public void AThingInTheWorldIsTappedWhereItShows()
    {
        Studio.Open(_game.Stage, default, height: 20);
        var desk = _game.Stage.Root.AddChild("Desk");
        desk.Transform.Position = new(4, 0, -2);
        desk.Add<BoxCollider>();

        _game.Tap("Desk");

        // A ray through the pointer's position after the tap must meet the desk first.
        var ray = _game.Get<RenderWorld>().Camera!.ScreenPointToRay(_game.Get<InputState>().PointerPosition);
        Assert.Same(desk, _game.Get<Colliders>().Raycast(ray)?.Node);
    }

    private IReadOnlyList<string> Play(string script)
    {
        using var run = new ScriptRun(_game, TextWriter.Null);
        _game.Start("InputCheck");
        return run.Play(script.Split(';'));
    }
}
