using System.Globalization;
using Billable.Framework.Server;

namespace Billable.Firm.Rooms.Improvements;

/// <summary>Claims one prize of a room's tier. The reply brings the balances, with a prize of gems or tokens in them.</summary>
public sealed class CallOfficeRoomClaimPrize() : CallPlayerState("/OfficeRoom/ClaimPrize")
{
    /// <summary>The prize has been claimed before.</summary>
    public const int ERROR_CLAIM_NOT_POSSIBLE = 50001;

    public const int ERROR_PRIZE_NOT_FOUND = 50002;

    public string OfficeZoneId
    {
        set => AddParameter("office_name", value);
    }

    public int OfficeTierNumber
    {
        set => AddParameter("office_tier", value.ToString(CultureInfo.InvariantCulture));
    }

    public int PrizeIndex
    {
        set => AddParameter("prize_index", value.ToString(CultureInfo.InvariantCulture));
    }
}
