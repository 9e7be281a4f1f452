namespace Billable.Simulation.Scripts;

/// <summary><c>follow [PROMPTS]</c>: follows the running tutorial to its end, or so far, by tapping where it points.</summary>
public sealed class FollowVerb : IScriptVerb
{
    public string Word => "follow";

    public void Run(ScriptRun run, string argument)
    {
        run.Firm.FollowTutorial(argument == "" ? int.MaxValue : (int)ScriptRun.Number(argument));
        run.Firm.WaitForPrompt();
    }
}
