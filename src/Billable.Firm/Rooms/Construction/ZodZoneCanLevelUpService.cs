using Billable.Firm.Rooms.Improvements;

namespace Billable.Firm.Rooms.Construction;

/// <summary>Whether a room itself is ready for its next level.</summary>
public interface IZoneCanLevelUpService
{
    bool ZoneMeetRequirementsToLevelUp(ZodZoneController zone);
}

/// <summary>A built room with improvements must first complete its tier.</summary>
public sealed class ZodZoneCanLevelUpService : IZoneCanLevelUpService
{
    public bool ZoneMeetRequirementsToLevelUp(ZodZoneController zone) =>
        zone.Build.IsUnderMaxLevel && (!zone.IsBuilt || zone is not IZodImprovementZone { Improvements.IsTierComplete: false });
}
