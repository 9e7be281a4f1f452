/*
 * Exercises AsyncLoadedFsm with two small graphs in a scratch content folder: a main one and a
 * Rest graph that is loaded on demand as a sub-machine. The constructor writes both graphs, builds
 * the stage on that folder, then initializes, enables and ticks the machine once, so that each
 * test starts in the main graph's Idle state. The two private actions let the graphs switch
 * machines from inside a state's entry, which produces the re-entrant case.
 */
using Billable.Engine.Injection;
using Billable.Engine.StateMachines;
using Billable.Modules.Behaviours;
using Billable.Testing;

namespace Billable.Modules.Tests.Behaviours;

public sealed class FsmTests : IDisposable
{
    private readonly ScratchContent _content = new();
    private readonly TestStage _game;
    private readonly AsyncLoadedFsm _fsm;

    public FsmTests()
    {
        _content.Write(
            "behaviours/clerk/Clerk.yaml",
            """
            variables: { desk: string, mood: int }
            events: [POKE, BACK]
            states:
              Idle: { on: { POKE: Poked, BACK: Again } }
              Poked: {}
              Again: { do: [GoToRest] }
            """
        );
        _content.Write(
            "behaviours/clerk/ClerkRest.yaml",
            """
            shared: { desk: string }
            events: [POKE]
            states:
              Rest: { do: [SetString: { variable: $desk, value: sofa }], on: { POKE: Return } }
              Return: { do: [GoBack] }
            """
        );
        _game = new TestStage(builder => builder.Install(ActionSource.Of<FsmTests>()), _content.Folder);
        var node = _game.Root.AddChild("Clerk");
        node.Add(new StateMachine("clerk/Clerk"));
        _fsm = node.Add(new AsyncLoadedFsm { FolderPath = "clerk/", Prefix = "Clerk" });
        _fsm.Initialize();
        _fsm.Enable();
        _fsm.Tick(0);
    }

    /// <summary>
    /// Combines graph and state, as in clerk/Clerk:Idle, so one comparison tells both which machine
    /// is running and where it stands.
    /// </summary>
    private string Running => _fsm.Running.Machine.ToString();

    public void Dispose()
    {
        _game.Dispose();
        _content.Dispose();
    }

    [Fact]
    public void OnlyTheDeepestMachineHearsAndItMayBeReenteredWhileItIsStillLeaving()
    {
        // Both graphs react to POKE, so reaching Again instead of Poked shows that the main
        // machine did not hear it. POKE takes Rest to Return, GoBack disables the sub-machine and
        // sends BACK to the parent, and the parent's Again enables Rest anew while that first
        // transition is still under way.
        _fsm.EnableSubFsm("Rest");
        _fsm.SendEvent("POKE");
        _fsm.Tick(0);
        Assert.Equal("Again", _fsm.Machine.ActiveState?.Name);
        Assert.Equal("ClerkRest", _fsm.FsmEnabled);
        _fsm.Tick(0);
        Assert.Equal("clerk/ClerkRest:Rest", Running);
        // The sub-graph declares desk as shared, so what its SetString wrote is read back through
        // the main machine.
        Assert.Equal("sofa", _fsm.GetString("desk"));
    }

    [Fact]
    public void InitialisingAgainKeepsTheLoadedMachinesButNoState()
    {
        _fsm.EnableSubFsm("Rest");
        _fsm.Tick(0);
        _fsm.Initialize();
        Assert.False(_fsm.IsEnabled);
        Assert.Equal("Main", _fsm.FsmEnabled);
        Assert.Equal("", _fsm.GetString("desk"));
        _fsm.EnableSubFsm("Rest");
        // A single child means that the second enabling reused the machine loaded before
        // Initialize.
        Assert.Single(_fsm.Node.Children);
    }

    [Fact]
    public void MissingGraphsAndVariablesAreLoggedAndChangeNothingElse()
    {
        _fsm.EnableSubFsm("Dance");
        Assert.Contains("No prefab found at path clerk/ClerkDance", Assert.Single(_game.Log.TakeErrors()));
        Assert.Equal("clerk/Clerk:Idle", Running);

        _fsm.EnableSubFsm("Rest");
        _fsm.SetGlobalInt("mood", 7);
        Assert.Contains("Fsm ClerkRest has no variable named mood", Assert.Single(_game.Log.TakeErrors()));
        // The sub-graph has no mood and logs an error, yet the main machine still takes the value.
        Assert.Equal(7, _fsm.GetInt("mood"));
    }

    [Fact]
    public void OverlappingLoadsEndOnALaterFrameWithOneDisabledMachine()
    {
        var loader = new SubFSMLoader("clerk", "Clerk", _fsm.Node, _ => new AsyncLoadedFsm());
        // The second request starts before the first is done, and both must yield the same
        // machine; once it is loaded, a further request is done at once.
        var first = loader.LoadAsync("Rest");
        var second = loader.LoadAsync("Rest");
        Assert.False(first.IsDone);

        _game.Tick(2);

        Assert.False(first.Result!.IsEnabled);
        Assert.Same(first.Result, second.Result);
        Assert.True(loader.LoadAsync("Rest").IsDone);
    }

    private sealed class GoToRest : StateAction
    {
        protected override void OnEnter() => Machine.Node.Require<AsyncLoadedFsm>().EnableSubFsm("Rest");
    }

    private sealed class GoBack : StateAction
    {
        protected override void OnEnter()
        {
            var own = Machine.Node.Require<IFsm>();
            // Disabling comes first because the deepest enabled machine is the one that hears
            // events; BACK is meant for the parent.
            own.Disable();
            own.Parent!.SendEvent("BACK");
        }
    }
}
