/*
 * Works on booths that are built and have an employee seated. The give and remove methods go
 * through Change, which alters the storage of the first such booth and then has its worker check
 * the bubble view. The AllDelivery methods instead set the kind of document to fetch on every
 * staffed booth.
 */
using Billable.Firm.People.Staff.Deliveries;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.DocumentStock;
using Billable.Modules.Zones;

namespace Billable.DevTools.Shortcuts;

/// <summary>Changes what the first courier carries, and what all of them fetch.</summary>
public sealed class DeliveryWorkerShortcuts(IZonesSystem zones) : IShortcuts
{
    /// <summary>
    /// Searches the zones anew on each read, so booths built or staffed since the last call are
    /// included.
    /// </summary>
    private List<DeliveryBoothController> StaffedBooths =>
        zones.Find<DeliveryBoothController>(booth => booth is { IsBuilt: true, Employee.AssociatedEmployee: not null });

    public void GiveDocumentToDeliveryWorker(string documentId) => Change(storage => storage.TryAddElement(documentId, 1));

    public void GiveParalegalToDeliveryWorker() => GiveDocumentToDeliveryWorker("PARALEGAL");

    public void GiveArchiveToDeliveryWorker() => GiveDocumentToDeliveryWorker("ARCHIVE");

    public void GiveDetectiveToDeliveryWorker() => GiveDocumentToDeliveryWorker("DETECTIVE");

    /// <summary>
    /// Takes one document per call; the result of the attempt is dropped, so a refusal passes
    /// silently.
    /// </summary>
    public void RemoveDocumentToDeliveryWorker(string documentId) => Change(storage => storage.TryRemoveElement(documentId, 1));

    public void RemoveParalegalToDeliveryWorker() => RemoveDocumentToDeliveryWorker("PARALEGAL");

    public void RemoveArchiveToDeliveryWorker() => RemoveDocumentToDeliveryWorker("ARCHIVE");

    public void RemoveDetectiveToDeliveryWorker() => RemoveDocumentToDeliveryWorker("DETECTIVE");

    public void AllDeliveryToAll() => AllDeliverySetDocumentToRetrieve(eDocumentsToRetrieve.ALL);

    public void AllDeliveryToParalegal() => AllDeliverySetDocumentToRetrieve(eDocumentsToRetrieve.PARALEGAL);

    public void AllDeliveryToArchive() => AllDeliverySetDocumentToRetrieve(eDocumentsToRetrieve.ARCHIVE);

    public void AllDeliveryToDetective() => AllDeliverySetDocumentToRetrieve(eDocumentsToRetrieve.DETECTIVE);

    public void AllDeliverySetDocumentToRetrieve(eDocumentsToRetrieve documentToRetrieve) =>
        StaffedBooths.ForEach(booth => booth.DeliveryBoothModel.DocumentsToRetrieve = documentToRetrieve);

    private void Change(Action<ZoneStorageSubController> change)
    {
        // The list pattern takes the first booth and ignores the rest; with no staffed booth the
        // call does nothing.
        if (StaffedBooths is not [var booth, ..])
            return;
        // The storage must change first, so that the bubble check on the next line sees the new
        // contents.
        change(booth.Storage);
        (booth.Employee.AssociatedEmployee as DeliveryWorkerController)?.CheckDocumentsBubbleView();
    }
}
