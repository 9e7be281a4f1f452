using Billable.Framework.GameData.Statistics;

namespace Billable.Modules.Quests;

/// <summary>Measures a goal by the counter of that key, of whichever kind it is.</summary>
public sealed class GoalStatisticChecker(IStatisticsSystem statistics) : IGoalChecker
{
    public const string Id = "CHECK_STATISTIC";

    public int GetActualValue(string parameter)
    {
        if (statistics.GetInt(parameter) is not 0 and var whole)
            return whole;
        return int.CreateSaturating(
            statistics.GetFloat(parameter) is not 0 and var single ? single : statistics.GetDouble(parameter)
        );
    }
}
