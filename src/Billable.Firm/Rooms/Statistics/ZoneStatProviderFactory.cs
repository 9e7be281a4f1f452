/*
 * Picks the provider that works out a room's or post's figures, by the text of its ZoneType: one
 * table serves the ordinary figures, a shorter one the management figures. The chosen provider is
 * made with plain new and then goes through Ready, where the injector fills its dependencies. A
 * zone type that the table in question does not know goes to Missing, which logs an error and
 * hands back a default provider, so the caller still has something to ask for rows.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;

namespace Billable.Firm.Rooms.Statistics;

/// <summary>Chooses a room's provider by its zone type.</summary>
public interface IZoneStatProviderFactory
{
    IZoneStatProvider GetZoneStatProvider(ZodZoneController zone);

    IZoneStatProvider GetManagementZoneStatProvider(ZodZoneController zone);
}

/// <summary>The table of which zone type has which figures.</summary>
public sealed class ZoneStatProviderFactory(Injector injector) : IZoneStatProviderFactory
{
    /// <summary>
    /// MeetingRoom has an arm of its own although it gets the same default provider as an unknown
    /// type: without it, Missing would log an error for that room.
    /// </summary>
    public IZoneStatProvider GetZoneStatProvider(ZodZoneController zone) =>
        Ready(
            zone.ZoneType switch
            {
                "Reception" => new ReceptionStatProvider(zone),
                "ReceptionBooth" => new ReceptionBoothStatProvider(zone),
                "TrafficOffice" or "DivorceOffice" or "HackingOffice" or "DentistOffice" => new OfficeRoomStatProvider(zone),
                "Paralegal" or "Archive" or "Detective" or "Anesthesia" => new StorageRoomStatProvider(zone),
                "ParalegalCubicle" or "ArchiveCubicle" or "DetectiveCubicle" or "AnesthesiaCubicle" => new GeneratorStatProvider(
                    zone
                ),
                "DeliveryRoom" => new DeliveryRoomStatProvider(zone),
                "DeliveryBooth" => new DeliveryBoothStatProvider(zone),
                "Emergencies" or "ICU" => new EmergenciesStatProvider(zone),
                "EmergenciesParkingSpot" => new EmergenciesParkingSpotStatProvider(zone),
                "ICUBooth" => new ICUBoothStatsProvider(zone),
                "MeetingRoom" => new DefaultStatProvider(),
                _ => Missing(zone),
            }
        );

    /// <summary>
    /// Booths, cubicles, the emergency rooms and MeetingRoom have no arm here, so asking with
    /// "ReceptionBooth" logs an error and yields the default provider.
    /// </summary>
    public IZoneStatProvider GetManagementZoneStatProvider(ZodZoneController zone) =>
        Ready(
            zone.ZoneType switch
            {
                "Reception" => new ReceptionManagementStatProvider(zone),
                "TrafficOffice" or "DivorceOffice" or "HackingOffice" or "DentistOffice" => new ProcedureManagementStatProvider(
                    zone
                ),
                "Paralegal" or "Archive" or "Detective" or "Anesthesia" => new StorageManagementStatProvider(zone),
                "DeliveryRoom" => new DeliveryRoomManagementStatProvider(zone),
                _ => Missing(zone),
            }
        );

    /// <summary>
    /// Runs after the provider's constructor, so a constructor cannot use the injected members yet.
    /// </summary>
    private IZoneStatProvider Ready(IZoneStatProvider provider) => injector.Inject(provider);

    private static DefaultStatProvider Missing(ZodZoneController zone)
    {
        Log.Error($"No IZoneStatProvider defines for zoneType = {zone.ZoneType}");
        return new DefaultStatProvider();
    }
}
