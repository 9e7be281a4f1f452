using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.Rooms.Meetings;
using Billable.Modules.Zones;

namespace Billable.Firm.LiveOps.Seasons;

/// <summary>Brings a season's special case to the firm.</summary>
public interface ISeasonCaseService
{
    void CreateCase(string caseId);
}

/// <summary>Keeps the special case in the loaded building's meeting room, built or not.</summary>
public sealed class ZodSeasonCaseService : ISeasonCaseService
{
    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly ZodCasesSystem _cases = null!;

    private MeetingRoomController? MeetingRoom => _zones.FindFirst<MeetingRoomController>(static _ => true);

    public ZodSpecialCaseController? GetActiveCase() => MeetingRoom?.Case.AssignedCase;

    public bool IsCaseActive() => GetActiveCase() is not null;

    public ZodSpecialCaseController? CreateSpecialCase(string id) => _cases.CreateSpecialCase(id);

    public void CreateCase(string caseId)
    {
        // A season that finished while the player was in another building has left its case here.
        CancelCase();
        if (MeetingRoom is { } room && CreateSpecialCase(caseId) is { } specialCase)
            room.AssignCase(specialCase);
        else
            Log.Error($"Unable to assign the case {caseId} to the meeting room {MeetingRoom?.Model.Id}.");
    }

    public void CancelCase() => MeetingRoom?.CancelCurrentCase();
}
