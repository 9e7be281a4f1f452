/*
 * Holds the strings that link the code to room ids and design templates. Both room factories match
 * a template's ControllerType against some of the type names in switch patterns, which is why
 * these have to be constants. A changed value no longer matches its template, and the room then
 * quietly becomes a plain one.
 */
namespace Billable.Firm.Rooms;

/// <summary>Fixed room ids, as the first building spells them, and the names of zone and controller types.</summary>
public static class ZodZonesConstants
{
    public const string RECEPTION_ID = "RECEPTION_01";
    public const string EMERGENCIES_ID = "EMERGENCIES_01";
    public const string HELIPORT_ID = "HELIPORT_01";
    public const string VAULT_ID = "MONEY_VAULT_01";
    public const string ICU_ID = "ICU_01";
    public const string MEETINGROOM_ID = "MEETING_01";
    /// <summary>
    /// The id is the text, not the constant's name; here the two differ.
    /// </summary>
    public const string MEDICATION_SUPPLIES_ID = "PARALEGALROOM_01";
    public const string DELIVERY_ROOM_ID = "DELIVERYROOM_01";
    public const string GENERIC_ZONE = "NoZone";

    /// <summary>
    /// Neither factory has an arm for this name, so as a controller type it gives the plain model
    /// and controller.
    /// </summary>
    public const string LAWZONE_TYPE = "ZodZone";
    /// <summary>
    /// Has an arm in both factories, which must change together.
    /// </summary>
    public const string OFFICEROOM_TYPE = "OfficeRoom";
    public const string TRAFFIC_TYPE = "TrafficOffice";
    public const string DIVORCE_TYPE = "DivorceOffice";
    public const string HACKING_TYPE = "HackingOffice";
    public const string DENTIST_TYPE = "DentistOffice";
    public const string RECEPTION_TYPE = "Reception";
    public const string RECEPTION_BOOTH_TYPE = "ReceptionBooth";
    public const string VAULT_TYPE = "MoneyVault";
    public const string MEETINGROOM_TYPE = "MeetingRoom";

    public const string STORAGE_ROOM_TYPE = "StorageRoom";
    public const string GENERATOR_TYPE = "Generator";
    public const string PARALEGAL_STORAGE_TYPE = "Paralegal";
    public const string ARCHIVE_STORAGE_TYPE = "Archive";
    public const string DETECTIVE_STORAGE_TYPE = "Detective";
    public const string ANESTHESIA_STORAGE_TYPE = "Anesthesia";
    public const string DELIVERY_TYPE = "DeliveryRoom";
    public const string DELIVERY_BOOTH_TYPE = "DeliveryBooth";
    /// <summary>
    /// Shares its arms with DELIVERY_BOOTH_TYPE, so both get the same model and controller.
    /// </summary>
    public const string GHOST_DELIVERY_BOOTH_TYPE = "GhostDeliveryBooth";

    public const string ICU_TYPE = "ICU";
    public const string ICU_BOOTH_TYPE = "ICUBooth";
    public const string EMERGENCIES_TYPE = "Emergencies";
    public const string EMERGENCIES_PARKING_SPOT_TYPE = "EmergenciesParkingSpot";

    /// <summary>
    /// The text ends in "Controller", unlike its neighbours, and templates have to spell it that
    /// way.
    /// </summary>
    public const string CUBICLE_TYPE = "CubicleController";
    /// <summary>
    /// Same text as ARCHIVE_STORAGE_TYPE, so one switch cannot have a separate arm for each.
    /// </summary>
    public const string ARCHIVE_TYPE = "Archive";
    public const string ARCHIVE_TABLE_TYPE = "ArchiveTable";
    public const string DETECTIVEROOM_TYPE = "DetectiveRoom";
    public const string DETECTIVE_TABLE_TYPE = "DetectiveTable";
    public const string COURT_ZONE_TYPE = "CourtZone";
    public const string DEFENDANT_TABLE_TYPE = "DefendantTable";
    public const string PROSECUTOR_TABLE_TYPE = "ProsecutorTable";
}
