/*
 * Runs the bench verb of a given build in a child process and sorts its output into figures, which
 * can be looked up by name, and remarks.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Workbench.Benchmarks;

/// <summary>What <c>bench</c> printed in a process of its own.</summary>
internal sealed partial class BenchRun(string[] lines, int exitCode)
{
    public bool HasFailed => exitCode != 0;

    public IEnumerable<string> FigureLines => lines.Where(line => FigureLine.IsMatch(line));

    /// <summary>Whatever was not a figure.</summary>
    public string Remarks => string.Join(' ', lines.Where(line => !FigureLine.IsMatch(line)));

    /// <summary>
    /// Matches "fps_menu 143 fps" but not "fps_menu is under 150.", so a missed bound counts as a
    /// remark.
    /// </summary>
    [GeneratedRegex(@"^[a-z0-9_]+ [0-9.]+ ")]
    private static partial Regex FigureLine { get; }

    public static BenchRun Of(string workbench, string[] arguments)
    {
        var start = new ProcessStartInfo("dotnet", [workbench, "bench", .. arguments]) { RedirectStandardOutput = true };
        using var process = Process.Start(start)!;
        // Read to the end before waiting: a child that fills the pipe would block, and never exit.
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return new BenchRun(output.Split(Environment.NewLine, StringSplitOptions.RemoveEmptyEntries), process.ExitCode);
    }

    /// <summary>
    /// The value is as printed, so already rounded. The name must match the whole first word.
    /// </summary>
    public double ValueOf(string figure) =>
        FigureLines.Select(line => line.Split(' ')).FirstOrDefault(words => words[0] == figure) is { } found
            ? double.Parse(found[1], CultureInfo.InvariantCulture)
            : throw new InvalidOperationException($"The other build did not measure {figure}. {Remarks}");
}
