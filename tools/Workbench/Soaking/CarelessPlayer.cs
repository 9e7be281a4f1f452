using Billable.Engine.Timing;

namespace Workbench.Soaking;

/// <summary>
/// Spends everything on anything, overpays lawyers that have no office, and fires everyone in a temper. Then it comes to its
/// senses, and the firm must recover: every office earning again, and more coming in than going out.
/// </summary>
public sealed class CarelessPlayer(SoakRun run, Dice dice) : IPlayStyle
{
    private const double SpreeSeconds = 600;
    private const double RecoverySeconds = 900;
    private const float Overpay = 2;

    private readonly GoodPlayer _senses = new(run);

    private Ruin? _ruin;
    private double _since;

    public void Move()
    {
        if (_ruin is not null)
            Recover(_ruin);
        else if (run.Diary.Now - _since < SpreeSeconds)
            Splurge();
        else
            HitBottom();
    }

    private void Splurge()
    {
        if (run.Personnel.FillAnOffice() || (dice.Chance(0.02) && run.Personnel.HireLawyer(Overpay) is not null))
            return;
        if (run.Market.Offers().FindAll(offer => offer.Price <= run.Firm.Money) is { Count: > 0 } affordable)
            run.TryBuy(dice.Pick(affordable));
    }

    private void HitBottom()
    {
        run.Personnel.FireEveryone();

        // Worse than any player can manage: not a coin is left.
        run.Firm.SetMoney(0);
        run.Ledger.Open();
        var cases = run.Personnel.Offices.Select(office => (office.Model.Id, (object?)office.LastCompletedProcedure));
        (_ruin, _since) = (new Ruin([.. cases], run.Ledger.Earned - run.Ledger.Salaries), run.Diary.Now);
        run.Diary.Note("ruined");
    }

    private void Recover(Ruin ruin)
    {
        var idle = ruin.LastCases.Where(last => run.Personnel.Offices.Find(office => office.Model.Id == last.Office)!.LastCompletedProcedure == last.Case);
        if (!idle.Any() && run.Ledger.Earned - run.Ledger.Salaries > ruin.Profit)
        {
            run.Diary.Note($"recovered after {run.Diary.Now - _since:N0} s");
            (_ruin, _since) = (null, run.Diary.Now);
            return;
        }

        BrokenRuleException.Require(
            run.Diary.Now - _since < RecoverySeconds, $"The firm has not recovered. Idle: {string.Join(", ", idle.Select(last => last.Office))}.");
        _senses.Move();
    }

    private sealed record Ruin(List<(string Office, object? Case)> LastCases, double Profit);
}
