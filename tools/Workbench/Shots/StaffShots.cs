/*
 * Lists pictures of the support staff, their menus and the profit boost, with three ways to make
 * one. Screen runs a script in a fresh firm and waits a little. CloseUp points the camera at a
 * room before its script and adds no wait, so the picture shows the very moment the script ends.
 * Round keeps the camera on a courier until a condition holds, then for a set time more. Posts
 * names the stations staffed wherever a scene needs a full staff.
 */
using Billable.Firm.People.Staff;
using Billable.Firm.People.Staff.Deliveries;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Progression.Video;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.StorageRooms;
using Billable.Firm.Ui.Menus.Rooms;
using Billable.Firm.Ui.Menus.StaffedRooms;
using Billable.Modules.Cameras;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>The support staff at work, their menus, and the screens of the profit boost.</summary>
public sealed class StaffShots : IShotList
{
    /// <summary>
    /// The same ids serve in the first building and, after Travel(2), in the second, so an id added
    /// here must exist in both.
    /// </summary>
    private static readonly string[] Posts =
    [
        "RECEPTION_BOOTH_01",
        "PARALEGAL_STATION_01",
        "PARALEGAL_STATION_02",
        "DELIVERY_BOOTH_01",
        "ARCHIVE_STATION_01",
        "DETECTIVE_STATION_01",
        "ICU_BOOTH_01",
    ];

    public IEnumerable<Shot> Shots =>
        [
            Screen("staff-menu-new", firm => firm.Ui.EmployeesMenuController.ShowMenu()),
            Screen(
                "staff-menu-full",
                firm =>
                {
                    firm.Travel(2);
                    Array.ForEach(Posts, firm.HireStaff);
                    // These two are built but nobody is hired for them, so the menu shows them
                    // beside the staffed posts.
                    firm.Build("ARCHIVE_STATION_02");
                    firm.Build("ANESTHESIA_STATION_01");
                    firm.Ui.EmployeesMenuController.ShowMenu();
                }
            ),
            Screen(
                "staff-storage-room",
                firm =>
                {
                    firm.HireStaff("PARALEGAL_STATION_01");
                    firm.Build("PARALEGAL_STATION_02");
                    // Gives the one hired worker time to put something into the storage before its
                    // menu opens.
                    firm.Play(60);
                    ShowRoom<StorageRoomMenu>(firm, "PARALEGALROOM_01");
                }
            ),
            Screen(
                "staff-delivery-room",
                firm =>
                {
                    firm.Build("ARCHIVEROOM_01");
                    firm.HireStaff("DELIVERY_BOOTH_01");
                    firm.HireStaff("DELIVERY_BOOTH_02");
                    // No time is played after this, so the menu shows the booth just after its
                    // next level was ordered.
                    firm.Room("DELIVERY_BOOTH_01").Build.LevelUp();
                    ShowRoom<DeliveryRoomMenu>(firm, "DELIVERYROOM_01");
                }
            ),
            Screen("boost-empty", firm => firm.Ui.VideoMultiplierMenuController.Show()),
            Screen("boost-running", firm => firm.Get<IVideoProfitsService>().OnProfitVideoWatched()),
            Screen("boost-hired", firm => firm.Get<IManagerService>().HireManager("MANAGER_PROFITS")),
            Screen(
                "boost-manager",
                firm =>
                {
                    firm.Get<IManagerService>().HireManager("MANAGER_PROFITS");
                    firm.Get<IVideoProfitsService>().OnProfitVideoWatched();
                    firm.Ui.VideoMultiplierMenuController.Show();
                }
            ),
            Screen(
                "boost-advert",
                firm =>
                {
                    firm.Ui.VideoMultiplierMenuController.Show();
                    // The menu needs a moment to open before its button can be tapped.
                    firm.Play(1);
                    firm.Game.Tap("VideoMultiplierMenu_Watch");
                }
            ),
            Round("staff-work-waiting", _ => true, 0),
            Round("staff-work-pickup", courier => !courier.AssociatedZoneStorage!.IsEmpty, 0.7),
            Round("staff-work-carrying", courier => !courier.AssociatedZoneStorage!.IsEmpty, 4),
            Round("staff-work-handover", IsHandingOver, 0.4),
            CloseUp(
                "staff-room-belt",
                "PARALEGAL_STATION_01",
                firm =>
                {
                    Array.ForEach(Posts, firm.HireStaff);
                    firm.PlayUntil(() => firm.Room("PARALEGALROOM_01").Storage.GetTotalStoredElements() >= 10);
                    // Cannot be null here, because this station is among the Posts hired above.
                    var worker = firm.Room<GeneratorZoneController>("PARALEGAL_STATION_01").Employee.AssociatedEmployee!;
                    // Without a current job the comparison is with null and so false, and the wait
                    // goes on. The 1.5 played afterwards carry the worker past the end of the job.
                    firm.PlayUntil(() => worker.ZoneTimedJob.CurrentJob?.Progress > 0.9f);
                    firm.Play(1.5);
                }
            ),
            CloseUp(
                "staff-room-temps",
                "DELIVERY_BOOTH_01",
                firm =>
                {
                    firm.HireStaff("DELIVERY_BOOTH_01");
                    firm.Get<GhostSquad>().Call(workers: 3, load: 6);
                    firm.Play(3);
                }
            ),
        ];

