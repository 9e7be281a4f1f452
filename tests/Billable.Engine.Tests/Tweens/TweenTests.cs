/*
 * Checks tweens and sequences: when steps start, where they start from, how they loop and which
 * callbacks run when they end early. The tests build them on a single node, tick the stage by
 * fixed amounts and compare either the node's transform, the values passed to a setter or the
 * names that See has put into _seen. End stops the node's tweens in the way a test case names, and
 * can be called from outside or from within a callback.
 */
using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Testing;

namespace Billable.Engine.Tests.Tweens;

public sealed class TweenTests : IDisposable
{
    private readonly TestStage _game = new();
    private readonly List<string> _seen = [];
    private readonly Node _node;

    public TweenTests() => _node = _game.Root.AddChild("Box");

    public void Dispose() => _game.Dispose();

    [Fact]
    public void SequencesStartAtTheNextUpdateNestAndCompleteWhenEmpty()
    {
        // The nested sequence has no steps at all, yet it must complete in its turn, between
        // "inner" and "last".
        var inner = _node.Sequence().AppendCallback(See("inner")).Append(_node.Sequence().OnComplete(See("empty")));
        var outer = _node
            .Sequence()
            .AppendCallback(See("first"))
            .Append(inner)
            .AppendCallback(See("last"))
            .OnComplete(See("done"));
        Assert.Empty(_seen);
        _game.Tick();
        Assert.Equal(["first", "inner", "empty", "last", "done"], _seen);
        Assert.True(outer.IsComplete);
    }

    [Fact]
    public void AStepStartsFromWhereTheOneBeforeEndedAndJoinedStepsPlayTogether()
    {
        _node
            .Sequence()
            .Append(_node.TweenPosition(new Vector3(4, 0, 0), 0.25f))
            .AppendInterval(0.25f)
            .Append(_node.TweenPosition(new Vector3(8, 0, 0), 0.5f).SetEase(Ease.Linear))
            .Join(_node.TweenScale(3, 0.5f).SetEase(Ease.Linear));
        // The three quarters of a second cover the first move, the interval and half of the last
        // step. X is then halfway from 4 to 8, and the scale, joined to the same step, halfway
        // from 1 to 3. Both need the linear ease for the half to be exact.
        _game.Tick(3, 0.25f);
        Assert.Equal(6, _node.Transform.Position.X);
        Assert.Equal(2, _node.Transform.LocalScale.X);
    }

    [Theory]
    [InlineData("kill", "a")]
    [InlineData("destroy", "a")]
    [InlineData("complete", "a moved b done")]
    [InlineData("kill inside", "a moved")]
    [InlineData("complete inside", "a moved b done")]
    public void EndingEarlyRunsTheRightCallbacks(string how, string expected)
    {
        // The part before " inside" is what the callback does when the scaling ends after one
        // second. In the cases without that suffix the tweens have already been ended by then, or
        // are just being completed, and the second call must not repeat a callback.
        var move = _node.TweenScale(2, 1).OnComplete(See("moved")).OnComplete(() => End(how.Split(" inside")[0]));
        var sequence = _node.Sequence().AppendCallback(See("a")).Append(move).AppendInterval(9).AppendCallback(See("b"));
        sequence.OnComplete(See("done"));
        _game.Tick();
        // For the "inside" cases this does nothing, as End does not know the full string; the
        // callback above acts during the two seconds that follow.
        End(how);
        _game.Run(2);
        Assert.Equal(expected, string.Join(' ', _seen));
        Assert.False(sequence.IsActive);
    }

    [Fact]
    public void ACallbackThatKillsItsOwnSequenceSilencesEvenWhatWasDueInTheSameFrame()
    {
        var sequence = _node.Sequence();
        // All callbacks fall due at the first tick. Killing the sequence in the first one must
        // hold back the rest, including the update and completion callbacks.
        sequence.AppendCallback(sequence.Kill).AppendCallback(See("next")).OnUpdate(See("update")).OnComplete(See("done"));

        _game.Tick(2);

        Assert.Empty(_seen);
    }

    [Fact]
    public void LoopsRepeatCallbacksAndAYoyoComesBack()
    {
        var values = new List<float>();
        _node.Sequence().AppendInterval(0.1f).AppendCallback(See("lap")).SetLoops(3);
        // With steps of 0.25 seconds a pass of 0.5 seconds gives 0, 1 and 2. The 2 appears twice:
        // as the end of the way out and as the beginning of the way back.
        _node.Tween(0, 2, 0.5f, values.Add).SetEase(Ease.Linear).SetYoyo(2).SetDelay(0.5f);
        _game.Tick(8, 0.25f);
        Assert.Equal(3, _seen.Count);
        Assert.Equal([0, 1, 2, 2, 1, 0], values);
    }

    [Fact]
    public void OnlyRealTimeTweensIgnoreTheTimeScaleAndAFailingCallbackStopsNothing()
    {
        // A scale of zero stops game time, so the first tween never completes, while the sequence
        // in real time does so despite its failing callback.
        _game.Stage.Clock.Scale = 0;
        _node.TweenScale(2, 0.1f).OnComplete(See("game"));
        _node
            .Sequence()
            .AppendCallback(() => throw new InvalidOperationException())
            .AppendInterval(0.1f)
            .SetRealTime()
            .OnComplete(See("real"));
        _game.Run(1);
        Assert.Equal(["real"], _seen);
        Assert.Single(_game.Log.TakeErrors());
    }

    [Fact]
    public void ACallbackThatFailsDoesNotKeepTheOthersFromRunning()
    {
        _node.TweenScale(2, 0.1f).OnComplete(() => throw new InvalidOperationException()).OnComplete(See("after"));

        _game.Run(1);

        Assert.Equal(["after"], _seen);
        Assert.Single(_game.Log.TakeErrors());
    }

    [Fact]
    public void AStepCompletedFromItsOwnCallbackTakesItsFullTimeInTheNextLoop()
    {
        var values = new List<float>();
        var step = _node.Tween(0, 4, 1, values.Add).SetEase(Ease.Linear);
        step.OnStart(() =>
        {
            // The list is empty only in the first loop, so the second one is not cut short.
            if (values.Count == 0)
                step.Complete();
        });
        _node.Sequence().Append(step).SetLoops(2);

        _game.Tick(8, 0.25f);

        // The first loop gives 1 and then jumps to its end at 4. The second runs from 0 to 4 in
        // quarters of a second, which shows that it did not inherit the early end.
        Assert.Equal([1, 4, 0, 1, 2, 3, 4], values);
    }

    [Fact]
    public void EveryEaseMeetsBothEndsWithoutAJump()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            // A quarter circle is upright at one end.
            var steepest = ease is Ease.InCirc or Ease.OutCirc ? 0.05f : 0.02f;
            // Neighbouring values a thousandth apart are compared. InCirc rises by about 0.045 in
            // its last step, the square root of 1 - 0.999 * 0.999, which is why 0.02 would be too
            // strict for it.
            for (var i = 0; i < 1000; i++)
                Assert.InRange(ease.At((i + 1) / 1000f) - ease.At(i / 1000f), -steepest, steepest);
        }
    }

    private Action See(string what) => () => _seen.Add(what);

    private void End(string how)
    {
        // Strings other than these three are ignored, and the "inside" cases rely on that.
        if (how == "destroy")
            _node.Destroy();
        else if (how is "kill" or "complete")
            _node.KillTweens(complete: how == "complete");
    }
}
