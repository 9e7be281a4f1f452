using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Progression.Builders;
using Billable.Firm.Progression.Investigations;
using Billable.Modules.Zones;

namespace Billable.Firm.Economy.TimeAway;

/// <summary>
/// Builds and research during time away. It passes in steps, from one end of a job or of a hired worker's time to the next, so
/// that the others take over as in play.
/// </summary>
public sealed class OfflineWork(
    IZonesSystem zones,
    IInvestigationSystem investigations,
    IBuildersService builders,
    IBonusWorkerSystem hired,
    IBonusWorkersService jobs
)
{
    /// <param name="secondsElsewhere">For which another building was played, before the rest.</param>
    /// <param name="secondsClosed">For which none was.</param>
    public void Simulate(int secondsElsewhere, int secondsClosed)
    {
        hired.PlayTripAgain(
            secondsElsewhere,
            () =>
            {
                builders.StartService();
                Pass(secondsElsewhere);
            }
        );
        jobs.StartService();
        Pass(secondsClosed);
    }

    private void Pass(int seconds)
    {
        while (seconds > 0)
        {
            var builds = zones.Find(static room => room.Build is { IsBuilding: true, IsPaused: false });
            var research = investigations.FindAll(static item => item.Model is { InProgress: true, IsPaused: false });
            double nextChange = builds
                .Select(static room => room.Build.RemainingTime)
                .Concat(research.Select(static item => item.Model.UnlockTimeLeft))
                .Append(hired.GetTimeUntilAnyoneLeaves())
                .Min();

            // In whole seconds, or what rounding leaves of a job could keep it from ever ending.
            var step = (int)Math.Clamp(Math.Ceiling(nextChange), 1, seconds);
            builds.ForEach(room => room.Build.Tick(step));
            research.ForEach(item => item.Tick(step));
            hired.Tick(step);
            seconds -= step;
        }
    }
}
