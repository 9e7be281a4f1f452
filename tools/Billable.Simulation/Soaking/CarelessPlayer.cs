using Billable.Engine.Timing;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Offices.Procedures;
using static Billable.Simulation.Soaking.BrokenRuleException;

namespace Billable.Simulation.Soaking;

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

    private double Profit => run.Ledger.Earned - run.Ledger.Salaries;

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
        var cases = run.Personnel.Offices.ToDictionary(office => office, office => office.LastCompletedProcedure);
        _ruin = new Ruin(run.Building, cases, Profit);
        _since = run.Diary.Now;
        run.Diary.Note("ruined");
    }

    private void Recover(Ruin ruin)
    {
        // A firm that was good enough to move on has left its idle offices behind.
        if (run.Building != ruin.Building)
        {
            StartAgain("moved");
            return;
        }

        var idle = ruin
            .LastCases.Where(last => last.Key.LastCompletedProcedure == last.Value)
            .Select(last => last.Key.Model.Id)
            .ToList();
        if (idle is [] && Profit > ruin.Profit)
        {
            StartAgain($"recovered after {run.Diary.Now - _since:N0} s");
            return;
        }

        Require(run.Diary.Now - _since < RecoverySeconds, $"The firm has not recovered. Idle: {string.Join(", ", idle)}.");
        _senses.Move();
    }

    private void StartAgain(string note)
    {
        run.Diary.Note(note);
        _ruin = null;
        _since = run.Diary.Now;
    }

    private sealed record Ruin(int Building, Dictionary<OfficeRoomController, ProcedureModel?> LastCases, double Profit);
}
