/*
 * Moves documents between storage rooms, the booth's storage and offices, with a flight animation
 * for each. Pick-up changes the stock first and animates afterwards; hand-over animates first and
 * changes the stock in the final callback. Both run as the one sequence held in _transfer, and
 * starting a transfer stops the one before. The assignment controller supplies the next stop and
 * the planned amounts, and is told what was collected or delivered so that the plan moves on.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Tweens;
using Billable.Firm.Core.Statistics;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Warehouses;

namespace Billable.Firm.People.Deliveries;

public enum eGetDocumentsResult
{
    SUCCESS,
    IS_FULL,
    STORAGE_NOT_FOUND,
}

// Picking documents up and handing them over.
public sealed partial class DeliveryWorkerController
{
    private const float BubbleAppearTime = 0.4f;
    private const float TimeBetweenFlights = 0.2f;

    [Inject] private readonly Tweener _tweener = null!;
    [Inject] private readonly ZodStatisticsService _statistics = null!;

    /// <summary>
    /// The running animation, or null; BeginTransfer and StopTransfer are the only places that set
    /// it.
    /// </summary>
    private Sequence? _transfer;

    /// <summary>Takes the documents at once; the callback comes when they have flown into the bubble.</summary>
    public void StartAnimationGetDocumentsFromStorage(Action<eGetDocumentsResult> onComplete)
    {
        if (AssignmentSubController.NextStorage is not { } room)
        {
            Log.Error("No storage! where are you going?");
            onComplete(eGetDocumentsResult.STORAGE_NOT_FOUND);
            return;
        }

        // Plans again on arrival, before the amount requested is read below.
        CreateAssignment();
        // Measured before CheckDocumentsBubbleView can create or show the bubble. A bubble already
        // in view needs no delay; a new one gets 0.4 seconds to appear before documents fly to it.
        var flightStart = _bubble is { IsShown: true } ? 0 : BubbleAppearTime;
        var transfer = BeginTransfer().AppendInterval(flightStart);
        var document = room.ZodModel.ZodStaticModel.DocumentId;
        // An empty storage is no failure: the flight is left out and the callback still reports
        // SUCCESS after the interval.
        if (room.Storage.HasElement(document, 1))
        {
            var taken = TakeFromStorage(room, document, AssignmentSubController.GetAmountRequested(document));
            // The plan is told what was really taken, which may be less than was requested.
            AssignmentSubController.OnDocumentsCollected(document, taken);
            CheckDocumentsBubbleView();
            if (taken > 0 && _bubble is not null)
                transfer.Insert(flightStart, _bubble.GetDocumentFromZoneSequence(document, room.GetDocumentBubblePosition()));
        }

        transfer.AppendCallback(() => onComplete(eGetDocumentsResult.SUCCESS));
    }

    /// <summary>The documents change hands when the last has landed; then the courier hears "DELIVERY_FINISHED".</summary>
    public void StartAnimationGiveDocumentsToOffice()
    {
        if (FindNextOffice() is not { } office)
            return;

        var transfer = BeginTransfer();
        var flights = 0;
        foreach (var (document, planned) in AssignmentSubController.GetDocumentsForOffice(office.Model.Id))
        {
            var target = office.GetDocumentBubblePosition(document);
            // The counter rises only for a document that flies, so skipped ones leave no gap:
            // three flights start at 0, 0.2 and 0.4 seconds.
            if (Carries(document) && _bubble is not null)
                transfer.Insert(flights++ * TimeBetweenFlights, _bubble.SendDocumentToZoneSequence(document, planned, target));
        }

        // With nothing to fly, the callback still runs, so missing documents are struck off and
        // the courier is not left waiting.
        transfer.AppendCallback(GiveDocumentsToOffice);
    }

    public void GiveDocumentsToOffice()
    {
        // Looked up again because this runs after the flights, when the office or the booth may no
        // longer be there.
        if (FindNextOffice() is not { } office || AssociatedZoneStorage is not { } load)
            return;

        foreach (var (document, planned) in AssignmentSubController.GetDocumentsForOffice(office.Model.Id))
        {
            // Struck off even when it is missing from the load, or the courier would call at this office for ever.
            AssignmentSubController.OnDocumentsDelivered(office.Model.Id, document, planned);
            if (!Carries(document))
                Log.Error($"You should have {document}!");
            else if (office.Storage.TryAddElement(document, load.RemoveMaxElementsPossible(document, planned)))
                _statistics.OnElementDelivered(document, planned);
            else
                Log.Warning($"Why couldn't you deliver {document} to {office.Model.Id}?");
        }

        CheckDocumentsBubbleView();
        // Sent after the whole plan for this office is struck off, so whoever hears it can ask for
        // the next stop.
        SendEvent(DELIVERY_FINISHED_EVENT);
    }

    /// <summary>
    /// True from one document upwards, even if fewer are carried than planned; false without a
    /// booth.
    /// </summary>
    private bool Carries(string document) => AssociatedZoneStorage?.HasElement(document, 1) ?? false;

    private OfficeRoomController? FindNextOffice()
    {
        var office = AssignmentSubController.NextOffice;
        if (office is null)
            Log.Error("No office! where are you going?");
        return office;
    }

    private int TakeFromStorage(StorageRoomController room, string document, int wanted)
    {
        if (AssociatedZoneStorage is not { StillAvailable: > 0 } load)
            return 0;

        // Limited by the space left, the request and the stock. With room for 3, a request of 5
        // and 2 on the shelf, 3 are asked for and 2 are taken, loaded and returned.
        var taken = room.RemoveMaxElementsPossible(document, Math.Min(load.StillAvailable, wanted));
        load.TryAddElement(document, taken);
        return taken;
    }

    private Sequence BeginTransfer()
    {
        // The old sequence must go before its field is overwritten, or nothing could stop it any
        // more.
        StopTransfer();
        return _transfer = _tweener.Sequence();
    }

    private void StopTransfer()
    {
        _transfer?.Kill();
        _transfer = null;
        // Killing the sequence can leave documents in mid-flight, so the bubble puts its
        // animations back as well.
        _bubble?.ResetAllDocumentAnimations();
    }
}
