/*
 * Lists pictures of the menus of staffed rooms and of single stations. They all go through Take,
 * which starts a firm, gives it money, runs the scene's steps and waits. Room opens the room's
 * menu after its script, so the menu shows what the script changed. Station opens the menu of the
 * room around the station and goes on from there to the station, while the two card scenes open a
 * station's own menu directly.
 */
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.StorageRooms;
using Billable.Firm.Ui.Menus.StaffedRooms;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>The menu of a room of stations, and the menus of one station.</summary>
public sealed class StaffedRoomShots : IShotList
{
    private const string Reception = "RECEPTION_01";
    private const string Booth = "RECEPTION_BOOTH_01";
    private const string Courier = "DELIVERY_BOOTH_01";
    private const string Desk = "PARALEGAL_STATION_01";

    public IEnumerable<Shot> Shots =>
        [
            Room("staffed-new", Reception, _ => { }),
            Room(
                "staffed-full",
                Reception,
                firm =>
                {
                    // The level comes from the room's template, so the picture still shows a full
                    // room when the highest level changes.
                    firm.Build(Reception, firm.Room(Reception).Model.Template.MaxLevel);
                    firm.HireStaff(Booth);
                    firm.HireStaff("RECEPTION_BOOTH_02");
                    // The booths end in different states: two hired for, the third built without
                    // staff, the fourth just ordered.
                    firm.Build("RECEPTION_BOOTH_03");
                    firm.Room("RECEPTION_BOOTH_04").Build.LevelUp();
                }
            ),
            Room("staffed-large-numbers", Reception, FillTheSecondReception),
            Room("staffed-building", Reception, firm => firm.Room(Reception).Build.LevelUp()),
            Room("staffed-empty", "PARALEGALROOM_01", firm => firm.Build("PARALEGALROOM_01")),
            Room("staffed-delivery", "DELIVERYROOM_01", EquipCourier),
            Station("station-vacant", Booth, firm => firm.SetMoney(0)),
            Station("station-building", Booth, firm => firm.Room(Booth).Build.LevelUp()),
            Station(
                "station-desk",
                Desk,
                firm =>
                {
                    firm.Build("PARALEGALROOM_01", 3);
                    firm.Build("PARALEGAL_STATION_02");
                    firm.Build("PARALEGAL_STATION_03");
                    // The desk alone goes to its highest level, again read from the template. The
                    // other two stations are built without staff.
                    firm.Build(Desk, firm.Room(Desk).Model.Template.MaxLevel);
                    firm.HireStaff(Desk);
                }
            ),
            Station("station-courier", Courier, EquipCourier),
            Take(
                "station-card-desk",
                firm =>
                {
                    firm.HireStaff(Desk);
                    firm.Get<GeneratorZoneMenuController>().ShowMenu(firm.Room<GeneratorZoneController>(Desk));
                }
            ),
            Take(
                "station-card-courier",
                firm =>
                {
                    EquipCourier(firm);
                    firm.Get<DeliveryZoneMenuController>().ShowMenu(firm.Room<DeliveryBoothController>(Courier));
                }
            ),
        ];

    /// <summary>
    /// Room looks up its id only after this has run, so the reception it opens is that of the
    /// building travelled to.
    /// </summary>
    private static void FillTheSecondReception(FirmDriver firm)
    {
        firm.Travel(2);
        foreach (var booth in Enumerable.Range(1, 4).Select(number => $"RECEPTION_BOOTH_0{number}"))
        {
            firm.Build(booth, 3);
            firm.Improve(booth);
            firm.HireStaff(booth);
        }
    }

    /// <summary>
    /// Prepares the courier for the room's menu, the station's menu and the card, so that all three
    /// show the same one. The investigation is finished directly, without playing the time it
    /// takes.
    /// </summary>
    private static void EquipCourier(FirmDriver firm)
    {
        firm.HireStaff(Courier);
        firm.Improve(Courier, times: 3);
        firm.Build("ARCHIVEROOM_01");
        firm.Investigation("DELIVERY_CONTROL").FinishInvestigation();
    }

    private static Shot Room(string name, string id, Action<FirmDriver> arrange) =>
        Take(
            name,
            firm =>
            {
                arrange(firm);
                firm.Ui.ReceptionBoothMenuController.ShowMenu(firm.Room(id));
            }
        );

    private static Shot Station(string name, string id, Action<FirmDriver> arrange) =>
        Take(
            name,
            firm =>
            {
                arrange(firm);
                // The id must be that of a station inside a room, as a room without a parent would
                // give null here.
                firm.Ui.ReceptionBoothMenuController.ShowMenu((ZodZoneController)firm.Room(id).Hierarchy.ParentZone!);
                // The room's menu gets time to open, because the next call acts as a press of a
                // button in it.
                firm.Game.Wait(1);
                firm.Ui.ReceptionBoothMenuController.OnGoToGeneratorButtonClick(firm.Room(id));
            }
        );

    private static Shot Take(string name, Action<FirmDriver> arrange) =>
        new(
            name,
            game =>
            {
                var firm = FirmDriver.Start(game);
                // Set before the script, so a scene can replace it: "station-vacant" sets the
                // money to 0.
                firm.SetMoney(15_000);
                arrange(firm);
                game.Wait(1);
            }
        );
}
