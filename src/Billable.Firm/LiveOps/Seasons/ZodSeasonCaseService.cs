using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.Rooms.Meetings;
using Billable.Modules.Cities;
using Billable.Modules.Zones;

namespace Billable.Firm.LiveOps.Seasons;

/// <summary>Brings a season's special case to the firm.</summary>
public interface ISeasonCaseService
{
    void CreateCase(string caseId);
}

/// <summary>Keeps the special case in the meeting room of the season's building, built or not.</summary>
public sealed class ZodSeasonCaseService : ISeasonCaseService
{
    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly ZodCasesSystem _cases = null!;

    [Inject]
    private readonly ISeasonsSystem _seasons = null!;

    [Inject]
    private readonly ICitySystem _cities = null!;

    private MeetingRoomController? MeetingRoom => _zones.FindFirst<MeetingRoomController>(static _ => true);

    public ZodSpecialCaseController? GetActiveCase() => MeetingRoom?.Case.AssignedCase;

    public bool IsCaseActive() => GetActiveCase() is not null;

    public ZodSpecialCaseController? CreateSpecialCase(string id) => _cases.CreateSpecialCase(id);

    /// <summary>While the player is in the other building there is none; <see cref="BringUpToDate"/> makes up for it.</summary>
    public void CreateCase(string caseId)
    {
        CancelCase();
        if (_seasons.CurrentSeason is { } season && !_cities.IsCurrentCity(season.VendrelRelatedLevel))
            return;

        if (MeetingRoom is { } room && CreateSpecialCase(caseId) is { } specialCase)
            room.AssignCase(specialCase);
        else
            Log.Error($"Unable to assign the case {caseId} to the meeting room {MeetingRoom?.Model.Id}.");
    }

    /// <summary>For an arrival: a season may have started or finished while the player was in the other building.</summary>
    public void BringUpToDate()
    {
        if (_seasons.CurrentSeason is not { HasStarted: true, Model.StaticModel.CaseId: var caseId })
            CancelCase();
        else if (GetActiveCase()?.Model.StaticModel.Id != caseId)
            CreateCase(caseId);
    }

    public void CancelCase() => MeetingRoom?.CancelCurrentCase();
}
