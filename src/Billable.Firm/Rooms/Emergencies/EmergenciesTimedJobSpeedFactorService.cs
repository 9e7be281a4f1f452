/*
 * Adds the bay's ambulance speed bonus to the zone's factor: 1 and 0.25 give 1.25.
 */
namespace Billable.Firm.Rooms.Emergencies;

/// <summary>The pace of one trip.</summary>
public sealed class EmergenciesTimedJobSpeedFactorService(EmergenciesParkingSpotController spot)
    : ZodZoneTimedJobSpeedFactorService(spot)
{
    public override float GetSpeedFactor() => base.GetSpeedFactor() + spot.GetAmbulanceSpeedBonus();
}
