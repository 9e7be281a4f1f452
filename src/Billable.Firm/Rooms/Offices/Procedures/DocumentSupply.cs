using Billable.Firm.People.Staff;
using Billable.Firm.People.Staff.Deliveries;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.StorageRooms;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms.Offices.Procedures;

/// <summary>Tells whether a case's documents are coming, and what keeps them if not.</summary>
public sealed class DocumentSupply(IZonesSystem zones, EmployeesSystem employees)
{
    /// <summary>Whether couriers have planned in everything that the office still lacks.</summary>
    public bool AreOnTheWay(OfficeRoomController office)
    {
        var couriers = employees.Find<DeliveryWorkerController>(static _ => true, includeTemporaryWorkers: true);
        return office
            .GetNeededDocuments()
            .All(need =>
                couriers.Sum(courier => courier.AssignmentSubController.GetAmountDeliveredToOffice(office.Model.Id, need.Key))
                >= need.Value
            );
    }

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
