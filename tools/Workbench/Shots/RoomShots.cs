/*
 * Arranges rooms at many stages and photographs their markers, the build menu and the office menu.
 * Of starts a firm, runs one arrangement and waits 0.8 seconds. Open taps a room the way a player
 * does, so the menu that appears depends on the state the room is in by then. RaiseTo,
 * OpenCompleted and OpenReady bring a room to a level before it is tapped, while ShowMarkers and
 * ShowStalled set up whole scenes.
 */
using Billable.Engine.Tree;
using Billable.Firm.Progression.Marketing;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Events;
using Billable.Firm.Rooms.Markers;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Modules.Cameras;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>The markers over rooms, the build menu and the office menu.</summary>
public sealed class RoomShots : IShotList
{
    private const string Office = "OFFICEROOM_TRAFFIC_01";
    private const string SecondOffice = "OFFICEROOM_TRAFFIC_02";
    private const string Paralegals = "PARALEGALROOM_01";

    public IEnumerable<Shot> Shots =>
        [
            Of("rooms-new", _ => { }),
            Of("rooms-markers", ShowMarkers),
            Of("rooms-stalled", firm => ShowStalled(firm, zoom: 0.4f)),
            Of("rooms-stalled-far", firm => ShowStalled(firm, zoom: 1)),
            Of("build-offer", firm => Open(firm, Paralegals)),
            Of(
                "build-unaffordable",
                firm =>
                {
                    firm.Build(Office, 2);
                    // The money is cut down after the first office is built and before the second
                    // is tapped, so the menu opens on a price the firm cannot pay.
                    firm.SetMoney(100);
                    Open(firm, SecondOffice);
                }
            ),
            Of("build-locked", firm => Open(firm, "OFFICEROOM_DIVORCE_01")),
            Of(
                "build-running",
                firm =>
                {
                    Open(firm, Paralegals);
                    firm.Game.Tap("BuildMenu_Build");
                    firm.Play(3);
                }
            ),
            Of(
                "build-builders-busy",
                firm =>
                {
                    // The money is meant to cover three rooms, which are then started one after
                    // another without any play in between.
                    firm.SetMoney(20_000);
                    foreach (var id in new[] { Paralegals, "DELIVERYROOM_01", "MONEY_VAULT_01" })
                        firm.Get<UIZonesAdapter>().LevelUpZone(firm.Room(id));
                }
            ),
            Of("office-new", firm => Open(firm, Office)),
            Of(
                "office-improved",
                firm =>
                {
                    firm.OpenForBusiness();
                    firm.Improve(Office, times: 5);
                    // Setting the money after the improvements makes the menu open with exactly
                    // 300 at hand, whatever they cost or the open firm earned.
                    firm.SetMoney(300);
                    Open(firm, Office);
                }
            ),
            Of(
                "office-lawyer",
                firm =>
                {
                    firm.OpenForBusiness();
                    Open(firm, Office);
                    firm.Game.Tap("OfficeRoomMenu_LawyerTab");
                    firm.Play(2);
                }
            ),
            Of("office-ready", OpenReady),
            Of(
                "office-building",
                firm =>
                {
                    OpenReady(firm);
                    firm.Game.Tap("OfficeRoomMenu_LevelUp");
                    firm.Play(4);
                }
            ),
            Of(
                "office-no-documents",
                firm =>
                {
                    firm.Build(Office, 2);
                    firm.OpenForBusiness();
                    Open(firm, Office);
                    // The menu is already open when the game plays on, and the picture waits until
                    // the office asks for at least one document.
                    firm.PlayUntil(() => firm.Room<OfficeRoomController>(Office).GetNeededDocuments().Count > 0);
                }
            ),
            Of(
                "office-stalled",
                firm =>
                {
                    ShowStalled(firm, zoom: 0.4f);
                    Open(firm, "OFFICEROOM_HACKING_01");
                }
            ),
            Of("office-blocked", firm => OpenCompleted(firm, "OFFICEROOM_DIVORCE_01", 1)),
            Of("office-top-level", firm => OpenCompleted(firm, Office, 5)),
            Of(
                "office-large-offer",
                firm =>
                {
                    firm.Travel(2);
                    OpenCompleted(firm, "OFFICEROOM_DENTIST_02", 4);
                }
            ),
            Of(
                "office-large-numbers",
                firm =>
                {
                    firm.Travel(2);
                    // RaiseTo stops on reaching level 5 without improving that level, unlike
                    // OpenCompleted in the shot before.
                    RaiseTo(firm, "OFFICEROOM_DENTIST_02", 5);
                    Open(firm, "OFFICEROOM_DENTIST_02");
                }
            ),
        ];

