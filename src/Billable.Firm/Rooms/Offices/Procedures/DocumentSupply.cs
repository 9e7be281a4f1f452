using Billable.Firm.Data.Design;
using Billable.Firm.People.Staff;
using Billable.Firm.People.Staff.Deliveries;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.StorageRooms;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms.Offices.Procedures;

/// <summary>Tells whether a case's documents are coming, and what keeps them if not.</summary>
public sealed class DocumentSupply(IZonesSystem zones, EmployeesSystem employees, RuvAdevOzorudOvezo design)
{
    /// <summary>Whether the office lacks a document of which none is left.</summary>
    public bool AreOutOfStock(OfficeRoomController office) => office.GetNeededDocuments().Keys.Any(IsOutOfStock);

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

    /// <summary>The first room without which the office's documents cannot come, if any.</summary>
    public ZodZoneController? FindIdleRoom(OfficeRoomController office) => FindIdleRoom(office.GetNeededDocuments().Keys);

    /// <summary>The first room without which cases of the office's next level would wait for documents, if any.</summary>
    public ZodZoneController? FindIdleRoomForNextLevel(OfficeRoomController office)
    {
        var procedure = design.GetProcedure(office.ZodModel.GetProcedureId(office.ZodModel.NextLevel));
        return procedure is { ElementIds: { Length: > 0 } documentIds } ? FindIdleRoom(documentIds) : null;
    }

    // Finds an idle room that should write one of these documents, or else the couriers' room if that is idle.
    private ZodZoneController? FindIdleRoom(IEnumerable<string> documentIds)
    {
        foreach (var documentId in documentIds)
        {
            if (IsOutOfStock(documentId) && !IsWritten(documentId))
                return StoreOf(documentId);
        }

        return zones.FindFirst<DeliveryBoothController>(static booth => booth.CanDistributeElements) is null
            ? zones.FindFirst<ZodZoneController>(static room => room.ZoneType == ZodZonesConstants.DELIVERY_TYPE)
            : null;
    }

    private StorageRoomController? StoreOf(string documentId) =>
        zones.FindFirst<StorageRoomController>(room => room.DocumentId == documentId);

    private bool IsOutOfStock(string documentId) => StoreOf(documentId) is { IsEmpty: true };

    private bool IsWritten(string documentId) =>
        zones.FindFirst<GeneratorZoneController>(desk =>
            desk.DocumentId == documentId && desk is { IsBuilt: true, Employee.AssociatedEmployee: not null }
        )
            is not null;
}
