/*
 * Runs state machines written as YAML graphs and compares what their actions did, in order, with
 * an expected string. Run writes the graph and adds a machine, which begins at the first tick
 * unless it is manual. The private actions Say, SayLater and Restart get the shared _seen list
 * injected where they need it, and Seen joins it for comparison. Other tests read the log or the
 * load errors instead.
 */
using Billable.Engine.Content;
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.StateMachines;
using Billable.Testing;

namespace Billable.Engine.Tests.StateMachines;

public sealed class StateMachineTests : IDisposable
{
    private readonly ScratchContent _content = new();
    private readonly List<string> _seen = [];
    private readonly TestStage _game;

    public StateMachineTests() =>
        _game = new TestStage(
            builder =>
            {
                // Registers the actions nested in this class, so that graphs can name them next to
                // the engine's own.
                builder.Install(ActionSource.Of<StateMachineTests>());
                builder.Instance(_seen);
            },
            _content.Folder
        );

    private string Seen => string.Join(' ', _seen);

    public void Dispose()
    {
        // The game goes first, because it was built on the content folder that is removed after
        // it.
        _game.Dispose();
        _content.Dispose();
    }

    [Fact]
    public void EventsAreHeldUntilTheFirstTickAndThenHandledInsideTheSend()
    {
        var machine = Run(
            """
            events: [GO, BACK]
            any: { BACK: A }
            states:
              A: { do: [Say: a], on: { GO: B } }
              B: { do: [Say: b] }
            """
        );
        machine.SendEvent("GO");
        Assert.Empty(_seen);
        _game.Tick();
        Assert.Equal("a b", Seen);
        // B has no entry for GO, so this event changes nothing. BACK is listed under any and works
        // from whichever state is active.
        machine.SendEvent("GO");
        machine.SendEvent("BACK");
        Assert.Equal("a b a", Seen);
        machine.JumpTo("B");
        Assert.Equal("B", machine.ActiveState?.Name);
    }

    [Fact]
    public void ABusyMachineReactsAfterTheActionAndKeepsLaterEventsForTheNextState()
    {
        // Say sends ONE and TWO before it records a. ONE waits for that action to end and then
        // skips the rest of A, while TWO is kept until B has run both its actions and leads to C.
        Run(
            """
            states:
              A: { do: [Say: { text: a, first: ONE, second: TWO }, Say: skipped], on: { ONE: B } }
              B: { do: [Say: b1, Say: b2], on: { TWO: C } }
              C: { do: [Say: c] }
            """
        );
        _game.Tick();
        Assert.Equal("a b1 b2 c", Seen);
    }

    /// <summary>
    /// Actions under do start together, so a is said at once while the delay keeps the state open.
    /// Under steps each waits for the one before it.
    /// </summary>
    [Theory]
    [InlineData("do", "a", "a done")]
    [InlineData("steps", "", "a done")]
    public void AStateFinishesWithItsLastActionOnItsOwnersTicks(string mode, string early, string late)
    {
        var machine = Run($"states: {{ A: {{ {mode}: [Delay: 1, Say: a], next: B }}, B: {{ do: [Say: done] }} }}");
        machine.IsManual = true;
        machine.Tick(0);
        // A manual machine ignores the game's own frames, so these two seconds must not count
        // towards the delay. The two ticks of 0.6 do: 0.6 is too little and 1.2 is enough.
        _game.Run(2);
        machine.Tick(0.6f);
        Assert.Equal(early, Seen);
        machine.Tick(0.6f);
        Assert.Equal(late, Seen);
    }

    [Fact]
    public void ParametersFollowTheirVariablesAndEachMachineHasItsOwn()
    {
        // The first lap says lap and counts 1, Rename changes the word, and the second lap says
        // again and counts 2, which sends DONE. With shared variables the second machine would not
        // repeat the same two words.
        var machine = Run(
            """
            variables: { laps: int, word: { string: lap } }
            states:
              Lap:
                do: [Say: $word, AddInt: $laps, CompareInt: { value: $laps, to: 2, equal: DONE }]
                on: { DONE: End }
                next: Rename
              Rename: { do: [SetString: { variable: $word, value: again }], next: Lap }
              End: {}
            """
        );
        _game.Root.AddChild("Other").Add(new StateMachine(machine.GraphName));
        _game.Tick();
        Assert.Equal("lap again lap again", Seen);
    }

