using Billable.Engine.Storage;
using Billable.Firm.Boot;
using Billable.Firm.LiveOps.Purchases;
using Billable.Framework.GameData.Statistics;

namespace Billable.Playthrough.Tests.Safety;

/// <summary>A test of what survives a mishap. Progress is stood for by one saved counter.</summary>
public abstract class SafetyTest(Func<GameSetup, GameSetup>? adjust = null) : FirmTest(adjust)
{
    protected const string SaveFile = "Save/LocalSave.json";
    private const string Counter = "PROGRESS";

    protected int Progress
    {
        get => Get<IStatisticsSystem>().GetInt(Counter);
        set => Get<IStatisticsSystem>().SetInt(Counter, value);
    }

    protected string PathOf(string name) => Game.Get<DataFolder>().PathOf(name);

    /// <summary>Sets the progress to 1 once the server has taken a gem for it.</summary>
    protected void BuyProgress() => Get<PurchasesService>().SpendPremiumCurrency("gems", 1, "Test", "Test", () => Progress = 1);

    protected void SaveAt(int progress, bool alsoOnServer = false)
    {
        Progress = progress;
        Get<GameSystem>().SaveGame(alsoOnServer);
        Firm.Play(2);
    }

    /// <summary>Ends the game without its last save, as a crash would, and starts it again.</summary>
    protected void Crash(Action? whileClosed = null)
    {
        Firm.Kill(0, whileClosed);
        Firm.Collect();
    }
}
