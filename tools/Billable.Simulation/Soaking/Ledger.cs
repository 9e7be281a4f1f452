using Billable.Firm.Data.Globals;
using Billable.Firm.Economy.Currencies;
using static Billable.Simulation.Soaking.BrokenRuleException;

namespace Billable.Simulation.Soaking;

/// <summary>Books kept beside the game's own: money must equal income, less what was bought, less salaries.</summary>
public sealed class Ledger(FirmDriver firm, Personnel personnel)
{
    private (double Balance, double Income, double Payroll, double Time) _last;
    private double _bought;

    /// <summary>In every building, since the run began.</summary>
    public double Earned { get; private set; }

    /// <inheritdoc cref="Earned"/>
    public double Salaries { get; private set; }

    public double VaultCapacity => Money.CapacityService.CurrencyCapacity;

    private ZodCurrencyController Money => firm.Get<ICurrencyService>().MoneyController;

    private double Now => firm.Game.Stage.Clock.GameTime;

    /// <summary>Starts from the loaded building's balance.</summary>
    public void Open()
    {
        _last = (Money.GetAmount(), Money.GetLifeTimeAmount(), personnel.Payroll, Now);
        _bought = 0;
    }

    public void Record(Offer bought) => _bought += bought.Price;

    public void Audit()
    {
        var balance = Money.GetAmount();
        var income = Money.GetLifeTimeAmount() - _last.Income;
        var missing = _last.Balance + income - _bought - balance;
        var rounding = 0.01 + (1e-6 * VaultCapacity);
        Require(missing > -rounding, $"{-missing:N0} in money came from nowhere.");
        Require(missing < MostSalaries() + rounding, $"{missing:N0} in money went missing.");
        Require(balance >= 0 && balance <= VaultCapacity, $"A vault for {VaultCapacity:N0} holds {balance:N0}.");
        Earned += income;
        Salaries += missing;
        Open();
    }

    /// <summary>What may have been paid in salaries since the last audit, which can be more than a game hour ago.</summary>
    private double MostSalaries()
    {
        // A restarted game counts its time from nothing.
        var seconds = Math.Max(Now - _last.Time, 0);
        var paydays = 1 + Math.Floor(seconds / firm.Get<IGlobalsSystem>().GetInt(VendrelGlobalsConstants.SECONDS_PER_GAME_HOUR));
        return paydays * Math.Max(_last.Payroll, personnel.Payroll);
    }
}
