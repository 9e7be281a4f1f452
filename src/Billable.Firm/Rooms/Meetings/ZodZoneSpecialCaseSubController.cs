/*
 * Keeps the special case assigned to a room and turns it into a saved record and back. Loading
 * makes the case anew from its saved id and then restores the client's data into it.
 */
using Billable.Engine.Injection;
using Billable.Firm.Data.Flags;

namespace Billable.Firm.Rooms.Meetings;

/// <summary>Holds a room's one special case.</summary>
public sealed class ZodZoneSpecialCaseSubController(ZodZoneModel room)
{
    [Inject]
    private readonly ZodCasesSystem _cases = null!;

    [Inject]
    private readonly IFlagsProviderService _flags = null!;

    public ZodSpecialCaseController? AssignedCase { get; private set; }

    public void AssignCase(ZodSpecialCaseController specialCase) => AssignedCase = specialCase;

    /// <summary>
    /// Unlike Dispose alone, this also resets the flags kept under the room's id.
    /// </summary>
    public void CancelCurrentCase()
    {
        Dispose();
        _flags.ResetAllFlags(room.Id);
    }

    public void Dispose()
    {
        AssignedCase?.Dispose();
        // Forgetting the case makes a second call do nothing.
        AssignedCase = null;
    }

    public ZoneSpecialCasePersistentModel GeneratePersistentData() =>
        new() { AssignedCase = AssignedCase?.GeneratePersistentData() };

    public void LoadPersistentData(ZoneSpecialCasePersistentModel record)
    {
        // An empty record, or an id that yields no case, leaves the current assignment alone.
        if (record.AssignedCase is not { } saved || _cases.CreateSpecialCase(saved.CaseData.StaticId) is not { } specialCase)
            return;

        AssignedCase = specialCase;
        specialCase.LoadPersistentData(saved);
    }
}
