/*
 * Rebuilds the grid before Initialize, between Initialize and Dispose, and after Dispose. Only the
 * middle rebuild may count, so the expected version of 2 includes one scan from Initialize itself.
 */
using System.Numerics;
using Billable.Engine.Paths;
using Billable.Modules.Walk;
using Billable.Testing;

namespace Billable.Modules.Tests.Walk;

public sealed class PathfindingSystemTests
{
    [Fact]
    public void ScansAreCountedOnlyBetweenInitialisingAndDisposing()
    {
        using var game = new TestStage();
        game.Root.AddChild("Floor").Add(new NavigationArea { Size = new Vector3(4, 1, 4) });
        var paths = new PathfindingSystem(game.Get<Pathfinder>());

        paths.Rebuild();
        paths.Initialize();
        paths.Rebuild();
        paths.Dispose();
        paths.Rebuild();

        Assert.Equal(2, paths.GridVersion);
    }
}
