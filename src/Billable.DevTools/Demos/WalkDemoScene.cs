/*
 * Lays out a square yard with four walls for units to walk around, and hands the spawning to
 * WalkDemoController. The navigation area covers the same square as the floor.
 */
using System.Numerics;
using Autofac;
using Billable.Engine.Graphics;
using Billable.Engine.Paths;
using Billable.Engine.Tree;
using Billable.Firm.Ui.Kit;

namespace Billable.DevTools.Demos;

/// <summary>A walled yard in which any number of units wander.</summary>
public sealed class WalkDemoScene : ISceneDefinition
{
    /// <summary>
    /// Half of it is 52, which leaves 2 units beyond the default reach of 50 that
    /// WalkTestUnitController uses for its targets.
    /// </summary>
    private const float YardSize = 104;

    public string Name => "WalkDemo";

    public void Build(Node root, ContainerBuilder builder)
    {
        DemoSet.Build(
            root,
            YardSize,
            viewHeight: 96,
            "A: add a walker. D: remove one.\nSpace: pause the latest. 1, 2, 3: its speed."
        );
        root.Add(
            new NavigationArea
            {
                Size = new Vector3(YardSize, 1, YardSize),
                CellSize = 1,
                Clearance = 0.5f,
            }
        );

        // Thin enough that a random point inside a wall is within a step of the free floor.
        var size = new Vector3(30, 2, 0.5f);
        for (var quarter = 0; quarter < 4; quarter++)
        {
            var wall = root.AddChild("Wall");
            wall.Transform.LocalRotation = Transform.Euler(0, 90 * quarter, 0);
            // The offset turns with the wall, so each stands 24 from the centre on its own side. A
            // wall reaches 15 either way from its middle, which leaves the corners open.
            wall.Transform.LocalPosition = Vector3.Transform(new Vector3(0, 0, 24), wall.Transform.LocalRotation);
            wall.Add(new MeshView(DemoSet.Block(size, Theme.Slate)) { IsStatic = true });
            wall.Add(new Obstacle { Size = size });
        }

        root.Add(new WalkDemoController(WalkTestUnitController.CreateTemplate(), root.AddChild("Units")));
    }
}
