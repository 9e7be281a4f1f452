/*
 * Turns a run into rows of figures about its pace, and keeps the longest waits of the whole run.
 * SoakRun calls OnPurchase for each purchase and Observe at the end of each step. Observe first
 * counts new clients and cases into the current Period, then updates the waits, and writes a row
 * once the period is long enough. Income and salaries are not tallied here: a row takes the
 * Ledger's running totals less those at the period's start.
 */
using Billable.Firm.People.Clients;
using Billable.Firm.Progression.Marketing;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.Rooms.Offices.Procedures;
using Billable.Firm.World.Buildings;
using Billable.Modules.People;

namespace Billable.Simulation.Soaking;

/// <summary>Measures how the game feels: its milestones, the waits between purchases, its income and what holds that back.</summary>
public sealed class Pace(SoakRun run)
{
    /// <summary>
    /// Its columns follow the order and widths of the row in WriteRow, so change the two together.
    /// </summary>
    public const string Heading =
        "building  done  stars | income/min  salaries  vault (min) | clients/min  cases/min  short of documents  bottleneck    | buys/min  longest wait";

    private const double OpeningSeconds = 1800;

    /// <summary>
    /// The clients and completed procedures present at the last look, so that one which stays is
    /// counted only once.
    /// </summary>
    private readonly HashSet<object> _counted = [];

    private Period _period = new(0, 0, 0);
    private double _lastPurchase;
    /// <summary>
    /// When each procedure in demand last had an office.
    /// </summary>
    private double _lastComplete;

    /// <summary>The longest time without a purchase in the first half hour.</summary>
    public double LongestOpeningWait { get; private set; }

    public double LongestWait { get; private set; }

    /// <summary>The longest time that clients came for a practice without an office.</summary>
    public double LongestWithoutAnOffice { get; private set; }

    public void OnPurchase()
    {
        _lastPurchase = run.Diary.Now;
        _period.Purchases++;
    }

    public void Observe()
    {
        var diary = run.Diary;
        // Must come first, as the milestones and the row below read its tallies.
        Count();
        if (_period.Cases > 0)
            diary.Reach(Diary.FirstFee);
        if (_period.ShortLooks > 0)
            diary.Reach(Diary.DocumentsNeeded);

        var wanted = run.Firm.Get<MarketingSystem>().GetWeightDictionary().Keys;
        var ids = run.Firm.Get<IVendrelDependantDataProvider>();
        // While a wanted procedure has no office, _lastComplete stands still and the gap grows:
        // complete at 600 and still lacking at 900 gives 300 seconds.
        if (!wanted.Except(run.Personnel.Offices.Select(office => ids.GetIdByCurrentVendrel(office.ProcedureType))).Any())
            _lastComplete = diary.Now;
        LongestWithoutAnOffice = Math.Max(LongestWithoutAnOffice, diary.Now - _lastComplete);

        // _lastPurchase outlives the period, so a wait that began in an earlier row counts in
        // full. After a purchase at 250, a row from 300 to 600 without one shows 350 seconds.
        _period.LongestWait = Math.Max(_period.LongestWait, diary.Now - _lastPurchase);
        LongestWait = Math.Max(LongestWait, _period.LongestWait);
        if (diary.Now <= OpeningSeconds)
            LongestOpeningWait = LongestWait;
        // Rows that start in the first half hour last five minutes, later ones half an hour.
        if (diary.Now - _period.Start >= (_period.Start < OpeningSeconds ? 300 : 1800))
            WriteRow();
    }

    private void Count()
    {
        var offices = run.Personnel.Offices;
        List<object> present =
        [
            .. run.Firm.Get<IPeopleSystem>().Find(static person => person is ClientController),
            .. offices.Select(office => office.LastCompletedProcedure).OfType<object>(),
        ];
        // Both counts need the set of the previous look, so it is replaced only after them.
        _period.Clients += present.Count(item => item is ClientController && !_counted.Contains(item));
        _period.Cases += present.Count(item => item is ProcedureModel && !_counted.Contains(item));
        // One for each office at each look. With 4 offices over 300 looks, 60 short looks out of
        // 1,200 make 5%.
        _period.OfficeLooks += offices.Count;
        _period.ShortLooks += offices.Count(office => office.GetNeededDocuments().Count > 0);
        _counted.Clear();
        _counted.UnionWith(present);
    }

    private void WriteRow()
    {
        var firm = run.Firm;
        var ledger = run.Ledger;
        var minutes = (run.Diary.Now - _period.Start) / 60;
        // Divided into the vault's capacity, this gives the minutes to fill it: 6,000 earned in 5
        // minutes fills a vault of 12,000 in 10.
        var income = ledger.Earned - _period.Earned;
        run.Diary.Note(
            $"{run.Building, 8} {firm.Get<VendrelCitySystem>().MeasureProgress(), 5:P0} {firm.Get<IPrestigeService>().CurrentPrestige, 6}"
                + $" | {income / minutes, 10:N0} {(ledger.Salaries - _period.Salaries) / income, 9:P0}"
                + $" {ledger.VaultCapacity * minutes / income, 12:N0}"
                + $" | {_period.Clients / minutes, 11:N1} {_period.Cases / minutes, 10:N1}"
                + $" {(double)_period.ShortLooks / _period.OfficeLooks, 19:P0}  {firm.Get<ClientFlow>().FindBottleneck(), -13}"
                + $" | {_period.Purchases / minutes, 8:N1} {_period.LongestWait, 11:N0} s"
        );
        // Starts the tallies from zero and takes the ledger's present totals as the next row's
        // baseline.
        _period = new Period(run.Diary.Now, ledger.Earned, ledger.Salaries);
    }

    /// <summary>The tallies of one row, and the ledger's totals at its start.</summary>
    private sealed record Period(double Start, double Earned, double Salaries)
    {
        public int Purchases { get; set; }
        public int Clients { get; set; }
        public int Cases { get; set; }
        public int OfficeLooks { get; set; }
        public int ShortLooks { get; set; }
        public double LongestWait { get; set; }
    }
}
