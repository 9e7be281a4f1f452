/*
 * Plays the cube demo and the walking demo in a development build, with Press as the only input.
 * Press queues one key and runs three frames, so its effect can be read straight afterwards.
 */
using System.Numerics;
using Billable.DevTools.Demos;
using Billable.Engine.Graphics;
using Billable.Engine.Input;
using Billable.Engine.Tree;

namespace Billable.Playthrough.Tests.DevTools;

/// <summary>The two demo scenes, worked by mouse and keys.</summary>
public sealed class DemoTests() : FirmTest(setup => setup with { IsDevelopmentBuild = true })
{
    [Fact]
    public void TheCubeIsTurnedByTheParentMachineAndPaintedByTheChild()
    {
        Game.Start("FsmDemo");
        Game.Tick(10);
        var cube = Game.Stage.Root.Find("Cube")!;
        Assert.NotEqual(Quaternion.Identity, cube.Transform.LocalRotation);

        Press(Key.MouseMiddle);
        // Taken after the middle press, so the change of colour below is not owed to that press.
        var tint = cube.Require<MeshView>().Tint;
        Press(Key.MouseRight);
        Assert.NotEqual(tint, cube.Require<MeshView>().Tint);
        Assert.Equal(Quaternion.Identity, cube.Transform.LocalRotation);

        // The right button works as a switch: the first press put the cube back to no rotation,
        // this one sets it turning again.
        Press(Key.MouseRight);
        Assert.NotEqual(Quaternion.Identity, cube.Transform.LocalRotation);
    }

    [Fact]
    public void TwoThousandWalkersWanderAndOnlyTheLatestPauses()
    {
        Game.Start("WalkDemo");
        for (var i = 0; i < 2000; i++)
            Press(Key.A);
        Game.Wait(1);
        Press(Key.Space);

        var units = Game.Stage.Root.FindAll<WalkDemoController>().Single().UnitsInScene;
        var before = units.Select(unit => unit.Transform.Position).ToList();
        Game.Wait(2);
        // Index 1999 is the last of the 2000 walkers added. Positions are compared by index with
        // those of two seconds earlier, and just that one may be unchanged.
        Assert.Equal([units[1999]], units.Where((unit, i) => unit.Transform.Position == before[i]));

        Press(Key.D);
        Press(Key.Space);
        Assert.Equal(1999, units.Count);
    }

    private void Press(Key key)
    {
        Game.Get<InputState>().PushKey(key);
        Game.Tick(3);
    }
}
