/*
 * Walks a crowd of 200 and one of 2000 through the same number of frames and yields how many times
 * dearer the larger one is. Each crowd has its own walk system. A walker asks for a new path
 * whenever it arrives, so the crowds keep moving from round to round.
 */
using System.Numerics;
using Billable.DevTools.Demos;
using Billable.Engine.Timing;
using Billable.Modules.Walk;
using Billable.Simulation;

namespace Workbench.Benchmarks;

/// <summary>Whether the cost of walking grows in step with the crowd.</summary>
internal static class WalkersBench
{
    private const int Rounds = 15;
    private const int Frames = 1200;

    public static IEnumerable<Figure> Run()
    {
        using var game = new SimulatedGame();
        var few = Crowd(game, 200);
        var many = Crowd(game, 2000);

        // By turns, so that whatever else the machine is doing weighs on both alike.
        var ratios = Enumerable.Range(0, Rounds).Select(_ => Cost(many) / Cost(few));
        // The median, index 7 of the 15 sorted ratios, so that a few disturbed rounds do not
        // decide it. Cost in exact proportion to the crowd would give 10.
        yield return new("walkers_10x_ratio", ratios.Order().ElementAt(Rounds / 2), "x") { AtMost = 12 };
    }

    private static UnitWalkSystem Crowd(SimulatedGame game, int size)
    {
        var system = new UnitWalkSystem();
        // Seeded by the size, so a crowd draws the same points in each run.
        var dice = new Dice(size);
        for (var i = 0; i < size; i++)
            new Rambler(game.Stage.Root.AddChild("Walker").Add<WalkTestUnit>(), dice).Join(system);
        return system;
    }

    private static double Cost(UnitWalkSystem system) =>
        Timings
            .Of(
                Frames,
                () =>
                {
                    // Ends the job that the previous frame started, before events are handled and
                    // the next job begins.
                    system.EndJob();
                    system.ProcessEvents();
                    system.StartJob(SimulatedGame.FrameTime);
                }
            )
            .Mean;

    /// <summary>Sets off again as soon as it arrives.</summary>
    private sealed class Rambler(WalkTestUnit unit, Dice dice) : INavigationEventsListener
    {
        /// <summary>
        /// Made on first use, since a field initialiser could not pass this.
        /// </summary>
        private UnitWalkController Walk => field ??= new UnitWalkController(null, unit, this, useCurves: true);

        public void Join(UnitWalkSystem system)
        {
            Walk.Initialize(system);
            OnNavigationCompleted();
        }

        public void OnNavigationCompleted() => Walk.MoveWithPath([unit.Position, Somewhere(), Somewhere(), Somewhere()]);

        public void OnNavigationSegmentCompleted(Vector3 directionNextPoint) { }

        /// <summary>
        /// A walker that stopped on an error would make its crowd cheaper, so the benchmark fails
        /// instead.
        /// </summary>
        public void OnNavigationError(string errorMessage) => throw new InvalidOperationException(errorMessage);

        private Vector3 Somewhere() => new(dice.Range(-5f, 5f), 0, dice.Range(-5f, 5f));
    }
}
