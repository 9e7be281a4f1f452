namespace Billable.Framework.Services.ServerStatistics;

/// <summary>The counters that the server keeps for the player, as opposed to those the game saves itself.</summary>
public interface IStatisticsProvider
{
    /// <summary>Raises the client's copy only. A negative amount counts as 0; an unknown statistic is an error.</summary>
    void AddProgress(string statisticId, int amount);

    int GetProgressValue(string statisticId, int defaultValue = 0);

    string? GetProgressValueAsString(string statisticId, string? defaultValue = null);

    string? GetProgressMessage(string statisticId, string? defaultValue = null);
}
