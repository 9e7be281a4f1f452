/*
 * Builds the shots of emergencies: the announcement of each listed story, the menus and HUD in
 * different states, the tutorial, and vehicles at four moments of a trip. Most entries pass an
 * arranging callback to Of, which starts a firm, opens it for business, hands over a new
 * EmergencyDriver and lets the picture settle. Busy is the shared starting point for shots that
 * need an emergency well under way. Lesson builds its shots without Of, because it needs tutorials
 * switched on and its own way of bringing the firm to the right point. Trip goes through Of and
 * then narrows the result to one size.
 */
using System.Numerics;
using Billable.Firm.LiveOps.Ambulances;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms;
using Billable.Firm.Tutorials;
using Billable.Modules.Cameras;
using Billable.Modules.Tutorials;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>An emergency from its announcement to its rewards, every story, and the vehicles at work in both buildings.</summary>
public sealed class EmergencyShots : IShotList
{
    private const string Van = EmergencyDriver.VanBay;
    private const string Helicopter = EmergencyDriver.Helipad;

    /// <summary>
    /// An id serves twice: it is announced through the driver and, in lower case, ends the shot's
    /// name. "SMALL_TICKETS" gives "emergency-story-small_tickets", so renaming an id renames its
    /// picture too.
    /// </summary>
    private static readonly string[] Stories =
    [
        "TUTORIAL",
        "SMALL_TICKETS",
        "SMALL_TROLLEYS",
        "SMALL_CHEESE",
        "SMALL_WEDDING",
        "SMALL_FLATPACK",
        "MEDIUM_REPLY_ALL",
        "MEDIUM_FRIDGES",
        "LARGE_CRUISE",
        "LARGE_BALLOON",
        "LARGE_TOFFEE",
    ];

    public IEnumerable<Shot> Shots =>
        [
            .. Stories.Select(Story),
            Of(
                "emergency-menu-running",
                (firm, driver) =>
                {
                    Busy(firm, driver);
                    Open(firm, "Hud_Emergency");
                }
            ),
            Of(
                "emergency-menu-skill",
                (firm, driver) =>
                {
                    // The helipad opens and the skill is levelled before the win, so both are
                    // already in place when the emergency is won and its menu is read.
                    driver.Open(Helicopter);
                    firm.Get<ISkillsSystem>().TryLevelUpSkill("FASTER_WORKERS");
                    driver.Win("LARGE_BALLOON");
                    Open(firm, "Hud_Emergency", "EmergenciesMenu_EMERGENCY_CHARGE");
                }
            ),
            Of(
                "emergency-menu-partly-won",
                (firm, driver) =>
                {
                    Busy(firm, driver);
                    // Busy has already called Heal(6), so the emergency finishes with some clients
                    // treated. The lost shot below finishes straight after Start, with no healing
                    // between.
                    driver.Finish();
                    Open(firm, "Hud_Emergency");
                }
            ),
            Of(
                "emergency-menu-lost",
                (firm, driver) =>
                {
                    driver.Start("SMALL_WEDDING");
                    driver.Finish();
                    Open(firm, "Hud_Emergency");
                }
            ),
            Of(
                "emergency-menu-no-van",
                (firm, driver) =>
                {
                    driver.Start("SEASON_CHEESE");
                    Open(firm, "Hud_Emergency");
                }
            ),
            Of(
                "emergency-no-helicopter",
                (firm, driver) =>
                {
                    // Opens the van bay and leaves the helipad unopened before the large emergency
                    // starts, which is the state the shot is named for.
                    driver.Open(Van);
                    driver.Start("LARGE_CRUISE");
                    Open(firm, "Hud_Emergency");
                }
            ),
            Of(
                "emergency-room",
                (firm, driver) =>
                {
                    Busy(firm, driver);
                    Open(firm, "EMERGENCIES_01");
                }
            ),
            Of(
                "emergency-helipad",
                (firm, driver) =>
                {
                    driver.Open(Helicopter, level: 2);
                    Open(firm, "HELIPORT_01", $"StationCard_{Helicopter}");
                }
            ),
            Of("emergency-hud-running", Busy),
            Of(
                "emergency-hud-crowded",
                (firm, driver) =>
                {
                    // The screen is cleared after the season starts but before Busy, so the
                    // clearing cannot touch the emergency and booster offer that Busy brings up
                    // afterwards.
                    firm.StartSeason();
                    firm.ClearTheScreen();
                    Busy(firm, driver);
                    firm.Ui.MainMenu.ShowVipButton();
                }
            ),
            Of(
                "emergency-quit",
                (firm, driver) =>
                {
                    driver.Start("SMALL_TICKETS");
                    firm.Game.Back();
                    firm.Play(1);
                }
            ),
            Of(
                "emergency-travel",
                (firm, driver) =>
                {
                    // The firm visits building 2 and returns before the emergency starts, so the
                    // travel menu opens over an emergency running in building 1 with the second
                    // building already visited.
                    firm.Travel(2);
                    firm.Travel(1);
                    driver.Start("SMALL_TICKETS");
                    firm.Ui.PrestigeMenuController.ShowMenu();
                    firm.Play(1);
                }
            ),
            Of("emergency-hud-won", (_, driver) => driver.Win("SMALL_TICKETS")),
            Of(
                "emergency-booster-offer",
                (firm, driver) =>
                {
                    Busy(firm, driver);
                    Open(firm, "Hud_EmergencyBoost");
                }
            ),
            Of(
                "emergency-booster-active",
                (firm, driver) =>
                {
                    Busy(firm, driver);
                    // Busy has already made the offer. OfferBooster is called again for its return
                    // value, the booster that has to be set active.
                    driver.OfferBooster().SetActive();
                }
            ),
            Of("emergency-queue", Queue),
            Lesson("emergency-tutorial-yard", prompts: 0),
            Lesson("emergency-tutorial-bay", prompts: 6),
            Lesson("emergency-tutorial-call", prompts: 8),
            .. Trip("van", Van, building: 1),
            .. Trip("van", Van, building: 2),
            .. Trip("helicopter", Helicopter, building: 1),
            .. Trip("helicopter", Helicopter, building: 2),
        ];

