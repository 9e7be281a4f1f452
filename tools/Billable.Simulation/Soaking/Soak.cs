using Billable.Engine.Timing;

namespace Billable.Simulation.Soaking;

/// <summary>How a bot plays.</summary>
public enum SoakStyle
{
    Good,
    Careless,
    Chaos,
    Hoarder,
}

/// <summary>Has a bot play a new firm for hours, to measure the game's pace and to shake out its faults.</summary>
public static class Soak
{
    public static List<string> Run(
        SoakStyle style,
        TimeSpan duration,
        int seed,
        TextWriter output,
        bool isVerbose = false,
        bool hasTutorials = false,
        DateTime? installed = null,
        string? dataDirectory = null
    )
    {
        using var game = new SimulatedGame(dataDirectory, setup => setup with { Seed = seed, HasTutorials = hasTutorials });
        if (installed is { } date)
            game.WallClock.UtcNow = DateTime.SpecifyKind(date, DateTimeKind.Utc);
        var run = new SoakRun(FirmDriver.Start(game), output) { IsVerbose = isVerbose };
        IPlayStyle player = style switch
        {
            SoakStyle.Careless => new CarelessPlayer(run, new Dice(seed)),
            SoakStyle.Chaos => new ChaosPlayer(run, new Dice(seed)),
            SoakStyle.Hoarder => new GoodPlayer(run, buysVaultsFirst: true),
            _ => new GoodPlayer(run),
        };
        return run.Play(player, duration);
    }
}
