using Billable.Firm.Boot;
using Billable.Framework.Server;
using Billable.Simulation;

namespace Billable.Playthrough.Tests;

/// <summary>The ways to leave a firm.</summary>
public enum eDeparture
{
    Quit,

    /// <summary>Soon after a save.</summary>
    Kill,
    Sleep,
    Travel,
}

/// <summary>A test on the real game, content and server. It fails if any error was logged and not taken.</summary>
public abstract class FirmTest : IDisposable
{
    protected FirmTest(Func<GameSetup, GameSetup>? adjust = null) => Game = new SimulatedGame(adjust: adjust);

    protected SimulatedGame Game { get; }

    /// <summary>A new firm, started on first use.</summary>
    protected FirmDriver Firm => field ??= FirmDriver.Start(Game);

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
        var errors = Game.Log.TakeErrors();
        Assert.True(errors.Count == 0, string.Join('\n', errors.Distinct().Take(5)));
    }

    protected T Get<T>()
        where T : notnull => Firm.Get<T>();

    /// <summary>Leaves the firm and comes back to it.</summary>
    protected void Leave(eDeparture way)
    {
        switch (way)
        {
            case eDeparture.Quit:
                Firm.Restart();
                break;
            case eDeparture.Kill:
                Get<GameSystem>().SaveGame(forceSave: false);
                Firm.Kill();
                break;
            case eDeparture.Sleep:
                Firm.BeAway(61);
                break;
            case eDeparture.Travel:
                Array.ForEach([2, 1], Firm.Travel);
                break;
        }
    }

    /// <summary>Sends a call and waits for its reply, be it a refusal.</summary>
    protected T Send<T>(T call)
        where T : CallBase
    {
        var isAnswered = false;
        call.Call(_ => isAnswered = true, _ => isAnswered = true);
        Firm.PlayUntil(() => isAnswered);
        return call;
    }
}
