/*
 * Photographs people at named moments of a visit by waiting on their state machines instead of on
 * fixed times. Each entry goes through Moment, which starts a firm, runs the optional preparation,
 * opens for business and sends in seven clients. It then aims the camera at the room and plays
 * until IsIn finds somebody in the wanted state. An optional last action and a short wait come
 * before the picture.
 */
using Billable.Firm.People;
using Billable.Firm.People.Clients;
using Billable.Modules.Behaviours;
using Billable.Modules.Cameras;
using Billable.Modules.People;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>Close-ups of people at the moments of a visit.</summary>
public sealed class OfficeLifeShots : IShotList
{
    private const string Office = "OFFICEROOM_TRAFFIC_01";
    private const string Reception = "RECEPTION_01";
    private const string Icu = "ICU_01";

    public IEnumerable<Shot> Shots =>
        [
            Moment("arriving", Reception, "client/ReceptionQueue:WalkIn", after: 1.5),
            Moment("checking-in", Reception, "receptionist/Work:Serve", after: 2),
            Moment("no-chair", Reception, "client/ReceptionQueue:Fume", after: 0.5),
            Moment("working", Office, "lawyer/Processing:Advise", after: 1),
            Moment("paid", Office, "client/Processing:Cheer", after: 0.4),
            Moment("greeting", Office, "lawyer/GreetClient:Talk", after: 0.5, firm => firm.Build(Office, level: 2)),
            Moment(
                "building-site",
                Office,
                "lawyer/Processing:Advise",
                after: 2,
                then: firm => firm.Room(Office).Build.LevelUp()
            ),
            Moment(
                "new-hire",
                Reception,
                "receptionist/Work:Serve",
                after: 0.2,
                then: firm => firm.HireStaff("RECEPTION_BOOTH_02")
            ),
            Moment("treating", Icu, "icu_worker/Main:Treat", after: 28, FillIcu),
            Moment("treated", Icu, "client/ICUQueue:Treated", after: 0.5, FillIcu),
            Moment(
                "meeting",
                "MEETING_01",
                "special_client/Case:Confer",
                after: 2,
                firm =>
                {
                    // The room is built before the two people are spawned, and the wait for the
                    // Confer state starts only after both. A template that yields no controller is
                    // passed over.
                    firm.Build("MEETING_01");
                    string[] templates = ["SPECIAL_CLIENT", "MANAGER_SEASON"];
                    foreach (var template in templates)
                        firm.Get<IZodPeopleSystem>().CreateController(template)?.SpawnInWorld();
                }
            ),
        ];

    /// <summary>
    /// Season, rooms and improvement are in place before the four seasonal clients are created. As
    /// a preparation this runs before the seven ordinary clients of Moment arrive.
    /// </summary>
    private static void FillIcu(FirmDriver firm)
    {
        firm.StartSeason();
        firm.OpenSeasonRooms();
        firm.Improve("ICU_BOOTH_01");
        for (var i = 0; i < 4; i++)
            firm.Get<ClientsSystem>().CreateClient("TRAFFIC", canBeSeasonal: false, forceSeasonal: true);
    }

    /// <summary>Plays until somebody's behaviour is in a state, and a few seconds more.</summary>
    private static Shot Moment(
        string name,
        string room,
        string state,
        double after,
        Action<FirmDriver>? prepare = null,
        Action<FirmDriver>? then = null
    ) =>
        new(
            $"life-{name}",
            game =>
            {
                var firm = FirmDriver.Start(game);
                prepare?.Invoke(firm);
                firm.OpenForBusiness();
                // The clients come half a second apart, so they spread over about 3.5 seconds and
                // do not all enter at once.
                for (var i = 0; i < 7; i++)
                {
                    firm.Get<ClientsSystem>().CreateClient("TRAFFIC", canBeSeasonal: false, forceSeasonal: false);
                    firm.Play(0.5);
                }

                firm.Get<ICameraService>()
                    .CenterOnPoint(firm.Room(room).View!.ZoomPoint.Transform.Position, zoom: 0.05f, duration: 0.1f);
                firm.PlayUntil(() => firm.Get<IPeopleSystem>().FindFirst(person => IsIn(person, state)) is not null);
                // This runs once the state is reached, so new-hire adds the second receptionist
                // while the first is already serving, and building-site starts the work while the
                // lawyer is advising.
                then?.Invoke(firm);
                game.Wait(after);
            }
        )
        {
            Sizes = Shot.OneSize,
        };

    /// <summary>
    /// The state is compared as text with people/ put in front, so lawyer/Processing:Advise matches
    /// a machine that prints as people/lawyer/Processing:Advise. Somebody whose behaviour is not an
    /// Fsm gives null and does not match.
    /// </summary>
    private static bool IsIn(PeopleController person, string state) =>
        (person.Fsm as Fsm)?.Running.Machine.ToString() == $"people/{state}";
}
