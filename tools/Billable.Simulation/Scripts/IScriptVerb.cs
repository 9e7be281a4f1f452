namespace Billable.Simulation.Scripts;

/// <summary>A word that may start a line of a <c>play</c> script. It fails by throwing a <see cref="ScriptException"/>.</summary>
public interface IScriptVerb
{
    string Word { get; }

    /// <param name="argument">The rest of the line.</param>
    void Run(ScriptRun run, string argument);
}

/// <summary>A line of a script could not be carried out, or what it expected did not hold.</summary>
public sealed class ScriptException(string problem) : Exception(problem);
