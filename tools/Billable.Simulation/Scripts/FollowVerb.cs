using System.Numerics;
using Billable.Modules.Selection;

namespace Billable.Simulation.Scripts;

/// <summary><c>follow [PROMPTS]</c>: follows the running tutorial to its end, or so far, by tapping where it points. Prints each place.</summary>
public sealed class FollowVerb : IScriptVerb
{
    public string Word => "follow";

    public void Run(ScriptRun run, string argument)
    {
        run.Firm.FollowTutorial(argument == "" ? int.MaxValue : (int)ScriptRun.Number(argument), Report);
        run.Firm.WaitForPrompt();

        void Report(Vector2 point) => run.ReportPlace(run.Firm.Get<ISelectService>().ObjectNameFilter!, point);
    }
}