    private static Shot Of(string name, Action<FirmDriver> arrange) =>
        new(
            name,
            game =>
            {
                arrange(FirmDriver.Start(game));
                game.Wait(0.8);
            }
        );

    /// <summary>
    /// Gathers many kinds of marker in one scene: a document bubble, a room under construction, an
    /// active skill and a money effect. The slow ones come first and the short effect last.
    /// </summary>
    private static void ShowMarkers(FirmDriver firm)
    {
        RaiseTo(firm, Office, 3);
        firm.Build(SecondOffice);
        firm.OpenForBusiness();
        firm.SetMoney(20_000);
        // The pattern fails both when no bubble exists and when it is hidden, so play goes on
        // until one can be seen.
        firm.PlayUntil(() => firm.Game.Stage.Root.Find<OfficeDocumentsRequiredBubbleView>() is { Visible: true });
        firm.Get<UIZonesAdapter>().LevelUpZone(firm.Room(Paralegals));
        // Instant skills are passed over, because the skill has to be still active after the four
        // seconds played below. The firm must have one that shows on receptions.
        var skill = firm.Get<ISkillsSystem>()
            .FindFirst(skill => !skill.IsInstant && skill.Model.ShowZoneTypesContains(ZodZonesConstants.RECEPTION_TYPE))!;
        skill.TryUnlock();
        skill.TryActivate(ZodZonesConstants.RECEPTION_ID, ZodZonesConstants.RECEPTION_TYPE);
        firm.Play(4);
        // The effect starts after the last play, so only the short wait in Of passes before the
        // picture.
        firm.Room(Office).ShowMoneyFx(1250);
    }

    // Only paralegals are at work, so the offices that need anything else wait in vain.
    private static void ShowStalled(FirmDriver firm, float zoom)
    {
        // This comes before the offices are built and opened, so the demand for documents holds
        // from their first client on.
        firm.InsistOnDocuments();
        firm.Build(Office, 5);
        firm.Build(SecondOffice, 2);
        firm.Build("OFFICEROOM_HACKING_01", 5);
        firm.Build("OFFICEROOM_DIVORCE_01");
        firm.Build("ARCHIVEROOM_01");
        firm.OpenForBusiness();
        firm.HireLawyer("OFFICEROOM_HACKING_01");
        firm.HireStaff("PARALEGAL_STATION_01");
        firm.HireStaff("DELIVERY_BOOTH_01");
        firm.Get<MarketingSystem>().CreateClient("HACKING", 2, canBeSeasonal: false);
        firm.PlayUntil(() => firm.Room<OfficeRoomController>("OFFICEROOM_HACKING_01").IsStalled);
        // The stalled office alone is not enough: the delivery booth must hold something too
        // before the camera is placed.
        firm.PlayUntil(() => firm.Room("DELIVERY_BOOTH_01").Storage.GetTotalStoredElements() > 0);
        // The camera is aimed after both waits, which can take any length of time. The zoom is the
        // one thing in which the near and far shots differ.
        firm.Get<ICameraService>().CenterOnPoint(firm.Room(Office).View!.ZoomPoint.Position, zoom, duration: 0);
        firm.Play(1.5);
    }

    private static void Open(FirmDriver firm, string room)
    {
        // The tap goes through the same handler for each room, and the second of play lets the
        // opened menu settle.
        firm.Get<RoomTaps>().OnRoomTapped(firm.Room(room));
        firm.Play(1);
    }

    private static void OpenReady(FirmDriver firm)
    {
        firm.Build("PARALEGAL_STATION_01");
        OpenCompleted(firm, Office, 1);
    }

    /// <summary>
    /// RaiseTo leaves the last level unimproved, so one more improvement follows here. The money is
    /// set last, to be the same for each shot whatever the building work did to it.
    /// </summary>
    private static void OpenCompleted(FirmDriver firm, string room, int level)
    {
        RaiseTo(firm, room, level);
        firm.Improve(room);
        firm.SetMoney(15_000);
        Open(firm, room);
    }

    private static void RaiseTo(FirmDriver firm, string room, int level)
    {
        // Build returns the room, whose level is read afresh each time round. From level 1 to 3
        // that means improve, build 2, improve, build 3. A room already at the level skips the
        // body, and the loop ends only because each build raises the level.
        while (firm.Build(room).Model.Level is var reached && reached < level)
        {
            firm.Improve(room);
            firm.Build(room, reached + 1);
        }
    }
}
