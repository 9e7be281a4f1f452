/*
 * Opens menus one after another in a crowded firm and reports the longest single frame, with the
 * menu that caused it. Buttons are tapped through the input queue, while rooms go straight to
 * their tap handler. Open times each opening, checks that a menu came up, and clears the screen
 * for the next.
 */
using Billable.Engine.Desktop.Painting;
using Billable.Engine.Input;
using Billable.Engine.Ui.Inspection;
using Billable.Firm.Rooms.Events;
using Billable.Simulation;

namespace Workbench.Benchmarks;

/// <summary>The longest frame that a player meets while opening each menu for the first time.</summary>
internal static class MenusBench
{
    private const int OpeningFrames = 40;

    private static readonly string[] Buttons =
    [
        "Hud_Quests",
        "Hud_Research",
        "Hud_Staff",
        "Hud_Lawyers",
        "Hud_Statistics",
        "Hud_Prestige",
        "Hud_ProfitBoost",
        "Hud_Shop",
        "Hud_Season",
        "Hud_SeasonOffer",
        "Hud_Emergency",
        "Hud_Settings",
    ];

    private static readonly string[] Rooms = ["OFFICEROOM_TRAFFIC_01", "RECEPTION_01", "MONEY_VAULT_01"];

    public static IEnumerable<Figure> Run()
    {
        using var game = new SimulatedGame();
        using var window = new BenchWindow(game);
        // The executable does this on another core while it starts.
        IconLibrary.Of(game.Setup.Content).Prepare();
        var firm = FirmDriver.Start(game);
        // The season and emergency must be running before the taps, as a button that cannot be
        // located ends the run.
        new BusyFirm(firm).AddSeasonAndEmergency();
        // Lets the set-up settle without opening any menu, since an earlier opening would hide the
        // first-time cost.
        window.Play(4 * OpeningFrames);

        var longest = new Dictionary<string, double>();
        foreach (var button in Buttons)
        {
            if (!UiProbe.TryLocate(game.Stage, button, out var point, out var problem))
                throw new InvalidOperationException(problem);
            longest[button] = Open(() => game.Get<InputState>().PushTap(point));
        }

        foreach (var room in Rooms)
            longest[room] = Open(() => firm.Get<RoomTaps>().OnRoomTapped(firm.Room(room)));
        var (menu, milliseconds) = longest.MaxBy(entry => entry.Value);
        yield return new("worst_frame_ms", milliseconds, $"ms, at {menu}") { AtMost = 50 };

        double Open(Action tap)
        {
            // The tap is timed together with its frame, because a room's handler does its work at
            // once, before the frame is played.
            var first = Timings.Of(1, TapAndPlay);
            var rest = Timings.Of(OpeningFrames, () => window.Play());
            // Without this, a tap that did nothing would pass as a quick menu. The entry is stored
            // only after Open returns, hence the 1: the first room is number 13.
            if (firm.Ui.CurrentMenuInStack is null)
                throw new InvalidOperationException($"Menu number {longest.Count + 1} did not open.");
            firm.ClearTheScreen();
            window.Play(OpeningFrames / 2);
            return Math.Max(first.Longest, rest.Longest);

            void TapAndPlay()
            {
                tap();
                window.Play();
            }
        }
    }
}
