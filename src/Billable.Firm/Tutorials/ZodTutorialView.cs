/*
 * Wraps one tutorial's state machine in a node that stays inactive until the tutorial runs. Build
 * puts the graph, the Fsm and the view on that one node. Enable and Disable then switch node and
 * Fsm together, and SendEvent hands events to the graph by name.
 */
using Billable.Engine.StateMachines;
using Billable.Engine.Tree;
using Billable.Modules.Behaviours;
using Billable.Modules.Tutorials;

namespace Billable.Firm.Tutorials;

/// <summary>Plays the graph <c>behaviours/tutorials/ID</c>. The engine ticks it, so it goes on while the game is paused.</summary>
public sealed class ZodTutorialView(eZodTutorial tutorial, IFsm fsm) : Component, ITutorialView
{
    public string TutorialId { get; } = tutorial.ToString();

    public IFsm Fsm => fsm;

    public static ZodTutorialView Build(eZodTutorial tutorial)
    {
        var node = new Node($"Tutorial_{tutorial}") { Active = false };
        node.Add(new StateMachine($"tutorials/{tutorial}"));
        return node.Add(new ZodTutorialView(tutorial, node.Add(new Fsm { IsManualUpdate = false })));
    }

    public void Initialize() => Disable();

    public void Enable()
    {
        Node.Active = true;
        // Called on every Enable, so the Fsm is initialised again whenever the tutorial is shown
        // anew.
        fsm.Initialize();
        fsm.Enable();
    }

    public void Disable()
    {
        Node.Active = false;
        fsm.Disable();
    }

    public void SendEvent(string eventName) => fsm.SendEvent(eventName);

    public void Dispose() => fsm.Dispose();
}
