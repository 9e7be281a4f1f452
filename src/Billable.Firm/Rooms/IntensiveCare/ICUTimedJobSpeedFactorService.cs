/*
 * Adds the intensive-care bonus for the booth's id to the zone's factor; an instance must be
 * injected before it is asked.
 */
using Billable.Engine.Injection;
using Billable.Firm.Progression.Bonuses;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms.IntensiveCare;

/// <summary>The pace of one treatment.</summary>
public sealed class ICUTimedJobSpeedFactorService(ZoneController booth) : ZodZoneTimedJobSpeedFactorService(booth)
{
    [Inject]
    private readonly ZodBonusesService _bonuses = null!;

    public override float GetSpeedFactor() => base.GetSpeedFactor() + _bonuses.GetTotalICUSpeedBonus(Zone.Model.Id);
}
