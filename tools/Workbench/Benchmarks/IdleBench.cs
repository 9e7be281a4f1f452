using Billable.Engine.Storage;
using Billable.Engine.Timing;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.Tutorials;
using Billable.Modules.Tutorials;

namespace Workbench.Benchmarks;

/// <summary>What the real executable costs when it is left open: in front, behind another window, and minimised.</summary>
internal static class IdleBench
{
    private const double Megabyte = 1 << 20;
    private const double WatchedSeconds = 8;

    public static IEnumerable<Figure> Run()
    {
        var data = Directory.CreateTempSubdirectory("billable-");
        try
        {
            RunningGame.WriteSave(data.FullName, Arrange);
            MakeEmergencyDue(data.FullName);
            using var game = new RunningGame(data.FullName);
            CloseGreetings(game);

            var focused = game.Load(WatchedSeconds);
            yield return new("rss_mb", game.ResidentBytes / Megabyte, "MB") { AtMost = 400 };
            yield return new("focused_cpu_percent", focused * 100, "%");
            game.Unfocus();
            game.Wait(1);
            yield return new("unfocused_cpu_ratio", game.Load(WatchedSeconds) / focused, "x") { AtMost = 0.3 };
            game.Minimise();
            game.Wait(3);
            yield return new("minimised_cpu_percent", game.Load(WatchedSeconds) * 100, "%") { AtMost = 5 };
        }
        finally
        {
            data.Delete(recursive: true);
        }
    }

    // The executable has its tutorials on, and they would hold the emergency back.
    private static void Arrange(BusyFirm busy)
    {
        busy.AddSeasonAndEmergency();
        foreach (var tutorial in Enum.GetValues<eZodTutorial>())
            busy.Firm.Get<ITutorialProgressService>().Complete($"{tutorial}");
    }

    // A running emergency is not saved, but one that was announced while the game was closed comes seconds after the start.
    private static void MakeEmergencyDue(string data)
    {
        var preferences = new Preferences(new DataFolder(data));
        var justNow = new DateTimeOffset(new SystemWallClock().UtcNow).ToUnixTimeSeconds() - 10;
        preferences.SetInt(OfflineEmergenciesService.NOTIFICATION_TIME_KEY, (int)justNow);
        preferences.Save();
    }

    // The season's offer comes first, then the emergency's announcement. The waits also let the runtime finish optimising.
    private static void CloseGreetings(RunningGame game)
    {
        game.Focus();
        game.Wait(2);
        game.PressEscape();
        game.Wait(9);
        game.PressEscape();
        game.Wait(3);
    }
}
