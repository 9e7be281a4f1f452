/*
 * Holds shortcuts that each look up a room by type and act on it: filling an office's missing
 * documents, assigning a special case, emptying a storage room or simulating a tap. Lookups take
 * the first match, so with several rooms of a type only one is affected. Where no room is found
 * they do nothing, except the special case, which logs an error.
 */
using Billable.Engine.Tree;
using Billable.Firm.Rooms.Meetings;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Receptions;
using Billable.Firm.Rooms.StorageRooms;
using Billable.Framework.Core.Diagnostics;
using Billable.Framework.Ui;
using Billable.Modules.Selection;
using Billable.Modules.Zones;

namespace Billable.DevTools.Shortcuts;

/// <summary>Hands an office the documents that its procedure lacks.</summary>
public sealed class OfficeRoomShortcuts(IZonesSystem zones) : IShortcuts
{
    /// <summary>
    /// Adds exactly the amounts the office reports as needed; if it needs 2 of one document and 1
    /// of another, it is offered those three.
    /// </summary>
    public static void GiveDocumentsNeededToOffice(OfficeRoomController office)
    {
        foreach (var (documentId, amount) in office.GetNeededDocuments())
            office.Storage.TryAddElement(documentId, amount);
    }

    /// <summary>The first office with a procedure under way, whatever its type.</summary>
    public void GiveDocumentsToFirstTrafficOffice()
    {
        if (zones.FindFirst<OfficeRoomController>(office => office is { IsBuilt: true, HasProcedure: true }) is { } busy)
            GiveDocumentsNeededToOffice(busy);
    }
}

/// <summary>Gives the meeting room a special case.</summary>
public sealed class MeetingRoomShortcuts(IZonesSystem zones, ZodCasesSystem cases) : IShortcuts
{
    public MeetingRoomController? GetMeetingRoomController() => zones.FindFirst<MeetingRoomController>(_ => true);

    public ZodSpecialCaseController? CreateSpecialCase(string specialCaseId) => cases.CreateSpecialCase(specialCaseId);

    public void AssignSpecialCase(string specialCaseId)
    {
        var room = GetMeetingRoomController();
        var specialCase = CreateSpecialCase(specialCaseId);
        // Both must exist before assigning. When the room is the one missing, its id comes out
        // blank in the error.
        if (room is not null && specialCase is not null)
            room.AssignCase(specialCase);
        else
            Debug.LogError($"#MeetingRoomShortcuts failed to assign {specialCaseId} to {room?.Model.Id}");
    }
}

/// <summary>Empties the paralegals' shelves.</summary>
public sealed class GeneratorShortcuts(IZonesSystem zones) : IShortcuts
{
    private const string Paralegal = "PARALEGAL";

    /// <summary>
    /// The largest int serves as no limit, so the amount removed is whatever the room allows. Only
    /// the first room storing this document is emptied.
    /// </summary>
    public void ClearParalegalStorage() =>
        zones
            .FindFirst<StorageRoomController>(room => room.DocumentId == Paralegal)
            ?.RemoveMaxElementsPossible(Paralegal, int.MaxValue);
}

/// <summary>Taps rooms, as far as the input filter lets a player.</summary>
public sealed class SelectShortcuts(IZonesSystem zones, ISelectServiceEventsListener listener, FilteredInputModule input)
    : IShortcuts
{
    public void SelectOfficeAndReception()
    {
        // Both views are required before either tap, so a missing reception also stops the tap on
        // the office.
        if (
            zones.FindFirst<OfficeRoomController>(_ => true)?.View is not { } office
            || zones.FindFirst<ReceptionController>(_ => true)?.View is not { } reception
        )
            return;
        SimulateSelectService(office.Node);
        SimulateSelectService(reception.Node);
    }

    public void SimulateSelectService(Node sceneObject)
    {
        // With the filter off every node passes; with it on, only a node whose name equals
        // ClickableObject is reported, and others are dropped without notice.
        if (!input.IsFilterEnabled || input.ClickableObject == sceneObject.Name)
            listener.OnSceneObjectSelected(sceneObject);
    }
}
