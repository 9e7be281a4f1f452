/*
 * Tries engine services inside a running firm instead of on their own, and checks the promise of
 * the base class that a logged error fails a test.
 */
using Billable.Engine.Animation;
using Billable.Engine.Input;
using Billable.Engine.Tweens;
using Billable.Firm.Boot;

namespace Billable.Playthrough.Tests.Foundations;

public sealed class EngineInTheGameTests : FirmTest
{
    [Fact]
    public void TweensRoutinesAnimatorsAndInputGoOnWhileTheGameIsPaused()
    {
        // Asking for the system also starts the firm, so there is a game to pause.
        Get<GameSystem>().Pause();
        var node = Game.Stage.Root.AddChild("Probe");
        var played = 0f;
        node.Add(new Animator(new AnimatorController("Probe").State("Only", 0.5f, t => played = t)));
        var tween = node.TweenScale(2, 0.5f);
        var delay = Game.Stage.Routines.Delay(0.5);

        // Twice the half second that each of the three takes.
        Game.Wait(1);
        Assert.True(tween.IsComplete);
        Assert.True(delay.IsDone);
        Assert.Equal(1f, played);

        Game.Get<InputState>().PushKey(Key.Escape);
        Assert.True(Game.WaitUntil(() => Game.Get<InputState>().BackPressed, limitSeconds: 0.1));
    }

    [Fact]
    public void AnErrorThatTheGameSwallowsStillFailsATest()
    {
        var test = new Careless();

        Assert.Contains("jammed", Assert.ThrowsAny<Exception>(test.Dispose).Message);
    }

    private sealed class Careless : FirmTest
    {
        public Careless()
        {
            // The exception does not come out of the tick; it is only logged, and disposing the
            // test turns it into a failure.
            Game.Stage.Post(() => throw new InvalidOperationException("jammed"));
            Game.Tick();
        }
    }
}
