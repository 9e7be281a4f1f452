/*
 * Arranges a single picture of a finished, busy building. Arrange takes the offices through all
 * their levels, builds the rest, staffs the stations, hires the lawyers, finishes the research and
 * spends the reputation. Only then does it let the firm run and send in extra clients. EarnStars
 * does the shared work of improving a room and collecting its prize.
 */
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.Marketing;
using Billable.Firm.Progression.ReputationUpgrades;
using Billable.Firm.Rooms.Emergencies;
using Billable.Firm.Rooms.Improvements;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Ui.Menus.Improvements;
using Billable.Firm.Ui.Menus.Reputation;
using Billable.Modules.Zones;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>The picture in the README: the first building, fully built and busy, with the prizes that were won on the way.</summary>
public sealed class ReadmeShots : IShotList
{
    public IEnumerable<Shot> Shots => [new("readme", Arrange) { Sizes = Shot.OneSize }];

    private static void Arrange(SimulatedGame game)
    {
        var firm = FirmDriver.Start(game);
        var zones = firm.Get<IZonesSystem>();
        var offices = zones.Find<OfficeRoomController>(_ => true);
        foreach (var office in offices)
            EarnEveryStar(firm, office);
        firm.BuildEverything();
        // The stations are looked up after everything is built. Temporary zones and emergency
        // parking spots get no staff, and the offices get their lawyers separately below.
        var stations = zones.Find<ZodEmployeeZoneController>(zone =>
            !zone.IsTemporary && zone is not EmergenciesParkingSpotController
        );
        foreach (var station in stations)
        {
            firm.HireStaff(station.Model.Id);
            if (station is IZodImprovementZone improvable)
                EarnStars(firm, improvable);
        }

        foreach (var office in offices)
            firm.HireLawyer(office.Model.Id);
        foreach (var project in firm.Get<IInvestigationSystem>().FindAll(project => !project.Model.IsUnlocked))
            project.FinishInvestigation();
        SpendReputation(firm);
        firm.Play(130);
        firm.ClearTheScreen();
        // The money is set after the long play, so the earnings of those 130 seconds do not show
        // in the amount.
        firm.SetMoney(48_250_000);
        // Six clients for each of three practices make eighteen, and the play that follows gives
        // them time to spread through the building.
        foreach (var practice in new[] { "TRAFFIC", "DIVORCE", "HACKING" })
            firm.Get<MarketingSystem>().CreateClient(practice, 6, canBeSeasonal: false);
        firm.Play(22);
    }

    /// <summary>
    /// The stars are earned at each level before the next one is built, from level 1 up to and
    /// including the highest.
    /// </summary>
    private static void EarnEveryStar(FirmDriver firm, OfficeRoomController office)
    {
        foreach (var level in Enumerable.Range(1, office.Model.Template.MaxLevel))
        {
            firm.Build(office.Model.Id, level);
            EarnStars(firm, office);
        }
    }

    private static void EarnStars(FirmDriver firm, IZodImprovementZone room)
    {
        var prizes = firm.Get<UIImprovementsAdapter>();
        firm.ImproveUntil(room.Improvements, 1);
        prizes.ClaimPendingPrize(room.Improvements);
        // Claiming a prize takes time, so the game plays until the adapter is done. Clearing the
        // screen then leaves it free for the next room.
        firm.PlayUntil(() => !prizes.IsClaiming);
        firm.ClearTheScreen();
    }

    private static void SpendReputation(FirmDriver firm)
    {
        firm.Ui.ReputationSkillsMenuController.ShowMenu();
        var perks = firm.Get<UIReputationUpgradesAdapter>();
        foreach (var perk in firm.Get<IReputationUpgradesService>().ReputationUpgrades)
        {
            // Both questions are asked afresh for each perk, after the earlier ones were
            // activated, so a perk that is no longer available is left alone.
            if (perks.IsUpgradeAvailable(perk) && perks.CanToggleUpgrade(perk))
                perk.SetActive(true);
        }

        firm.ClearTheScreen();
    }
}
