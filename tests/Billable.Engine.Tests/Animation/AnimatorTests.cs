/*
 * Drives an animator frame by frame and checks the pose, the current state and the events it
 * raises. The constructor loads the Figure controller onto a node, hangs Leg and Box below it and
 * records clip events in _seen. Tests then set parameters or call Play, advance the stage by Tick
 * or Run, and inspect the result. Some load a controller that extends figure, which works because
 * the constructor has already written that one to the same scratch folder.
 */
using System.Numerics;
using Billable.Engine.Animation;
using Billable.Engine.Content;
using Billable.Engine.Tree;
using Billable.Testing;

namespace Billable.Engine.Tests.Animation;

public sealed class AnimatorTests : IDisposable
{
    /// <summary>
    /// The details matter to the tests: walk has no fade and linear easing, so poses can be worked
    /// out by hand; idle fades in over 0.5 s; Absent names no node in the tree. Event times are
    /// fractions of the length, so Dropped at 1 comes at the end of the 0.5 s drop.
    /// </summary>
    private const string Figure = """
        parameters: { isMoving: bool, walkType: int, pace: { float: 1 }, drop: trigger }
        states:
          idle: { length: 1, loop: true, fade: 0.5 }
          walk:
            length: 1
            loop: true
            fade: 0
            ease: Linear
            speedParameter: pace
            tracks:
              Leg.position: { 0: [0, 0, 0], 0.5: [0, 0, 4] }
              Absent.scale: 2
            events: { 0: Left, 0.5: Right }
          carry: { like: walk, tracks: { Box.visible: true } }
          drop: { length: 0.5, events: { 1: Dropped } }
        transitions:
          - { from: idle, to: carry, when: isMoving and walkType == 1 }
          - { from: idle, to: walk, when: isMoving }
          - { from: [walk, carry], to: idle, when: not isMoving }
          - { to: drop, when: drop }
          - { from: drop, to: idle }
        """;

    private readonly TestStage _game = new();
    private readonly ScratchContent _content = new();
    private readonly List<string> _seen = [];
    private readonly Animator _animator;
    /// <summary>
    /// The rest pose is not zero, so a track that replaced it instead of adding to it would show.
    /// </summary>
    private readonly Node _leg = new("Leg") { Transform = { LocalPosition = Vector3.UnitY } };
    private readonly Node _box = new("Box") { Active = false };

    public AnimatorTests()
    {
        _animator = _game.Root.AddChild("Figure").Add(new Animator(Load("figure", Figure)));
        _animator.Node.AddChild(_leg).AddChild(_box);
        _animator.ClipEvent += _seen.Add;
    }

    public void Dispose()
    {
        _game.Dispose();
        _content.Dispose();
    }

    [Fact]
    public void KeysAreRelativeToTheRestPoseWrapRoundAndFadeBackToIt()
    {
        _animator.SetBool("isMoving", true);
        _game.Tick(3, 0.25f);
        // After 0.75 s the leg is halfway back from 4 at 0.5 to the first key at 1, so z is 2,
        // added to the resting y of 1.
        Assert.Equal(new Vector3(0, 1, 2), _leg.Transform.LocalPosition);
        _animator.SetBool("isMoving", false);
        _game.Tick(1, 0.25f);
        // Halfway through idle's 0.5 s fade z is half of 2: the fade starts from the pose that was
        // left, since walk played on would be at 0 here.
        Assert.Equal(new Vector3(0, 1, 1), _leg.Transform.LocalPosition);
        _game.Tick(1, 0.25f);
        Assert.Equal(Vector3.UnitY, _leg.Transform.LocalPosition);
    }

    [Fact]
    public void AHeldKeyKeepsTheNodeExactlyStill()
    {
        _animator.Controller = Load(
            "held",
            "extends: figure\nstates: { idle: { loop: true, tracks: { Leg.position: [0.1, 0, 0] } } }"
        );
        _game.Tick();
        var held = _leg.Transform.LocalPosition;
        // Compared without tolerance, so a blend that rounds 0.1 differently from frame to frame
        // would fail.
        for (var frame = 0; frame < 20; frame++)
        {
            _game.Tick(1, 0.03f);
            Assert.Equal(held, _leg.Transform.LocalPosition);
        }
    }

