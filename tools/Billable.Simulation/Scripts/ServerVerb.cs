namespace Billable.Simulation.Scripts;

/// <summary><c>server on|off</c>: makes the server unreachable, or reachable again.</summary>
public sealed class ServerVerb : IScriptVerb
{
    private enum Power
    {
        Off,
        On,
    }

    public string Word => "server";

    public void Run(ScriptRun run, string argument) => run.Game.Wire.IsCut = ScriptRun.Choice<Power>(argument) == Power.Off;
}
