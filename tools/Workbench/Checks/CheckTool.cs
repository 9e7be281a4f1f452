/*
 * Runs the content check only when the verb is invoked, and leaves it to Findings to print the
 * results and choose the exit code.
 */
using System.CommandLine;
using Billable.Simulation.Checks;

namespace Workbench.Checks;

/// <summary>The <c>check</c> verb: reports what <see cref="ContentCheck"/> finds.</summary>
public sealed class CheckTool : ITool
{
    public Command Describe()
    {
        var command = new Command("check", "Loads all content and reports what is missing, unknown or malformed.");
        command.SetAction(_ => Findings.Report(ContentCheck.Run()));
        return command;
    }
}
