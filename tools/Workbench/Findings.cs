namespace Workbench;

/// <summary>How every tool ends.</summary>
internal static class Findings
{
    /// <summary>Prints what was found and gives the exit code.</summary>
    public static int Report(IEnumerable<string> findings)
    {
        var count = 0;
        foreach (var finding in findings.Distinct())
        {
            Console.WriteLine(finding);
            count++;
        }

        Console.WriteLine(
            count switch
            {
                0 => "Nothing found.",
                1 => "1 finding.",
                _ => $"{count} findings.",
            }
        );
        return count == 0 ? 0 : 1;
    }
}
