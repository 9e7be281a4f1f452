/*
 * Measures frame rates and processor time of a crowded firm in a real window: standing still,
 * panning, and under menus. Run has the other build measured first, then sets up one game that all
 * the figures share. Rate does the timing, and keeps upkeep of the crowd between its rounds, out
 * of the measured time.
 */
using Billable.Engine.Graphics;
using Billable.Firm.Rooms.Events;
using Billable.Simulation;

namespace Workbench.Benchmarks;

/// <summary>Whole frames in a window, rules and drawing together.</summary>
internal static class DrawingBench
{
    private const int Rounds = 4;
    private const int Frames = 60;

    private static readonly Action<FirmDriver>[] Menus =
    [
        firm => firm.Game.Tap("Hud_Research"),
        firm => firm.Game.Tap("Hud_Staff"),
        firm => firm.Game.Tap("Hud_Lawyers"),
        firm => firm.Game.Tap("Hud_Statistics"),
        firm => firm.Get<RoomTaps>().OnRoomTapped(firm.Room("OFFICEROOM_TRAFFIC_01")),
        firm => firm.BeAway(3600),
    ];

    public static IEnumerable<Figure> Run(Baseline baseline)
    {
        // The other process has exited before this window opens, so the two never compete for the
        // machine.
        var other = baseline.Measure("drawing");
        using var game = new SimulatedGame();
        using var window = new BenchWindow(game);
        var busy = new BusyFirm(FirmDriver.Start(game));
        yield return new Figure("fps_building", Rate(() => window.Play(), busy.Attend), "fps").Against(other, atLeast: 1);
        var before = Environment.CpuUsage.TotalTime;
        window.Play(Frames);
        // Counts all threads of the process, so it can exceed the time that a frame takes on the
        // clock.
        yield return new("frame_cpu_ms", (Environment.CpuUsage.TotalTime - before).TotalMilliseconds / Frames, "ms");
        yield return new Figure("fps_panning", Rate(Pan, busy.Attend), "fps").Against(other, atLeast: 1.2);
        // The slowest menu decides, each judged by its own quickest round.
        yield return new Figure("fps_menu", Menus.Min(UnderMenu), "fps").Against(other, atLeast: 1);

        double UnderMenu(Action<FirmDriver> open)
        {
            open(busy.Firm);
            game.Wait(1);
            // Nothing is run between these rounds, because Attend would close the menu being
            // measured.
            var rate = Rate(() => window.Play());
            busy.Attend();
            game.Wait(1);
            return rate;
        }

        void Pan()
        {
            var camera = game.Get<RenderWorld>().Camera!;
            // Sways to and fro, with a period of about 126 frames.
            camera.Transform.Position += camera.Right * MathF.Sin(game.Stage.Clock.Frame * 0.05f) * 0.1f;
            window.Play();
        }
    }

    /// <summary>Of the quickest round, which is the one that other programs disturbed least.</summary>
    private static double Rate(Action frame, Action? between = null) =>
        Enumerable
            .Range(0, Rounds)
            .Max(_ =>
            {
                between?.Invoke();
                // The mean is in milliseconds: 8 ms a frame gives 125 fps.
                return 1000 / Timings.Of(Frames, frame).Mean;
            });
}
