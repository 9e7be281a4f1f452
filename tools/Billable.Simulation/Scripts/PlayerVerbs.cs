using Billable.Engine.Ui.Inspection;

namespace Billable.Simulation.Scripts;

/// <summary><c>tap NAME...</c>: clicks controls or things in the world, each as soon as the pointer can reach it.</summary>
public sealed class TapVerb : IScriptVerb
{
    public string Word => "tap";

    public void Run(ScriptRun run, string argument)
    {
        foreach (var name in argument.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            run.Tap(name);
    }
}

/// <summary><c>exhaust NAME</c>: taps a button until it is disabled.</summary>
public sealed class ExhaustVerb : IScriptVerb
{
    private const int MostTaps = 100;

    public string Word => "exhaust";

    public void Run(ScriptRun run, string argument)
    {
        for (var taps = 0; taps == 0 || run.Game.Buttons(argument).Any(button => button.Interactable); taps++)
        {
            if (taps == MostTaps)
                throw new ScriptException($"'{argument}' is never disabled.");
            run.Tap(argument);
        }
    }
}

/// <summary><c>buy NAME</c>: saves up until the button can be pressed, and taps it.</summary>
public sealed class BuyVerb : IScriptVerb
{
    public string Word => "buy";

    public void Run(ScriptRun run, string argument)
    {
        run.Firm.PlayUntil(() => run.Game.Buttons(argument).Any(button => button.Interactable), Player.LongPatience, argument);
        run.Tap(run.Game.Buttons(argument).First(button => button.Interactable).Node.Name);
    }
}

/// <summary><c>buy-all PREFIX</c>: buys from the buttons whose names start so, until none of them is left.</summary>
public sealed class BuyAllVerb : IScriptVerb
{
    private const int MostPurchases = 500;

    public string Word => "buy-all";

    public void Run(ScriptRun run, string argument)
    {
        for (var bought = 0; bought == 0 || run.Game.Buttons(argument).Any(); bought++)
        {
            if (bought == MostPurchases)
                throw new ScriptException($"'{argument}' never sells out.");
            new BuyVerb().Run(run, argument);
            run.Game.Wait(1);
        }
    }
}

/// <summary><c>back</c>: presses Escape.</summary>
public sealed class BackVerb : IScriptVerb
{
    public string Word => "back";

    public void Run(ScriptRun run, string argument)
    {
        run.Game.WaitUntil(run.Game.IsSettled, Player.Patience);
        run.Game.Back();
        run.Game.Wait(ScriptRun.Pause);
    }
}

/// <summary><c>wait SECONDS</c>: lets the game run.</summary>
public sealed class WaitVerb : IScriptVerb
{
    public string Word => "wait";

    public void Run(ScriptRun run, string argument) => run.Game.Wait(ScriptRun.Number(argument));
}

/// <summary><c>away SECONDS</c>: has the machine sleep for that long.</summary>
public sealed class AwayVerb : IScriptVerb
{
    public string Word => "away";

    public void Run(ScriptRun run, string argument) => run.Game.Away(ScriptRun.Number(argument));
}

/// <summary><c>restart [SECONDS]</c>: quits, and starts again that much later.</summary>
public sealed class RestartVerb : IScriptVerb
{
    public string Word => "restart";

    public void Run(ScriptRun run, string argument) => run.Game.Restart(argument == "" ? 0 : ScriptRun.Number(argument));
}

/// <summary><c>tree</c>: prints the visible names and texts.</summary>
public sealed class TreeVerb : IScriptVerb
{
    public string Word => "tree";

    public void Run(ScriptRun run, string argument) => run.Output.Write(UiProbe.Tree(run.Game.Stage));
}

/// <summary><c>where NAME</c>: prints a control's name and its place in pixels from the top left, for driving a real window.</summary>
public sealed class WhereVerb : IScriptVerb
{
    public string Word => "where";

    public void Run(ScriptRun run, string argument)
    {
        if (!UiProbe.TryLocate(run.Game.Stage, argument, out var point, out var problem))
            throw new ScriptException(problem);
        run.ReportPlace(argument, point);
    }
}

/// <summary><c>shot FILE</c>: saves a picture of the screen.</summary>
public sealed class ShotVerb : IScriptVerb
{
    public string Word => "shot";

    public void Run(ScriptRun run, string argument) =>
        run.Photographer.Take(run.Game.Stage, argument != "" ? argument : throw new ScriptException("A shot needs a file name."));
}
