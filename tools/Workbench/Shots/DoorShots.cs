/*
 * Catches doors and room fittings in mid-animation. Passing and Fitting choose the animator and
 * the state to look for, and Moment does the rest: it starts a firm, opens it, turns the camera to
 * the part and plays until the animation is in that state. The extra fraction of a second lets the
 * movement get under way.
 */
using Billable.Engine.Animation;
using Billable.Modules.Cameras;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>The doors of both buildings as somebody passes, a booth's bell and a storage room's fan.</summary>
public sealed class DoorShots : IShotList
{
    public IEnumerable<Shot> Shots =>
        [
            Passing("doors-street", 1, "RECEPTION_01"),
            Passing("doors-office", 1, "OFFICEROOM_TRAFFIC_01"),
            Passing("doors-street-second", 2, "RECEPTION_01"),
            Passing("doors-office-second", 2, "OFFICEROOM_TRAFFIC_01"),
            Fitting("doors-bell", "RECEPTION_BOOTH_01", "ring"),
            Fitting("doors-fan", "PARALEGALROOM_01", "spin"),
        ];

    private static Shot Passing(string name, int building, string room) =>
        Moment(name, building, firm => firm.Room(room).View!.Rig.Doors[0].Require<Animator>(), "open", secondsLater: 0.45);

    /// <summary>
    /// The room is built within the shot, and its first linked animator is the one watched.
    /// </summary>
    private static Shot Fitting(string name, string room, string state) =>
        Moment(name, 1, firm => firm.Build(room).View!.LinkedAnimators[0], state, secondsLater: 0.2);

    private static Shot Moment(string name, int building, Func<FirmDriver, Animator> find, string state, double secondsLater) =>
        new(
            name,
            game =>
            {
                var firm = FirmDriver.Start(game);
                firm.GoTo(building);
                firm.OpenForBusiness();
                // Looked up only now, since the views belong to the building that GoTo has
                // switched to, and Fitting also builds its room here.
                var part = find(firm);
                firm.Get<ICameraService>().CenterOnPoint(part.Transform.Position, 0, 0.1f);
                firm.Play(1);
                firm.PlayUntil(() => part.CurrentState?.Name == state);
                game.Wait(secondsLater);
            }
        )
        {
            Sizes = Shot.OneSize,
        };
}
