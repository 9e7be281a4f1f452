namespace Billable.Modules.Away;

/// <summary>The game's idea of now and of when the player left, in seconds.</summary>
public interface IAwayTimeService
{
    int GetCurrentTime();

    int CalculateTimeAwayStartTime();

    int CalculateTimeAwayLimit();

    bool HasUnlimitedTime();
}

/// <summary>Runs the game forward without showing it.</summary>
public interface IAwaySimulatorService
{
    IAwaySimulationResult SimulateGame(int seconds);
}

/// <summary>What happened while the player was away.</summary>
public interface IAwaySimulationResult
{
    double MoneyGenerated { get; set; }

    double MoneySpent { get; set; }

    /// <summary>What the player receives.</summary>
    double MoneyBalance { get; }

    int GameTimeElapsed { get; }

    IEnumerable<string> DeltaKeys { get; }

    void AddAmountDelta(string key, int delta);

    /// <summary>0 for a key that has seen no change.</summary>
    int GetAmountDelta(string key);
}
