/*
 * Plays one simulated busy firm and times three kinds of work on it in turn: ticks, saves and a
 * thirty-day absence. The same game carries through all of them, so the saves and the absence act
 * on the state that the ticks have left. Figures are yielded as they become ready, each with its
 * limit.
 */
using Billable.Firm.Boot;
using Billable.Modules.Away;
using Billable.Simulation;

namespace Workbench.Benchmarks;

/// <summary>What the game costs without drawing: a frame, a save and a long absence.</summary>
internal static class RulesBench
{
    private const int FramesPerSecond = 60;
    /// <summary>
    /// 36,000 frames, which is ten minutes at 60 frames a second.
    /// </summary>
    private const int Frames = 10 * 60 * FramesPerSecond;

    public static IEnumerable<Figure> Run()
    {
        using var game = new SimulatedGame();
        var busy = new BusyFirm(FirmDriver.Start(game));
        busy.AddSeasonAndEmergency();
        var frame = 0;
        var allocated = 0L;
        var fewestPeople = int.MaxValue;
        var ticks = Timings.Of(Frames, Tick, before: Attend);
        yield return new("people", fewestPeople, "at least") { AtLeast = 100 };
        yield return new("tick_ms", ticks.Mean, "ms") { AtMost = 0.25 };
        yield return new("tick_p99_ms", ticks.Percentile(99), "ms") { AtMost = 4 };
        yield return new("alloc_bytes_per_frame", (double)allocated / Frames, "B") { AtMost = 2560 };

        var firm = busy.Firm.Get<GameSystem>();
        var away = busy.Firm.Get<IAwayService>();
        var saves = Timings.Of(50, () => firm.SaveGame(forceSave: false), before: () => game.Wait(1));
        yield return new("save_ms", saves.Mean, "ms") { AtMost = 8 };

        // Once only, because that is how a player meets it: with nothing compiled yet.
        var absence = Timings.Of(1, () => away.SimulateGame((int)TimeSpan.FromDays(30).TotalSeconds));
        yield return new("away_30d_ms", absence.Mean, "ms") { AtMost = 100 };

        void Tick()
        {
            // Read inside the tick itself, so that what Attend allocates is not charged to the
            // frame.
            var before = GC.GetAllocatedBytesForCurrentThread();
            game.Tick();
            allocated += GC.GetAllocatedBytesForCurrentThread() - before;
        }

        void Attend()
        {
            // Frames 0, 60, 120 and so on get past this, so the firm is attended to 600 times in
            // the run.
            if (frame++ % FramesPerSecond != 0)
                return;
            fewestPeople = Math.Min(fewestPeople, busy.People);
            busy.Attend();
        }
    }
}
