namespace Billable.Framework.GameData.Statistics;

/// <summary>Where the game keeps the counters between runs.</summary>
public interface IStatisticsPersistentDataService
{
    StatisticsSaveModel? LoadStatisticsPersistenceData();

    void SaveStatisticsPersistentData(StatisticsSaveModel saveModel);
}

/// <summary>Told the stored value after every set and add, changed or not.</summary>
public interface IStatisticsEventsListener
{
    void OnStatisticIntValueChanged(string id, int value);

    void OnStatisticDoubleValueChanged(string id, double value);

    void OnStatisticFloatValueChanged(string id, float value);
}