    /// <summary>
    /// The arranging callback always meets a firm that is open for business in its starting
    /// building. The closing wait gives menus and animations time to settle, so a callback that
    /// needs a longer pause adds its own.
    /// </summary>
    private static Shot Of(string name, Action<FirmDriver, EmergencyDriver> arrange) =>
        new(
            name,
            game =>
            {
                var firm = FirmDriver.Start(game);
                firm.OpenForBusiness();
                arrange(firm, new EmergencyDriver(firm));
                game.Wait(0.6);
            }
        );

    private static Shot Story(string id) =>
        Of(
            $"emergency-story-{id.ToLowerInvariant()}",
            (firm, driver) =>
            {
                // Find returns null when the current building's emergencies do not include the
                // story. The firm then moves to building 2 and announces it there through the same
                // driver.
                if (driver.System.Find(id) is null)
                    firm.Travel(2);
                driver.Announce(id);
            }
        );

    /// <summary>Vehicles on their way out and back, clients at every stage and a booster on offer.</summary>
    private static void Busy(FirmDriver firm, EmergencyDriver driver)
    {
        // The stations open before the emergency starts, so a van and a helicopter can both serve
        // it from the beginning. The extra spot opens later, when clients may already be on their
        // way.
        driver.Open(Van, level: 2);
        driver.Open(Helicopter);
        driver.Start("LARGE_TICKETS");
        firm.Play(11);
        driver.Open("EMERGENCIES_SPOT_02");
        driver.Heal(6);
        driver.OfferBooster();
        // Waits for a state instead of a fixed time: the count has to pass 6, so 7 fetched
        // patients end the wait. The further Play(7) then spreads clients and vehicles over
        // different stages.
        firm.PlayUntil(() => driver.Current.Model.FetchedPatients > 6);
        firm.Play(7);
    }

    private static void Queue(FirmDriver firm, EmergencyDriver driver)
    {
        // Opens no van bay and heals nobody by hand, so fetched clients gather while the game
        // plays on.
        driver.Open(Helicopter, level: 3);
        driver.Start("LARGE_TICKETS");
        var office = firm.Room("OFFICEROOM_TRAFFIC_01");
        // Aims 3 units along Z from the traffic office's zoom point, which moves the view off the
        // office itself towards the space beside it.
        firm.Get<ICameraService>().CenterOnPoint(office.View!.ZoomPoint.Position + (Vector3.UnitZ * 3), 0, 0.1f);
        // The extra play is counted from the first fetched patient. Starting the count earlier
        // would make the length of the queue depend on how long the flight takes.
        firm.PlayUntil(() => driver.Current.Model.FetchedPatients > 0);
        firm.Play(20);
    }

