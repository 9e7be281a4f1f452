/*
 * Builds the model for a room id: the template is looked up, its controller type picks the class,
 * and services are injected. A special model class here needs its counterpart in
 * ZodZoneControllerFactory.New.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.Offices;
using Billable.Modules.Zones;
using static Billable.Firm.Rooms.ZodZonesConstants;

namespace Billable.Firm.Rooms;

/// <summary>Makes the model that a template's controller type calls for.</summary>
public sealed class ZodZoneModelFactory(IZoneStaticModelsService templates, Injector injector) : IZoneModelFactory
{
    public ZoneModel? Create(string id, string templateId)
    {
        // A missing template and one of another class end alike, logged and with null.
        if (templates.FindZoneStaticModel(templateId) is not ZodZoneStaticModel template)
        {
            Log.Error($"Failed to create zone model {id}. No static model {templateId} found.");
            return null;
        }

        // Injection supplies the Localizer that Name and Description read.
        return injector.Inject(
            template.ControllerType switch
            {
                OFFICEROOM_TYPE => new OfficeRoomModel(id, template),
                DELIVERY_BOOTH_TYPE or GHOST_DELIVERY_BOOTH_TYPE => new DeliveryBoothModel(id, template),
                _ => new ZodZoneModel(id, template),
            }
        );
    }
}
