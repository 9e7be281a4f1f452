using Billable.Engine.Ui.Inspection;

namespace Workbench.Scripts;

/// <summary><c>tap NAME</c>: clicks a control or a thing in the world, as soon as the pointer can reach it.</summary>
public sealed class TapVerb : IScriptVerb
{
    public string Word => "tap";

    public void Run(ScriptRun run, string argument)
    {
        if (!run.Game.TryTap(argument, out var problem))
            throw new ScriptException(problem);
    }
}

/// <summary><c>back</c>: presses Escape.</summary>
public sealed class BackVerb : IScriptVerb
{
    public string Word => "back";

    public void Run(ScriptRun run, string argument) => run.Game.Back();
}

/// <summary><c>wait SECONDS</c>: lets the game run.</summary>
public sealed class WaitVerb : IScriptVerb
{
    public string Word => "wait";

    public void Run(ScriptRun run, string argument) => run.Game.Wait(ScriptRun.Seconds(argument));
}

/// <summary><c>away SECONDS</c>: minimises the game for that long.</summary>
public sealed class AwayVerb : IScriptVerb
{
    public string Word => "away";

    public void Run(ScriptRun run, string argument) => run.Game.Away(ScriptRun.Seconds(argument));
}

/// <summary><c>restart [SECONDS]</c>: quits, and starts again that much later.</summary>
public sealed class RestartVerb : IScriptVerb
{
    public string Word => "restart";

    public void Run(ScriptRun run, string argument) => run.Game.Restart(argument == "" ? 0 : ScriptRun.Seconds(argument));
}

/// <summary><c>expect TEXT</c>: fails unless the text is on the screen, or appears within a few seconds.</summary>
public sealed class ExpectVerb : IScriptVerb
{
    public string Word => "expect";

    public void Run(ScriptRun run, string argument)
    {
        if (!run.Game.WaitUntil(() => run.Game.Shows(argument), Player.Patience))
            throw new ScriptException($"'{argument}' is not among: {string.Join(" | ", UiProbe.Texts(run.Game.Stage))}");
    }
}

/// <summary><c>tree</c>: prints the visible names and texts.</summary>
public sealed class TreeVerb : IScriptVerb
{
    public string Word => "tree";

    public void Run(ScriptRun run, string argument) => run.Output.Write(UiProbe.Tree(run.Game.Stage));
}

/// <summary><c>shot FILE</c>: saves a picture of the screen.</summary>
public sealed class ShotVerb : IScriptVerb
{
    public string Word => "shot";

    public void Run(ScriptRun run, string argument) =>
        run.Photographer.Take(run.Game.Stage, argument != "" ? argument : throw new ScriptException("A shot needs a file name."));
}