    /// <summary>
    /// Brings a firm to its first emergency lesson and stops after the given number of prompts.
    /// With 0 the picture shows the lesson's opening prompt; 6 and 8 show later ones. Of is not
    /// used because it would open the firm for business and leave tutorials at their default
    /// setting.
    /// </summary>
    private static Shot Lesson(string name, int prompts) =>
        new(
            name,
            game =>
            {
                var firm = FirmDriver.Start(game);
                firm.FollowTutorial();
                firm.Build("MONEY_VAULT_01", level: 3);
                // Restarts the firm as if three days had passed, or 259,200 seconds. The vault is
                // built first so that it is there during the absence.
                firm.Restart(TimeSpan.FromDays(3).TotalSeconds);
                // Marks the other tutorials as complete, which leaves FirstEmergencyReady as the
                // one lesson that can still start. Without this, the wait below could end on a
                // different lesson.
                foreach (var other in Enum.GetValues<eZodTutorial>().Where(id => id != eZodTutorial.FirstEmergencyReady))
                    firm.Get<ITutorialProgressService>().Complete($"{other}");
                // Collecting comes before the wait, so that earnings from the absence are dealt
                // with before the lesson is expected.
                firm.Collect();
                firm.PlayUntil(firm.IsBeingTaught);
                // Following stops after the requested prompts, and WaitForPrompt then holds the
                // shot until the next one is up.
                firm.FollowTutorial(prompts);
                firm.WaitForPrompt();
            }
        )
        {
            // The lesson depends on this setting: PlayUntil above waits for teaching to begin.
            Setup = setup => setup with { HasTutorials = true },
        };

    /// <summary>
    /// Taps the names in order and waits after each, so a button that appears through the previous
    /// tap has time to arrive. The helipad shot relies on this: its station card is tapped after
    /// the room.
    /// </summary>
    private static void Open(FirmDriver firm, params string[] taps)
    {
        foreach (var name in taps)
        {
            firm.Game.Tap(name);
            firm.Game.Wait(0.6);
        }
    }

    /// <summary>
    /// Yields four shots that differ in the condition waited for and the time added after it.
    /// Vehicle and building go into the name, as in "emergency-van-2-leaving", while bay picks the
    /// station to open.
    /// </summary>
    private static IEnumerable<Shot> Trip(string vehicle, string bay, int building)
    {
        // The condition holds from the start, so the 1.2 seconds alone decide how far boarding has
        // come.
        yield return Moment("boarding", _ => true, seconds: 1.2);
        yield return Moment("leaving", ambulance => ambulance.Model.Traveling, seconds: 0.7);
        // This moment and the next wait for the same progress, above 0.98. They differ in the time
        // that follows: 2.9 seconds catches the return and 8 the unloading.
        yield return Moment("returning", ambulance => ambulance.Travel.Progress > 0.98f, seconds: 2.9);
        yield return Moment("unloading", ambulance => ambulance.Travel.Progress > 0.98f, seconds: 8);

        Shot Moment(string moment, Func<AmbulanceController, bool> hasCome, double seconds) =>
            Of(
                $"emergency-{vehicle}-{building}-{moment}",
                (firm, driver) =>
                {
                    // Of has opened the starting building already. Another building has to be
                    // travelled to and opened in its turn before its bay can be used.
                    if (building > 1)
                    {
                        firm.Travel(building);
                        firm.OpenForBusiness();
                    }

                    // Keeps the vehicle returned by Open, because both the camera target and the
                    // awaited condition are read from it.
                    var ambulance = driver.Open(bay, level: 3);
                    driver.Start("LARGE_TICKETS");
                    // Centres on the zone that holds the vehicle's parking place, so one piece of
                    // code frames vans and helicopters in either building.
                    firm.Get<ICameraService>()
                        .CenterOnPoint(
                            ((ZodZoneController)ambulance.Model.Parking.Hierarchy.ParentZone!).View!.ZoomPoint.Position,
                            0.3f,
                            0.1f
                        );
                    firm.PlayUntil(() => hasCome(ambulance));
                    firm.Game.Wait(seconds);
                }
            ) with
            {
                Sizes = Shot.OneSize,
            };
    }
}
