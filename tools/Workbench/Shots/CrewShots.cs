/*
 * Pictures paramedics at chosen moments of an emergency. Each shot starts a firm, opens and starts
 * an emergency, plays until some crew is in the named state, waits a little longer and then moves
 * the camera to that crew. Several moments share the state "Queue" and differ in the delay, from
 * 2.3 to 20 seconds.
 */
using Billable.Firm.People.Paramedics;
using Billable.Modules.Behaviours;
using Billable.Modules.Cameras;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>Close-ups of an emergency's crews, from the bay to the office and back.</summary>
public sealed class CrewShots : IShotList
{
    public IEnumerable<Shot> Shots =>
        [
            Moment("boarding", "ToVehicle", after: 1.2),
            Moment("getting-out", "Queue", after: 2.3),
            Moment("dashing", "Queue", after: 8),
            Moment("queuing", "Queue", after: 20, isOfficeStaffed: false),
            Moment("handing-over", "Return", after: 0.7),
        ];

    /// <summary>Plays until a paramedic's behaviour is in a state, and follows them for a few seconds more.</summary>
    private static Shot Moment(string name, string state, double after, bool isOfficeStaffed = true) =>
        new(
            $"crews-{name}",
            game =>
            {
                var firm = FirmDriver.Start(game);
                var emergencies = new EmergencyDriver(firm);
                // Skipped for the queuing shot, which needs an office with nobody to serve the
                // crews.
                if (isOfficeStaffed)
                    firm.OpenForBusiness();
                emergencies.Open(level: 3);
                emergencies.Start("SMALL_TICKETS");

                firm.PlayUntil(() => emergencies.Crews.Exists(IsInState));
                var paramedic = emergencies.Crews.First(IsInState);
                game.Wait(after);
                firm.Get<ICameraService>().CenterOnPoint(paramedic.View!.Position, zoom: 0.05f, duration: 0.1f);
                // Longer than the camera's move of 0.1 seconds, so the picture is taken after it
                // has arrived.
                game.Wait(0.2);

                // A crew without a running Fsm gives null here, which equals no state name, so it
                // is passed over.
                bool IsInState(ParamedicController crew) => (crew.Fsm as Fsm)?.Running.Machine.ActiveState?.Name == state;
            }
        )
        {
            Sizes = Shot.OneSize,
        };
}
