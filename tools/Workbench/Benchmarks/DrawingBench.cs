using Billable.Engine.Graphics;
using Billable.Firm.Rooms.Events;
using Billable.Simulation;

namespace Workbench.Benchmarks;

/// <summary>Whole frames in a window, rules and drawing together, against an empty frame on the same machine.</summary>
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

    public static IEnumerable<Figure> Run()
    {
        using var game = new SimulatedGame();
        using var window = new BenchWindow(game);
        var empty = Rate(() => window.Play(), frames: 10 * Frames);
        yield return new("fps_empty", empty, "fps");

        var busy = new BusyFirm(FirmDriver.Start(game));
        yield return new("fps_building", Rate(() => window.Play(), between: busy.Attend), "fps") { AtLeast = empty / 12 };
        var before = Environment.CpuUsage.TotalTime;
        window.Play(Frames);
        yield return new("frame_cpu_ms", (Environment.CpuUsage.TotalTime - before).TotalMilliseconds / Frames, "ms");
        yield return new("fps_panning", Rate(Pan, between: busy.Attend), "fps");
        yield return new("fps_menu", Menus.Min(UnderMenu), "fps") { AtLeast = empty / 14 };

        double UnderMenu(Action<FirmDriver> open)
        {
            open(busy.Firm);
            game.Wait(1);
            var rate = Rate(() => window.Play());
            busy.Attend();
            game.Wait(1);
            return rate;
        }

        void Pan()
        {
            var camera = game.Get<RenderWorld>().Camera!;
            camera.Transform.Position += camera.Right * MathF.Sin(game.Stage.Clock.Frame * 0.05f) * 0.1f;
            window.Play();
        }
    }

    /// <summary>Of the quickest round, which is the one that other programs disturbed least.</summary>
    private static double Rate(Action frame, int frames = Frames, Action? between = null) =>
        Enumerable
            .Range(0, Rounds)
            .Max(_ =>
            {
                between?.Invoke();
                return 1000 / Timings.Of(frames, frame).Mean;
            });
}
