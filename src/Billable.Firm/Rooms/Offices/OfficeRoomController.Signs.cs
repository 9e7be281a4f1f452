/*
 * Keeps two pooled signs in step with the office: a marker while no lawyer is assigned and a
 * bubble while documents are missing. Each view is spawned when first needed and held in a field
 * until ReturnSigns gives both back. Storage changes come in through the listener methods and lead
 * to RefreshDocumentsBubble, which updates the contents first and the visibility after.
 */
using System.Numerics;
using Billable.Engine.Injection;
using Billable.Firm.Rooms.Markers;
using Billable.Firm.Rooms.Procedures;
using Billable.Firm.Rooms.Stock;

namespace Billable.Firm.Rooms.Offices;

// What floats over the office to say that it lacks a lawyer or documents.
public sealed partial class OfficeRoomController : IZoneStorageEventsListener
{
    [Inject] private readonly EmployeeNeededViewPool _markers = null!;
    [Inject] private readonly OfficeDocumentsRequiredBubbleViewPool _bubbles = null!;

    private EmployeeNeededView? _marker;
    private OfficeDocumentsRequiredBubbleView? _bubble;

    /// <summary>Where a delivered document flies to.</summary>
    public Vector3 GetDocumentBubblePosition(string documentId) => Bubble().GetDocumentBubblePosition(documentId);

    void IZoneStorageEventsListener.OnAddedElement(string documentId, int amount) => RefreshDocumentsBubble();

    void IZoneStorageEventsListener.OnSubstractElement(string documentId, int amount) => RefreshDocumentsBubble();

    void IZoneStorageEventsListener.OnClear() => RefreshDocumentsBubble();

    private OfficeDocumentsRequiredBubbleView Bubble()
    {
        if (_bubble is null)
        {
            _bubble = _bubbles.Spawn();
            _bubble.SetData(View?.DocumentsIndicatorPivot);
        }

        return _bubble;
    }

    /// <summary>
    /// Stops on a disposed office, because Bubble() would otherwise spawn a new view for it. With
    /// no documents needed, the old contents stay as they are and only the visibility is decided.
    /// </summary>
    private void RefreshDocumentsBubble()
    {
        if (IsDisposed)
            return;

        var bubble = Bubble();
        if (GetNeededDocuments() is { Count: > 0 } needed)
            bubble.RefreshDocuments(needed);
        ShowBubbleWhileDocumentsAreMissing();
    }

    // Also asked every frame: a bubble drops a request that comes while it is growing or shrinking.
    private void ShowBubbleWhileDocumentsAreMissing()
    {
        if (ProcedureFeatureService.HasAllRequiredDocuments(this))
            _bubble?.Hide();
        else
            _bubble?.Show();
    }

    private void RefreshLawyerMarker()
    {
        if (!IsBuilt || IsDisposed)
            return;

        if (_marker is null)
        {
            _marker = _markers.Spawn();
            _marker.BindView(View?.EmployeeIndicatorPivot);
        }

        _marker.SetVisible(!IsLawyerAvailable);
    }

    /// <summary>
    /// The fields are cleared so that this office no longer touches views that the pools may hand
    /// to another.
    /// </summary>
    private void ReturnSigns()
    {
        _markers.Despawn(_marker);
        _bubbles.Despawn(_bubble);
        _marker = null;
_bubble = null;
    }
}
