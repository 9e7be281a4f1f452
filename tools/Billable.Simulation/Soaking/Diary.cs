/*
 * Keeps the first time of each milestone on a clock that its owner moves through Now, and writes
 * notes stamped with that clock to the given output. Players reach milestones as they go, and the
 * run is judged by them afterwards.
 */
namespace Billable.Simulation.Soaking;

/// <summary>What happened in a run and when, in seconds of play.</summary>
public sealed class Diary(TextWriter output)
{
    public const string FirstFee = "first fee";
    public const string FirstEmergency = "first emergency";
    public const string DocumentsNeeded = "documents needed";
    public const string EverySkill = "every skill won";

    private readonly Dictionary<string, double> _milestones = [];

    public double Now { get; set; }

    public static string Opened(int building) => $"building {building} opened";

    public static string Completed(int building) => $"building {building} completed";

    public static string Started(string season) => $"{season} started";

    public double? TimeOf(string milestone) => _milestones.TryGetValue(milestone, out var time) ? time : null;

    /// <summary>Only the first time counts.</summary>
    public void Reach(string milestone)
    {
        if (_milestones.TryAdd(milestone, Now))
            Note($"* {milestone}");
    }

    public void Note(string line) => output.WriteLine(Stamp(line));

    /// <summary>
    /// Hours are cut to whole ones, and the minutes and seconds come from the remainder, so 3725
    /// seconds read " 1:02:05".
    /// </summary>
    public string Stamp(string line) => $"{(int)(Now / 3600), 2}:{TimeSpan.FromSeconds(Now):mm\\:ss}  {line}";
}