    /// <summary>
    /// False while the courier has no view, and in every other state. The inner state is matched by
    /// its text, which the compiler does not check: if it were renamed, the wait in Round would not
    /// find its moment.
    /// </summary>
    private static bool IsHandingOver(DeliveryWorkerController courier) =>
        courier.View is { Fsm: DeliveryFsm { State: eDeliveryState.Delivery, Running.Machine.ActiveState.Name: "HandOver" } };

    private static Shot Screen(string name, Action<FirmDriver> open) =>
        new(
            name,
            game =>
            {
                open(FirmDriver.Start(game));
                game.Wait(1);
            }
        );

    private static Shot CloseUp(string name, string roomId, Action<FirmDriver> arrange) =>
        new(
            name,
            game =>
            {
                var firm = FirmDriver.Start(game);
                // The room must have a view from the start of the game, since the camera is placed
                // before the script has built anything.
                firm.Get<ICameraService>().CenterOnPoint(firm.Room(roomId).View!.Transform.Position, zoom: 0.05f);
                arrange(firm);
            }
        )
        {
            Sizes = Shot.OneSize,
        };

    /// <summary>
    /// Makes the menu by hand and gives it its room before it is shown. The caller must name the
    /// menu type that fits the room; the constraint does not check this.
    /// </summary>
    private static void ShowRoom<TMenu>(FirmDriver firm, string roomId)
        where TMenu : ZodSkillZoneMenu<ZodZoneController>, new()
    {
        var menu = firm.Ui.AddMenu(new TMenu());
        menu.Initialize();
        menu.SetZone(firm.Room(roomId));
        firm.Ui.ShowMenu(menu);
    }

    /// <summary>
    /// Takes the picture a set time after the moment first holds. "staff-work-pickup" and
    /// "staff-work-carrying" wait for the same moment, a courier whose storage is not empty, and
    /// differ only in the time after it, 0.7 and 4.
    /// </summary>
    private static Shot Round(string name, Func<DeliveryWorkerController, bool> moment, double secondsLater) =>
        new(
            name,
            game =>
            {
                var firm = FirmDriver.Start(game);
                firm.Build("OFFICEROOM_TRAFFIC_01", level: 4);
                firm.OpenForBusiness();
                Array.ForEach(Posts, firm.HireStaff);
                firm.Play(5);
                // Relies on the delivery booth among the Posts: with no courier hired, the index
                // would throw.
                var courier = firm.Get<EmployeesSystem>().Find<DeliveryWorkerController>(_ => true, false)[0];
                firm.PlayUntil(() =>
                {
                    // Moving the camera inside the condition keeps it on the courier at every
                    // check, so it is already in place when the wait ends.
                    Follow();
                    return moment(courier);
                });
                // Counts frames from 0 up to and including the limit, so even a wait of 0 runs one
                // frame.
                for (var frame = 0; frame <= secondsLater / SimulatedGame.FrameTime; frame++)
                {
                    Follow();
                    game.Tick();
                }

                // A duration of 0 makes the camera jump, so it does not trail behind the courier.
                void Follow() => firm.Get<ICameraService>().CenterOnPoint(courier.View!.Position, zoom: 0.05f, duration: 0);
            }
        )
        {
            Sizes = Shot.OneSize,
        };
}