    [Fact]
    public void ParametersPickTheStateAndRebindingForgetsThem()
    {
        _animator.SetBool("isMoving", true);
        _animator.SetInteger("walkType", 1);
        // Both transitions from idle on isMoving hold now, and the one listed first wins.
        _game.Tick();
        Assert.Equal("carry", _animator.CurrentState?.Name);
        Assert.True(_box.Active);
        _animator.Rebind();
        _game.Tick();
        Assert.Equal("idle", _animator.CurrentState?.Name);
        Assert.False(_box.Active);
    }

    [Fact]
    public void ALongFrameSkipsNoClipEvent()
    {
        _animator.SetBool("isMoving", true);
        _animator.SetFloat("pace", 7);
        _game.Tick(1, 0.25f);
        // At pace 7 the one frame covers 1.75 s of walk: Left at 0 and 1, Right at 0.5 and 1.5.
        Assert.Equal(["Left", "Right", "Left", "Right"], _seen);
    }

    [Fact]
    public void ATriggerPlaysOnceAndReportsItsEnd()
    {
        _game.Tick();
        _animator.StateFinished += state => _seen.Add($"{state.Name} finished");
        _animator.StateExited += state => _seen.Add($"{state.Name} left");
        _animator.SetTrigger("drop");
        // One second is twice the drop's length: a trigger that stayed set would start it again.
        _game.Run(1);
        Assert.Equal(["idle left", "Dropped", "drop finished", "drop left"], _seen);
    }

    [Fact]
    public void AListenerThatPlaysAnotherStateEndsTheOldOnesEvents()
    {
        _animator.Controller = Load(
            "quick",
            "extends: figure\nstates: { drop: { length: 0.1, events: { 0.1: First, 0.2: Second } } }"
        );
        _animator.ClipEvent += _ => _animator.Play("idle");
        _animator.StateFinished += state => _seen.Add(state.Name);
        _animator.Play("drop");
        // The frame outlasts the whole 0.1 s drop, so Second and the finish would be heard too if
        // the switch to idle did not end it.
        _game.Tick(1, 0.25f);
        Assert.Equal(["First"], _seen);
    }

    [Fact]
    public void AListenerThatFailsDoesNotKeepTheOthersFromHearing()
    {
        _animator.StateEntered += _ => throw new InvalidOperationException();
        _animator.StateEntered += state => _seen.Add(state.Name);

        _game.Tick();

        Assert.Equal(["idle"], _seen);
        Assert.Single(_game.Log.TakeErrors());
    }

    [Fact]
    public void ControllersBuiltInCodeDriveCallbacks()
    {
        var shown = -1f;
        var pulse = -1f;
        var result = -1f;
        var tab = _game
            .Root.AddChild("Tab")
            .Add(
                new Animator(
                    new AnimatorController("Tab")
                        .Follow("IsVisible", 1, amount => shown = amount)
                        .Pulse("Used", 0.5f, t => pulse = t)
                        .State("Choices")
                        .State("Result", 2, t => result = t)
                        .Transition("Choices", "Result", when: "IsVisible")
                )
            );
        // Adding the animator reports resting values at once: 0 for the followed flag, 1 for a
        // pulse that is over.
        Assert.Equal(0, shown);
        Assert.Equal(1, pulse);
        tab.SetBool("IsVisible", true);
        _game.Tick(3, 0.25f);
        tab.SetBool("IsVisible", false);
        tab.SetTrigger("Used");
        _game.Tick(1, 0.25f);
        // The followed value rose to 0.75 and fell by 0.25; the pulse is 0.25 s into 0.5; Result
        // has run 1 s of 2.
        Assert.Equal(0.5f, shown);
        Assert.Equal(0.5f, pulse);
        Assert.Equal(0.5f, result);
    }

    [Theory]
    [InlineData("transitions: [{ to: run }]", "unknown state 'run'")]
    [InlineData("transitions: [{ to: idle, when: moving }]", "unknown parameter 'moving'")]
    [InlineData("states: { a: { tracks: { Leg.colour: 1 } } }", "'Leg.colour' is not")]
    [InlineData("states: { a: { events: { 2: Late } } }", "'2' is not a time")]
    public void AMistakeFailsWithFileAndLine(string line, string problem) =>
        Assert.StartsWith(
            $"content/animation/bad.yaml:2: {problem}",
            Assert.Throws<ContentException>(() => Load("bad", $"extends: figure\n{line}")).Message
        );

    private AnimatorController Load(string name, string text)
    {
        _content.Write($"animation/{name}.yaml", text);
        return AnimationLibrary.Of(_content.Folder).Get(name);
    }
}