    [Fact]
    public void ARestartFromItsOwnActionStartsCleanAtTheNextTick()
    {
        var machine = Run(
            """
            events: [GO, STALE]
            any: { STALE: B }
            states:
              A: { do: [Say: a], on: { GO: B } }
              B: { do: [SayLater, Restart, Say: skipped] }
            """
        );
        // The tick enters A, and GO then enters B, where SayLater starts its wait and Restart
        // switches the machine off and on. Switching off runs OnExit, hence exit.
        _game.Tick();
        machine.SendEvent("GO");
        Assert.Equal("a exit", Seen);
        _game.Run(2);
        // The new start says a once more. Neither late nor a second exit follows, so the old wait
        // was stopped and STALE was dropped.
        Assert.Equal("a exit a", Seen);
    }

    /// <summary>
    /// A state that leads straight back to itself is cut off, logged once and left without an
    /// active state. The throwing action is logged too, but its state counts as finished and moves
    /// on to B.
    /// </summary>
    [Theory]
    [InlineData("states: { A: { next: A } }", null)]
    [InlineData("states: { A: { do: [RandomBranch: []], next: B }, B: {} }", "B")]
    public void ARunawayLoopOrAThrowingActionIsLoggedAndHangsNothing(string graph, string? endsIn)
    {
        var machine = Run(graph);
        _game.Tick(3);
        Assert.Single(_game.Log.TakeErrors());
        Assert.Equal(endsIn, machine.ActiveState?.Name);
    }

    [Theory]
    [InlineData("do: [Shout]", "unknown action 'Shout'")]
    [InlineData("do: [Say: { txt: a }]", "unknown parameter 'txt'")]
    [InlineData("do: [Say: $nope]", "unknown variable 'nope'")]
    [InlineData("do: [Say: $count]", "'count' has the wrong type")]
    [InlineData("do: [TestBool]", "'value' is missing")]
    [InlineData("do: [SendEvent: LOST]", "unknown event 'LOST'")]
    [InlineData("on: { TYPO: A }", "unknown event 'TYPO'")]
    [InlineData("next: Z", "unknown state 'Z'")]
    public void AWrongNameFailsWithFileAndLine(string line, string problem)
    {
        _content.Write("behaviours/bad.yaml", $"variables: {{ count: int }}\nstates:\n  A:\n    {line}");
        var error = Assert.Throws<ContentException>(() => _game.Get<BehaviourLibrary>().Check("bad"));
        Assert.StartsWith($"content/behaviours/bad.yaml:4: {problem}", error.Message);
    }

    [Fact]
    public void CodeCanListStatesAndActionsAndChooseTheStartBeforeTheFirstTick()
    {
        var machine = Run("states: { A: { do: [Say: a, SayLater] }, B: { do: [Say: b] } }");

        // A jump before the first tick replaces the start state, so A is not entered and a is not
        // said.
        machine.JumpTo("B");
        _game.Tick();

        Assert.Equal(["A", "B"], machine.States.Select(state => state.Name));
        Assert.Equal(["Say", "SayLater", "Say"], machine.Actions.Select(action => action.ToString()));
        Assert.Equal("b", Seen);
    }

    private StateMachine Run(string graph)
    {
        // Each call overwrites the same file, so a test should make its graph before adding
        // further machines that use it.
        _content.Write("behaviours/test.yaml", graph);
        return _game.Root.AddChild("Machine").Add(new StateMachine("test"));
    }

    private sealed class Say(List<string> seen) : StateAction
    {
        public string Text { get; set; } = "";

        public MachineEvent First { get; set; }

        public MachineEvent Second { get; set; }

        protected override void OnEnter()
        {
            // Graphs that leave First and Second out send the default event here, which has no
            // effect. Sending before recording lets a test show that the action still finishes.
            Send(First);
            Send(Second);
            seen.Add(Text);
        }
    }

    private sealed class SayLater(List<string> seen) : StateAction
    {
        /// <summary>
        /// The routine started by Play belongs to the action and ends when the state is left, so
        /// late appears only if the state lasts a full second.
        /// </summary>
        protected override void OnEnter() => Play(Steps());

        protected override void OnExit() => seen.Add("exit");

        private IEnumerable<Wait> Steps()
        {
            yield return Wait.Seconds(1);
            seen.Add("late");
        }
    }

    private sealed class Restart : StateAction
    {
        protected override void OnEnter()
        {
            // Leaves an event pending just before the restart, to show that it does not survive
            // into the new run.
            Send("STALE");
            Machine.Enabled = false;
            Machine.Enabled = true;
        }
    }
}
