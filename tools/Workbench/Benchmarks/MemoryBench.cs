/*
 * Measures the memory held after a busy firm has travelled repeatedly between two buildings. Each
 * trip is started, ticked through by Arrive until input is possible, and followed by some drawn
 * frames.
 */
using Billable.Firm.World.Travel;
using Billable.Simulation;

namespace Workbench.Benchmarks;

/// <summary>What the game holds on to, in a window and with its server on a real port, after much coming and going.</summary>
internal static class MemoryBench
{
    private const int Travels = 20;
    private const double Megabyte = 1 << 20;

    public static IEnumerable<Figure> Run()
    {
        using var game = new SimulatedGame(adjust: setup => setup with { IsSimulated = false });
        using var window = new BenchWindow(game);
        var firm = new FirmDriver(game);
        game.Start();
        Arrive();
        _ = new BusyFirm(firm);

        for (var travel = 0; travel < Travels; travel++)
        {
            // BusyFirm leaves the firm in building 2, so starting with 1 makes each trip a real
            // move. It is not awaited, as Arrive's ticks carry it on.
            firm.Get<ITravelService>().TravelToCity(1 + (travel % 2)).Forget();
            Arrive();
            firm.Collect();
            window.Play(20);
        }

        // Read before the heap figure, whose forced collection could shrink the working set.
        yield return new("rss_mb", Environment.WorkingSet / Megabyte, "MB") { AtMost = 450 };
        yield return new("heap_mb", GC.GetTotalMemory(forceFullCollection: true) / Megabyte, "MB");

        void Arrive()
        {
            while (!firm.IsReadyForInput())
            {
                game.Tick(3);
                window.Play();
            }
        }
    }
}
