using Billable.Firm.Progression.Marketing;
using Billable.Simulation.Soaking;

namespace Billable.Simulation.Appraising;

/// <summary>Runs copies of a stored firm, which buy nothing, to see what they earn.</summary>
public sealed class Appraiser(string folder)
{
    private static readonly TimeSpan TimeToSettle = TimeSpan.FromMinutes(5);

    /// <exception cref="BrokenRuleException">Something went wrong in the run.</exception>
    public Earnings Run(Condition condition, TimeSpan duration, int seed)
    {
        var copy = Directory.CreateTempSubdirectory("billable-");
        try
        {
            CopyTo(copy.FullName);
            using var game = new SimulatedGame(copy.FullName, setup => setup with { Seed = seed });

            // A firm that was stored by another run would otherwise come from the future.
            game.WallClock.Advance(TimeSpan.FromDays(2).TotalSeconds);
            var run = new SoakRun(FirmDriver.Start(game), TextWriter.Null);

            // What lawyers gain and lose by chance would hide most of what is appraised.
            run.Firm.Tune("DOCTOR_EVENT_MIN_REPUTATION", 99);
            condition.Change(run.Firm);
            Play(run, new Caretaker(run, condition.Skill), TimeToSettle);
            var caretaker = new Caretaker(run, condition.Skill);
            Play(run, caretaker, duration);
            return new Earnings(caretaker.Fees.Average(), run.Firm.Get<ClientFlow>().FindBottleneck());
        }
        finally
        {
            copy.Delete(recursive: true);
        }
    }

    private static void Play(SoakRun run, Caretaker caretaker, TimeSpan duration)
    {
        if (run.Play(caretaker, duration) is [var finding, ..])
            throw new BrokenRuleException(finding);
    }

    private void CopyTo(string target)
    {
        foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(target, Path.GetRelativePath(folder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }
}
