using Billable.Modules.Zones;

namespace Billable.Firm.Rooms;

/// <summary>
/// Leaves the length of a job to its room, an <see cref="IZodJobDurationZone"/>. For offices,
/// <see cref="Offices.Procedures.ProcedureFeatureService"/> decides.
/// </summary>
public sealed class ZodZonesTimedJobDurationProvider : ITimedJobDurationProvider
{
    public float GetJobDuration(ZoneController zone, int type) => (zone as IZodJobDurationZone)?.GetJobDuration() ?? 0;
}
