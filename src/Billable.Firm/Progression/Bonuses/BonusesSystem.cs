using Billable.Engine.Injection;
using Billable.Framework.GameData.Statistics;

namespace Billable.Firm.Progression.Bonuses;

/// <summary>Whether a counter is the firm's or one room's.</summary>
public enum eBonusesType
{
    GLOBAL,
    LOCAL,
}

/// <summary>Named bonus counters. They are statistics, so they are saved with those and never applied again on load.</summary>
public sealed class BonusesSystem
{
    [Inject]
    private readonly IStatisticsSystem _statistics = null!;

    public static string GetBonusName(string bonusId, eBonusesType type, string? localId = null) =>
        type switch
        {
            eBonusesType.GLOBAL => $"GLOBAL_{bonusId}",
            eBonusesType.LOCAL => $"{localId}_{bonusId}",
            _ => "",
        };

    public void AddToBonus(string bonusName, float value) => _statistics.AddFloat(bonusName, value);

    public void SetToBonus(string bonusName, float value) => _statistics.SetFloat(bonusName, value);

    public float GetBonus(string bonusName) => _statistics.GetFloat(bonusName);
}
