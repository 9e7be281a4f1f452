using Billable.Firm.Economy.Currencies;
using Billable.Modules.Away;

namespace Billable.Firm.Economy.TimeAway;

/// <summary>What the firm earned while the player was away.</summary>
public sealed class ZodAwaySimulationResult(double moneyGenerated, int gameTimeElapsed, ICurrencyCapacityService vault)
    : IAwaySimulationResult
{
    private readonly OrderedDictionary<string, int> _deltas = [];

    public double MoneyGenerated { get; set; } = moneyGenerated;
    public double MoneySpent { get; set; }
    public int GameTimeElapsed => gameTimeElapsed;

    /// <summary>The capacity of the vault, which a manager hired since may have raised.</summary>
    public double MaxProfits => vault.CurrencyCapacity;

    public double MoneyBalance => MoneyGenerated > MoneySpent ? Math.Min(MoneyGenerated - MoneySpent, MaxProfits) : 0;
    public IEnumerable<string> DeltaKeys => _deltas.Keys;

    public void AddAmountDelta(string key, int delta) => _deltas[key] = GetAmountDelta(key) + delta;

    public int GetAmountDelta(string key) => _deltas.GetValueOrDefault(key);
}
