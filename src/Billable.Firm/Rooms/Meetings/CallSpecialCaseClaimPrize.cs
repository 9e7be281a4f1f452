using Billable.Framework.Server;

namespace Billable.Firm.Rooms.Meetings;

/// <summary>Claims one prize of a special case. The game does not use it.</summary>
public sealed class CallSpecialCaseClaimPrize() : CallPlayerState("/SpecialCase/ClaimPrize")
{
    public const int ERROR_CLAIM_NOT_POSSIBLE = 50001;
    public const int ERROR_PRIZE_NOT_FOUND = 50002;

    public string SpecialCaseId
    {
        set => AddParameter("special_case_id", value);
    }

    public int PrizePosition
    {
        set => AddParameter("position", value);
    }
}
