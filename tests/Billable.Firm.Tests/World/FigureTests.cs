/*
 * Checks the shipped figures: how their animator moves between clips, which face shows, how tall
 * they stand and how they are numbered. The library is shared by the tests, while each case has
 * its own stage. Spawn puts a figure under the stage's root so that ticking animates it; the
 * height test only builds figures and measures them.
 */
using Billable.Engine.Content;
using Billable.Engine.Graphics;
using Billable.Engine.Tree;
using Billable.Firm.World.Figures;
using Billable.Testing;

namespace Billable.Firm.Tests.World;

public sealed class FigureTests : IDisposable
{
    private static readonly FigureLibrary Figures = FigureLibrary.Of(ContentFolder.Shipped);

    private readonly TestStage _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("client_01", 0, "walk")]
    [InlineData("client_01", 1, "walk_alternate")]
    [InlineData("delivery_01", 0, "walk")]
    [InlineData("ghost_delivery_01", 1, "walk_alternate")]
    [InlineData("paramedic_01", 1, "walk_alternate")]
    public void MovingInterruptsAnyClipAndEndsInIdle(string look, int walkType, string walk)
    {
        var animator = Spawn(look).Animator;
        // Starts a clip unrelated to walking, so that the move has something to interrupt.
        animator.Play("type");
        animator.SetInteger("walkType", walkType);
        animator.SetBool("isMoving", true);
        _game.Run(1);
        Assert.Equal(walk, animator.CurrentState!.Name);
        // Above 1 means that the walk has outrun its own length and is still the current state, so
        // it loops.
        Assert.True(animator.NormalizedTime > 1);

        animator.SetBool("isMoving", false);
        _game.Tick();
        Assert.Equal("idle", animator.CurrentState.Name);
    }

    [Fact]
    public void EveryClipShowsExactlyOneFace()
    {
        var figure = Spawn("lawyer_01");
        foreach (var state in figure.Animator.Controller.States)
        {
            figure.Animator.Play(state.Name);
            // Looks at many frames of each clip, because a face may change partway through. Find
            // skips inactive nodes, so the count is of the faces showing.
            for (var frame = 0; frame < 150; frame++)
            {
                _game.Tick();
                Assert.True(Enum.GetNames<Mood>().Count(face => figure.Node.Find(face) is not null) == 1, state.Name);
            }
        }
    }

    [Fact]
    public void EveryFigureStandsOnTheFloorBelowItsAlertAnchor() =>
        Assert.All(
            Figures.Looks,
            look =>
            {
                var figure = Figures.Build(look.Id);
                // Joins the bounds of all meshes into one box, whose lowest point must be the
                // floor at 0.
                var bounds = figure
                    .Node.FindAll<MeshView>()
                    .Aggregate(Bounds.Empty, (all, view) => all.Including(view.WorldBounds));
                Assert.Equal(0, bounds.Min.Y, tolerance: 0.01);
                Assert.InRange(bounds.Max.Y, 1.45f, figure.AlertAnchor.Transform.Position.Y);
            }
        );

    [Fact]
    public void APrefixListsOnlyItsOwnNumberedLooks() =>
        Assert.All(Figures.Numbered("client_").Index(), each => Assert.Equal($"client_{each.Index + 1:00}", each.Item.Id));

    private Figure Spawn(string look) => _game.Root.AddChild(Figures.Build(look).Node).Require<Figure>();
}
