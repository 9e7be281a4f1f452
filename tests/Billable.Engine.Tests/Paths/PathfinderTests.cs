/*
 * Drives the pathfinder over a flat floor of size 20 with obstacles, cost areas and seekers placed
 * by each test. At and Block put points and boxes on the ground, Trace samples a path densely, and
 * Gap measures how far a sample is from a box. Together they check clearance along whole legs and
 * not just at corners.
 */
using System.Numerics;
using Billable.Engine.Paths;
using Billable.Engine.Timing;
using Billable.Testing;

namespace Billable.Engine.Tests.Paths;

public sealed class PathfinderTests : IDisposable
{
    private readonly TestStage _game = new();
    private readonly Pathfinder _paths;

    public PathfinderTests()
    {
        _game.Root.AddChild("Floor").Add(new NavigationArea { Size = new Vector3(20, 0, 20) });
        _paths = _game.Get<Pathfinder>();
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The last goal, at X = 14, is past the edge of the floor at 10, yet the path still ends
    /// exactly on it.
    /// </summary>
    [Theory]
    [InlineData(7.3f, 4.1f)]
    [InlineData(-5.95f, 0.02f)]
    [InlineData(14f, 0f)]
    public void AnOpenFloorIsCrossedInOneLeg(float x, float z)
    {
        var from = At(-6, 0);
        var to = At(x, z);

        Assert.Equal([from, to], _paths.FindPath(from, to).Points);
    }

    [Fact]
    public void PathsAmongTurnedFurnitureKeepClearOfIt()
    {
        var dice = new Dice(5);
        // The fixed seed repeats the same room on each run. ToList matters, because enumerating
        // the query again would place thirty more blocks. Centres stay within 7 of the middle, and
        // half a diagonal is at most about 1.6, so the start and end columns at 9.5 remain clear.
        var furniture = Enumerable
            .Range(0, 30)
            .Select(_ =>
                Block(dice.Range(-7f, 7f), dice.Range(-9f, 9f), dice.Range(0.05f, 1f), dice.Range(0.5f, 3f), dice.Range(0f, 180f))
            )
            .ToList();

        for (var i = 0; i < 40; i++)
        {
            var path = _paths.FindPath(At(-9.5f, dice.Range(-9f, 9f)), At(9.5f, dice.Range(-9f, 9f)));

            Assert.InRange(path.Points.Count, 2, 20);
            Assert.True(Trace(path).Min(point => furniture.Min(piece => Gap(piece, point))) > 0.14f);
        }
    }

    [Fact]
    public void ASeatAgainstAWallIsReachedExactlyAndFromItsOwnSide()
    {
        // The wall covers Z from -10 to 6, so the way round is past its upper end. The next block
        // touches it and covers X from 0.05 to 1.45, which puts the seat at 0.25 inside the
        // furniture.
        var wall = Block(0, -2, 0.1f, 16);
        Block(0.75f, 0, 1.4f, 3);
        var seat = At(0.25f, 0);

        var there = _paths.FindPath(At(-3, 0), seat);
        var back = _paths.FindPath(seat, At(-3, 0));

        Assert.Equal(seat, there.Points[^1]);
        Assert.Equal(seat, back.Points[0]);
        Assert.All([there, back], path => Assert.True(Trace(path).Min(point => Gap(wall, point)) > 0.1f));
        // The nearest free spot must be on the open side of the furniture, not through the wall.
        Assert.True(_paths.NearestWalkable(seat)!.Value.X > 1.4f);
    }

    [Fact]
    public void WallsThatMeetAtACornerLetNobodyThroughUntilOneIsSwitchedOff()
    {
        // The two walls end at (0, 0.04) and (0.04, 0), leaving a diagonal slit of about 0.06 that
        // must count as closed.
        Block(-5, 0.05f, 10, 0.02f);
        var door = Block(0.05f, -5, 0.02f, 10);
        Assert.True(_paths.FindPath(At(-0.5f, -0.5f), At(1, 1)).IsError);

        door.Node.Active = false;

        Assert.False(_paths.FindPath(At(-0.5f, -0.5f), At(1, 1)).IsError);
    }

    [Fact]
    public void SomeoneBoxedInByNewFurnitureGetsOut()
    {
        // Inner faces are at 0.1 from the centre, leaving a hole 0.2 wide with overlapping
        // corners. A start without room to stand must still find a way out.
        foreach (var (x, z) in new[] { (0.6f, 0f), (-0.6f, 0f), (0f, 0.6f), (0f, -0.6f) })
            Block(x, z, 1, 1);

        Assert.False(_paths.FindPath(At(0, 0), At(5, 5)).IsError);
    }

    [Fact]
    public void WalkersGoRoundALawnRatherThanAcrossIt()
    {
        _game.Root.AddChild("Lawn").Add(new CostArea { Size = new Vector3(8, 0, 6), Cost = 5 });

        var path = _paths.FindPath(At(-6, 0), At(6, 0));

        // The lawn reaches 4 by 3 from the centre, and the limits allow cutting 0.3 into its edge.
        // Going round the corners is about 15.2 long against 12 straight across.
        Assert.DoesNotContain(Trace(path), point => Math.Abs(point.X) < 3.7f && Math.Abs(point.Z) < 2.7f);
    }

    [Fact]
    public void ASeekerHearsOfItsLatestRequestOnlyAndOnALaterFrame()
    {
        var ends = new List<Vector3>();
        var seeker = _game.Root.AddChild("Walker").Add(new Seeker { PathCallback = path => ends.Add(path.Points[^1]) });

        // Posting makes both requests run inside the first tick. That tick must not answer yet,
        // and the second one answers the later request alone.
        _game.Stage.Post(() =>
        {
            seeker.StartPath(At(0, 0), At(1, 1));
            seeker.StartPath(At(0, 0), At(2, 2));
        });
        _game.Tick();
        Assert.Empty(ends);
        _game.Tick();
        seeker.StartPath(At(0, 0), At(3, 3));
        seeker.CancelRequest();
        _game.Tick(2);

        Assert.Equal([At(2, 2)], ends);
    }

    private static Vector3 At(float x, float z) => new(x, 0, z);

    private static IEnumerable<Vector3> Trace(PathResult path) =>
        path
            .Points.Zip(path.Points.Skip(1))
            .SelectMany(leg => Enumerable.Range(0, 301).Select(i => Vector3.Lerp(leg.First, leg.Second, i / 300f)));

    /// <summary>
    /// Works in the obstacle's own space, so a turned box is measured like a straight one. A point
    /// 0.8 from the centre of a box 1 wide is 0.3 away, and a point inside gives 0.
    /// </summary>
    private static float Gap(Obstacle obstacle, Vector3 point) =>
        Vector3.Max(Vector3.Abs(obstacle.Transform.ToLocal(point)) - (obstacle.Size / 2), Vector3.Zero).Length();

    private Obstacle Block(float x, float z, float width, float depth, float yaw = 0)
    {
        var node = _game.Root.AddChild("Block");
        node.Transform.Position = At(x, z);
        node.Transform.Yaw = yaw;
        return node.Add(new Obstacle { Size = new Vector3(width, 1, depth) });
    }
}
