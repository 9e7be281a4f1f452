/*
 * Reads one currency's amount, checks which way it moved since the script last asked, and stores
 * it in the run's Balances for the next call.
 */
using Billable.Firm.Economy.Currencies;

namespace Billable.Simulation.Scripts;

/// <summary><c>balance CURRENCY [up|down|same]</c>: compares the amount with the one last seen, and remembers it.</summary>
public sealed class BalanceVerb : IScriptVerb
{
    private enum Currency
    {
        Money,
        Gems,
        Tokens,
    }

    /// <summary>
    /// The values match what Math.Sign gives: from 100 to 80 is -1, which is Down.
    /// </summary>
    private enum Change
    {
        Down = -1,
        Same,
        Up,
    }

    public string Word => "balance";

    public void Run(ScriptRun run, string argument)
    {
        var words = argument.Split(' ');
        var purse = run.Firm.Get<ICurrencyService>();
        var amount = ScriptRun.Choice<Currency>(words[0]) switch
        {
            Currency.Gems => purse.GemsController.GetPremiumAmount(),
            Currency.Tokens => purse.LawyerTokenController.GetPremiumAmount(),
            _ => purse.MoneyController.GetAmount(),
        };
        // A currency not asked about before counts as 0. The key is the word as typed, so a change
        // of case starts a new entry.
        var before = run.Balances.GetValueOrDefault(words[0]);
        if (words is [_, var change] && ScriptRun.Choice<Change>(change) != (Change)Math.Sign(amount - before))
            throw new ScriptException($"The {words[0]} went from {before} to {amount}.");
        run.Balances[words[0]] = amount;
    }
}
