namespace Billable.Firm.Economy.GemPrices;

/// <summary>Prices a wait in gems.</summary>
public interface ITimeToGemsService
{
    int GetGemsCost(float seconds);
}

/// <summary>The price of finishing now: a line through a few points, level before the first and after the last.</summary>
public sealed class TimeToGemsService(TimeToGemsService.Settings settings) : ITimeToGemsService
{
    public int GetGemsCost(float seconds)
    {
        var times = settings.SecondsIntervals;
        var gems = settings.GemsPerSecondsIntervals;
        var upper = 0;
        while (upper < times.Count - 1 && times[upper] < seconds)
            upper++;
        if (upper == 0 || seconds >= times[upper])
            return gems[upper];
        var lower = upper - 1;
        return (int)
            MathF.Round(gems[lower] + ((seconds - times[lower]) * (gems[upper] - gems[lower]) / (times[upper] - times[lower])));
    }

    public sealed class Settings
    {
        public IReadOnlyList<int> SecondsIntervals { get; init; } = [0, 60, 600, 3600, 86_400];

        public IReadOnlyList<int> GemsPerSecondsIntervals { get; init; } = [1, 4, 25, 90, 900];
    }
}
