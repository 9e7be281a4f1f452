/*
 * Turns a zone model into a working room controller. Create reads the controller type from the
 * template, New picks the class, and then the model is set and the services are injected. The type
 * names come from ZodZonesConstants, and a name without an arm gives a plain room rather than an
 * error. Office and delivery booth types also demand the matching model class, so their arms must
 * agree with those in ZodZoneModelFactory.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.Rooms.Courts;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.Emergencies;
using Billable.Firm.Rooms.IntensiveCare;
using Billable.Firm.Rooms.Meetings;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Receptions;
using Billable.Firm.Rooms.StorageRooms;
using Billable.Firm.Rooms.Vaults;
using Billable.Firm.Rooms.WorkTables;
using Billable.Modules.Zones;
using static Billable.Firm.Rooms.ZodZonesConstants;

namespace Billable.Firm.Rooms;

/// <summary>Makes the room that a template's controller type calls for; any other type is a plain room.</summary>
public sealed class ZodZoneControllerFactory(Injector injector) : IZoneControllerFactory
{
    public ZoneController? Create(ZoneModel model)
    {
        // Read apart from the check below so that the error message can name it; null when the
        // template is of another class.
        var type = (model.Template as ZodZoneStaticModel)?.ControllerType;
        // The model is tested first, so New only ever receives a room model.
        if (model is not ZodZoneModel roomModel || New(type, roomModel) is not { } room)
        {
            Log.Error(
                $"Failed to create controller for zone with controllerType = {type}. "
                    + "Model provided could not be casted correctly."
            );
            // Callers must expect null: a mismatched model is logged, not thrown.
            return null;
        }

        // The model goes in before injection, so whatever injection sets off can already read it.
        room.SetModel(model);
        return injector.Inject(room);
    }

    /// <summary>The bare room, without its services. Null when the model is of another kind.</summary>
    public static ZodZoneController? New(string? type, ZodZoneModel model) =>
        type switch
        {
            OFFICEROOM_TYPE => model is OfficeRoomModel ? new OfficeRoomController() : null,
            DELIVERY_BOOTH_TYPE or GHOST_DELIVERY_BOOTH_TYPE => model is DeliveryBoothModel
                ? new DeliveryBoothController()
                : null,
            RECEPTION_TYPE => new ReceptionController(),
            RECEPTION_BOOTH_TYPE => new ReceptionBoothController(),
            VAULT_TYPE => new MoneyVaultController(),
            MEETINGROOM_TYPE => new MeetingRoomController(),
            STORAGE_ROOM_TYPE => new StorageRoomController(),
            GENERATOR_TYPE => new GeneratorZoneController(),
            ICU_TYPE => new ICUZoneController(),
            ICU_BOOTH_TYPE => new ICUBoothController(),
            EMERGENCIES_PARKING_SPOT_TYPE => new EmergenciesParkingSpotController(),
            CUBICLE_TYPE => new CubicleController(),
            DETECTIVEROOM_TYPE => new DetectiveRoomController(),
            DETECTIVE_TABLE_TYPE => new DetectiveTableController(),
            COURT_ZONE_TYPE => new CourtZoneController(),
            DEFENDANT_TABLE_TYPE => new DefendantTableController(),
            PROSECUTOR_TABLE_TYPE => new ProsecutorTableController(),
            _ => new ZodZoneController(),
        };
}
