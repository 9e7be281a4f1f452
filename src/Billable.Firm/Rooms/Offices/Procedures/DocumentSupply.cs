using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.StorageRooms;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms.Offices.Procedures;

/// <summary>Looks for what keeps a case's documents from arriving.</summary>
public sealed class DocumentSupply(IZonesSystem zones)
{
    /// <summary>The first room without which none can come: where one is written, or the couriers'. None if all can.</summary>
    public ZodZoneController? FindIdleRoom(OfficeRoomController office)
    {
        foreach (var documentId in office.GetNeededDocuments().Keys)
        {
            var source = zones.FindFirst<StorageRoomController>(room => room.DocumentId == documentId);
            if (source is { IsEmpty: true } && !IsWritten(documentId))
                return source;
        }

        return zones.FindFirst<DeliveryBoothController>(static booth => booth.CanDistributeElements) is null
            ? zones.FindFirst<ZodZoneController>(static room => room.ZoneType == ZodZonesConstants.DELIVERY_TYPE)
            : null;
    }

    private bool IsWritten(string documentId) =>
        zones.FindFirst<GeneratorZoneController>(desk =>
            desk.DocumentId == documentId && desk is { IsBuilt: true, Employee.AssociatedEmployee: not null }
        )
            is not null;
}
