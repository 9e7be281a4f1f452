/*
 * Plays a young firm in the game's real-time loop and reports the average frame rate, which must
 * stay near 60.
 */
using Billable.Engine;
using Billable.Engine.Routines;
using Billable.Simulation;

namespace Workbench.Benchmarks;

/// <summary>The game's own loop over a young firm: the rate that it keeps when there is time to spare.</summary>
internal static class PacingBench
{
    private const int Frames = 420;
    private const int WarmUpFrames = 120;

    public static IEnumerable<Figure> Run()
    {
        using var game = new SimulatedGame();
        using var window = new BenchWindow(game);
        var firm = FirmDriver.Start(game);
        firm.OpenForBusiness();
        firm.Play(60);

        var lengths = new List<double>();
        // Must start before RunLoop, which blocks until this routine quits the game.
        game.Stage.Routines.Start(Watch());
        window.RunLoop();
        // Averages the 300 frame lengths left after the warm-up, then inverts: 0.0167 seconds
        // gives about 60 fps. Averaging rates instead would understate slow frames.
        yield return new("fps_paced", 1 / lengths.Skip(WarmUpFrames).Average(), "fps") { AtLeast = 59, AtMost = 61 };

        IEnumerable<Wait> Watch()
        {
            while (lengths.Count < Frames)
            {
                yield return Wait.NextFrame;
                lengths.Add(game.Stage.Clock.DeltaTime);
            }

            game.Get<Application>().Quit();
        }
    }
}
