/*
 * Sets up a cube and two nested state machines, and leaves the running of them to
 * FSMDemoController. The "paint" machine's node hangs below the "cube" machine's node, and the
 * controller receives both nodes together with the cube.
 */
using System.Numerics;
using Autofac;
using Billable.Engine;
using Billable.Engine.Graphics;
using Billable.Engine.Injection;
using Billable.Engine.StateMachines;
using Billable.Engine.Tree;
using Billable.Firm.Ui.Kit;
using Billable.Modules.Behaviours;

namespace Billable.DevTools.Demos;

/// <summary>A cube that a state machine turns and a child machine paints.</summary>
public sealed class FsmDemoScene : ISceneDefinition
{
    public string Name => "FsmDemo";

    public void Build(Node root, ContainerBuilder builder)
    {
        builder.Install(ActionSource.Of<FsmDemoScene>());
        DemoSet.Build(
            root,
            floorSize: 6,
            viewHeight: 9,
            "Left: turn the other way. Middle: straighten.\nRight: to the child machine, where left paints, and back."
        );

        var cube = root.AddChild("Cube");
        // The mesh is centred on its node, so the cube turns about its middle. With a side of 2,
        // its underside rests at 1.6 - 1 = 0.6.
        cube.Transform.LocalPosition = new Vector3(0, 1.6f, 0);
        var mesh = new MeshBuilder().AddBox(Bounds.Around(Vector3.Zero, new Vector3(2)), Rgba.White).Build();
        cube.Add(new MeshView(mesh) { Tint = Theme.Info });

        var machine = AddMachine(root, "cube");
        root.Add(new FSMDemoController(machine, AddMachine(machine, "paint"), cube));
    }

    private static Node AddMachine(Node parent, string graph)
    {
        // Both components are on the node before it joins the parent; the StateMachine, which
        // names the graph, goes on before the Fsm.
        var node = new Node($"{graph} machine");
        node.Add(new StateMachine($"demos/{graph}"));
        node.Add<Fsm>();
        return parent.AddChild(node);
    }
}
