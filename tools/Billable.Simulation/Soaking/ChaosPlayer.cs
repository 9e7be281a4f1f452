using Billable.Engine.Timing;
using Billable.Engine.Tree;
using Billable.Firm.Boot;
using Billable.Firm.Data.Saves;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Economy.TimeAway;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Ui.Menus.Staff;
using Billable.Framework.GameData.Json;
using Billable.Framework.Server;
using Billable.Modules.Zones;
using Newtonsoft.Json.Linq;

namespace Billable.Simulation.Soaking;

/// <summary>Hires, fires, reassigns, builds over people's heads, travels, stands still, goes away and restarts, all at random.</summary>
public sealed class ChaosPlayer(SoakRun run, Dice dice) : IPlayStyle
{
    private const float RestartSeconds = 10;

    // Money is compared apart. Documents are here because couriers shelve what they carry in the very first frame.
    private static readonly string[] ChangedByTime =
    [
        "$..timestamp",
        "$..timeLeft",
        "$..unlockTimeLeft",
        "$..timeElapsed",
        "$..currencies",
        "$..doubleValues",
        "$..storedElements",
    ];

    private FirmDriver Firm => run.Firm;

    public void Move()
    {
        var people = run.Personnel;
        switch (dice.Range(0, 1000))
        {
            case < 300:
                BuyAnything();
                break;
            case < 400:
                people.FillAnOffice();
                break;
            case < 405:
                people.HireLawyer(dice.Range(0.5f, 1.5f));
                break;
            case < 415 when people.Lawyers is { Count: > 0 } lawyers:
                people.Seat(dice.Pick(lawyers), dice.Pick(people.Offices));
                break;
            case >= 415 and < 422 when people.Lawyers is { Count: > 0 } lawyers:
                people.Fire(dice.Pick(lawyers));
                break;
            case >= 422 and < 437:
                Firm.Get<UIEmployeesAdapter>().FireEmployee(dice.Pick(Firm.Get<UIEmployeesAdapter>().GetEmployeeTypes()));
                break;
            case >= 437 and < 457:
                Windfall();
                break;
            case 457:
                run.TryTravel(run.Building == 1 ? 2 : 1);
                break;
            case 458:
                Firm.BeAway(dice.Pick([5, 70, 600, 30_000]));
                Firm.Collect();
                break;
            case 459:
                Firm.Restart(dice.Pick([0, 70, 600, 30_000]));
                Firm.Collect();
                break;
            case 460:
                SaveLoadAndSaveAgain();
                break;
            case >= 461 and < 471:
                Firm.Game.StandStill(dice.Range(0.5f, FramePacer.SecondsUntilAway));
                break;
            case >= 985 and < 988:
                MeddleWithSeason();
                break;
            case >= 990 when Firm.Get<IEmergenciesSystem>().CanServeEmergencies():
                MeddleWithEmergency();
                break;
        }
    }

    private void BuyAnything()
    {
        if (run.Market.Offers().FindAll(offer => offer.Price <= Firm.Money) is { Count: > 0 } affordable)
            run.TryBuy(dice.Pick(affordable));
    }

    // No player gets these, but without them the late game would never be shaken.
    private void Windfall() => Firm.Get<ICurrencyService>().MoneyController.AddAmount(run.Ledger.VaultCapacity, "hack", "hack");

    // Emergencies are hurried, so that the travels and restarts often fall in the middle of one.
    private void MeddleWithEmergency()
    {
        var emergencies = Firm.Get<EmergenciesSystem>();
        if (emergencies.CurrentEmergency is not { } running)
            emergencies.ForceEmergencyCreation();
        else if (dice.Chance(0.3))
            running.Model.RemainingDuration = 0;
        else
            Firm.Get<IEmergenciesBoosterSystem>().CurrentBooster?.SetActive();
    }

    // Seasons last days, so few would otherwise end with their clients still in the building.
    private void MeddleWithSeason()
    {
        if (Firm.Get<ISeasonsSystem>().CurrentSeason is not { } season)
            return;

        if (!season.HasStarted)
            season.TryStartSeason(forceStart: true);
        else if (season.IsActive && dice.Chance(0.15))
            Firm.TimeOutSeason();
        else if (season.IsActive)
            Firm.ReachSeasonStep(dice.Range(0, season.Model.Prizes.Count / 2) + 1);
    }

    private void SaveLoadAndSaveAgain()
    {
        // The restart's own seconds count as time away. They would rightly finish a build or research, or renew the candidates.
        if (
            Firm.Get<IZonesSystem>().FindFirst(zone => zone.Build is { IsBuilding: true, RemainingTime: < RestartSeconds })
            is not null
        )
            return;
        if (
            Firm.Get<IInvestigationSystem>()
                .FindFirst(item => item.Model is { InProgress: true, UnlockTimeLeft: < RestartSeconds })
            is not null
        )
            return;
        if (Firm.Get<LawyerDraftSystem>().TimeLeft() < RestartSeconds)
            return;

        // A quit waits for replies, which rightly change the save too.
        if (Firm.Game.Get<WebCallJsonEngine>().IsBusy)
            return;

        var first = Save();
        var left = SavedBuilding();
        var incomePerSecond = Firm.Get<ZodAwaySimulatorService>().EarningsOver(1);
        Firm.Game.Restart();
        Firm.Game.WaitUntil(() => Firm.Game.Stage.Root.Find<GameSystem>() is { IsPlaying: true });
        var second = Save();
        var differing = first.Except(second).Concat(second.Except(first)).Take(8).ToList();
        BrokenRuleException.Require(differing is [], $"A save changed by being loaded:\n{string.Join('\n', differing)}");
        CompareMoney(left, SavedBuilding(), incomePerSecond);
        Firm.WaitForPlay();
    }

    // A load adds what was owed and what the seconds between the saves earned, as far as the vault holds it.
    private void CompareMoney(VendrelCityPersistentModel left, VendrelCityPersistentModel found, double incomePerSecond)
    {
        var before = left.Currencies[CurrencyService.MONEY_CURRENCY];
        var after = found.Currencies[CurrencyService.MONEY_CURRENCY];
        var capacity = run.Ledger.VaultCapacity;
        var due = Math.Min(
            before.Amount + before.AmountPending + (incomePerSecond * (found.Timestamp - left.Timestamp)),
            capacity
        );

        // Stamps are whole seconds.
        var tolerance = (2 * incomePerSecond) + (1e-6 * capacity);
        BrokenRuleException.Require(
            Math.Abs(after.Amount + after.AmountPending - due) <= tolerance,
            $"A load left {after.Amount + after.AmountPending:N0} in money, where {due:N0} was due."
        );
    }

    private VendrelCityPersistentModel SavedBuilding() => Firm.Save.Vendrels.Vendrels[Firm.Save.Vendrels.CurrentVendrelId];

    private List<string> Save()
    {
        Firm.Get<GameSystem>().SaveGame(false);
        var root = JObject.Parse(Firm.Game.Get<IJsonSystem>().SerializeObject(Firm.Save));
        foreach (var token in ChangedByTime.SelectMany(root.SelectTokens).ToList())
            token.Parent!.Remove();
        return [.. root.Descendants().OfType<JValue>().Select(value => $"{value.Path} = {value}")];
    }
}
