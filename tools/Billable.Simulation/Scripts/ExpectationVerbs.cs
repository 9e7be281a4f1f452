using Billable.Engine.Ui.Inspection;

namespace Billable.Simulation.Scripts;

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

/// <summary><c>expect-no TEXT</c>: fails unless the text is off the screen, or leaves it within a few seconds.</summary>
public sealed class ExpectNoVerb : IScriptVerb
{
    public string Word => "expect-no";

    public void Run(ScriptRun run, string argument)
    {
        if (!run.Game.WaitUntil(() => !run.Game.Shows(argument), Player.Patience))
            throw new ScriptException($"'{argument}' is still on the screen.");
    }
}

/// <summary><c>await TEXT</c>: plays on until the text is on the screen.</summary>
public sealed class AwaitVerb : IScriptVerb
{
    public string Word => "await";

    public void Run(ScriptRun run, string argument) =>
        new FirmDriver(run.Game).PlayUntil(() => run.Game.Shows(argument), Player.LongPatience, argument);
}

/// <summary><c>menus [NAME...]</c>: fails unless exactly these menus are open, topmost first, within a few seconds.</summary>
public sealed class MenusVerb : IScriptVerb
{
    public string Word => "menus";

    public void Run(ScriptRun run, string argument)
    {
        var ui = run.Firm.Ui;
        if (!run.Game.WaitUntil(() => Open() == argument && run.Game.IsSettled(), Player.Patience))
            throw new ScriptException($"The open menus are '{Open()}'.");

        string Open() => string.Join(' ', ui.MenusStack.Select(menu => menu.Node.Name));
    }
}
