using Billable.Framework.Server;

namespace Billable.Firm.LiveOps.Seasons;

/// <summary>A call about one season.</summary>
public abstract class CallSeason(string command) : CallPlayerState(command)
{
    public string SeasonId
    {
        set => AddParameter("season", value);
    }
}

/// <summary>Makes the season the one that the account describes.</summary>
public sealed class CallStartSeason() : CallSeason("Season/InitSeason");

/// <summary>Claims one prize. The reply holds the new lists of claimed prizes, and any gems or tokens won.</summary>
public abstract class CallSeasonClaimPrizeBase(string command) : CallSeason(command)
{
    public const int SEASON_PRIZE_ALREADY_CLAIM = 28301;
    public const int SEASON_PRIZE_NOT_FOUND = 28302;
    public const int SEASON_INVALID_PRIZE = 28303;
    public const int SEASON_ERROR_UNKNOWN = 28399;

    /// <summary>The prize's place in the whole track.</summary>
    public int PrizeIndex
    {
        set => AddParameter("prizeIndex", value);
    }
}

/// <inheritdoc/>
public sealed class CallSeasonClaimFreePrize() : CallSeasonClaimPrizeBase("Season/ClaimFreePrize");

/// <inheritdoc/>
public sealed class CallSeasonClaimPremiumPrize() : CallSeasonClaimPrizeBase("Season/ClaimPremiumPrize");
