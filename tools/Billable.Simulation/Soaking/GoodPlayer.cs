/*
 * Plays a run by fixed priorities and then judges how it went. Each Move does at most one thing:
 * it fills an office, else takes a reputation upgrade, else shops, and only an idle move looks at
 * whether a building has opened or is complete. Those moments go into the run's diary, which
 * IsDone and Judge read back. Judge is meant for the end of a run, as it compares the milestones
 * and longest waits with fixed limits.
 */
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.ReputationUpgrades;
using Billable.Firm.Rooms.IntensiveCare;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Vaults;
using Billable.Firm.Ui.Menus.Reputation;
using Billable.Firm.World.Buildings;
using static Billable.Simulation.Soaking.BrokenRuleException;

namespace Billable.Simulation.Soaking;

/// <summary>
/// Keeps every desk filled and saves for the best bargain, without gems, skills or videos. It notes when the next building
/// opens, but completes its own before moving on.
/// </summary>
/// <param name="buysVaultsFirst">Whether it buys each level of the vault as soon as it has the money.</param>
public sealed class GoodPlayer(SoakRun run, bool buysVaultsFirst = false) : IPlayStyle
{
    private const double Minute = 60;
    private const double Hour = 3600;

    // A purchase this small beside the one saved for hardly delays it.
    private const double SmallChange = 0.25;

    private readonly int _buildings = run.Firm.Get<VendrelCitySystem>().Cities.Count;
    private readonly TalentWatch _talents = new(run);

    public bool IsDone => run.Diary.TimeOf(Diary.Completed(_buildings)) is not null;

    public void Move()
    {
        _talents.Look();
        // The order matters: each call runs only if those before it did nothing, and any success
        // ends the move.
        if (run.Personnel.FillAnOffice() || SpendReputation() || Shop())
            return;

        var here = run.Building;
        var next = run.Building + 1;
        if (run.Firm.Get<VendrelCitySystem>().CanUnlockCity(next))
            run.Diary.Reach(Diary.Opened(next));
        if (!run.Market.IsSoldOut)
            return;

        // Sold out must also mean finished, or the building would be marked complete with rooms,
        // research or quests still open.
        Require(Unfinished() is [], $"Nothing is for sale, yet these are unfinished: {string.Join(", ", Unfinished())}.");
        run.Diary.Reach(Diary.Completed(here));
        if (here < _buildings)
            Require(run.TryTravel(next), $"Building {here} is complete, and the next does not open.");
    }

    /// <summary>
    /// Runs lazily: neither the checks nor the diary notes happen until the result is enumerated,
    /// and a second enumeration writes the notes again.
    /// </summary>
    public IEnumerable<string> Judge()
    {
        var diary = run.Diary;
        (string Milestone, double Earliest, double Latest)[] promises =
        [
            (Diary.FirstFee, 0, 90),
            (Diary.DocumentsNeeded, 0, 15 * Minute),
            (Diary.FirstEmergency, 0, 2 * Hour),
            (Diary.Started("SEASON_01"), 15 * Minute, Hour),
            (Diary.EverySkill, 0, 5 * Hour),
            (Diary.Opened(2), 3 * Hour, 8 * Hour),
            (Diary.Completed(_buildings), 0, 30 * Hour),
        ];
        foreach (var (milestone, earliest, latest) in promises)
        {
            // A milestone not reached has no time, so the first comparison is false and the
            // present time stands in for the second. A run stopped after two hours is thus not
            // blamed for building 2, which has until hour eight.
            if (diary.TimeOf(milestone) < earliest || (diary.TimeOf(milestone) ?? diary.Now) > latest)
                yield return $"'{milestone}' did not fall between {TimeSpan.FromSeconds(earliest)} and {TimeSpan.FromSeconds(latest)}.";
        }

        // Seasons may share a case, so distinct cases are counted, not seasons.
        var cases = run.Firm.Get<ISeasonStaticModelProvider>().GetAllStaticModels().Select(season => season.CaseId).Distinct();
        if (run.Firm.Get<ISeasonsSystem>().CompletedSeasons >= cases.Count())
            yield return "The seasons ran out of new cases before every building was complete.";

        diary.Note($"emergencies: {run.Emergencies.Won} of {run.Emergencies.Collected} fully won");
        diary.Note(
            $"longest wait: {run.Pace.LongestOpeningWait:N0} s in the first half hour, {run.Pace.LongestWait:N0} s in all"
        );
        if (run.Pace.LongestOpeningWait > 2 * Minute)
            yield return "The first half hour has a wait of more than two minutes.";
        if (run.Pace.LongestWithoutAnOffice > 10 * Minute)
            yield return $"For {run.Pace.LongestWithoutAnOffice:N0} s, clients came for a practice without an office.";

        foreach (var finding in _talents.Judge().Concat(run.Prizes.Judge()))
            yield return finding;
    }

    private bool Shop()
    {
        var offers = run.Market.Offers();
        // Offers dearer than the vault can hold are left out, since saving for them would never
        // end.
        var fitting = offers.FindAll(offer => offer.Price <= run.Ledger.VaultCapacity);
        if (buysVaultsFirst && run.TryBuy(fitting.Find(static offer => offer.Room is MoneyVaultController)))
            return true;
        // The lowest price per worth wins: building an office for 600 scores 100 and beats another
        // room's upgrade for 150, which scores 150.
        var goal = fitting.MinBy(offer => offer.Price / Worth(offer));
        // While the goal is out of reach, the cheapest offer under a quarter of its price may go
        // first: below 250 for a goal of 1000. With nothing fitting the goal is null, but the
        // filter then has no offer to test and never reads it.
        return run.TryBuy(goal)
            || run.TryBuy(fitting.Where(offer => offer.Price < SmallChange * goal!.Price).MinBy(offer => offer.Price));
    }

    // Fees come from offices, and from research about them, and prizes from the ICU; the rest only keeps them supplied.
    private static double Worth(Offer offer) =>
        offer switch
        {
            { Kind: OfferKind.Staff } => 10,
            { Kind: OfferKind.Build, Room: OfficeRoomController or ICUZoneController or ICUBoothController } => 6,
            { Kind: OfferKind.Build or OfferKind.Research } => 3,
            { Room: OfficeRoomController } => 1.5,
            _ => 1,
        };

    private bool SpendReputation()
    {
        var adapter = run.Firm.Get<UIReputationUpgradesAdapter>();
        var upgrade = run
            .Firm.Get<IReputationUpgradesService>()
            .ReputationUpgrades.FirstOrDefault(upgrade =>
                !upgrade.Model.IsActive && adapter.IsUpgradeAvailable(upgrade) && adapter.CanToggleUpgrade(upgrade)
            );
        // One upgrade a move, the first in the service's order that is inactive, available and can
        // be toggled.
        upgrade?.SetActive(true);
        return upgrade is not null;
    }

    private List<string> Unfinished()
    {
        var rooms = run.Market.Rooms.Where(room => !room.IsAtMaxLevel);
        var research = run.Firm.Get<IInvestigationSystem>().FindAll(item => !item.Model.IsUnlocked);
        return [.. rooms.Select(room => room.Model.Id), .. research.Select(item => item.Model.Id), .. run.Quests.Open];
    }
}
