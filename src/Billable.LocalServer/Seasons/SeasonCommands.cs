using Billable.LocalServer.Protocol;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Seasons;

/// <summary>Makes a season the account's current one. Starting it again erases nothing.</summary>
internal sealed class InitSeason : ICommand
{
    public string Name => "Season/InitSeason";

    public JObject Run(Request request)
    {
        SeasonTrack.Of(request).MakeCurrent();
        return request.PlayerState();
    }
}

/// <summary>Claims a prize. Points and the season's clock live in the save, so neither is checked here.</summary>
internal abstract class ClaimSeasonPrize(bool isPremium) : ICommand
{
    public abstract string Name { get; }

    public JObject Run(Request request)
    {
        SeasonTrack.Of(request).Claim(request.Parameters.Number("prizeIndex", int.MinValue), isPremium);
        return request.PlayerState();
    }
}

internal sealed class ClaimFreeSeasonPrize() : ClaimSeasonPrize(isPremium: false)
{
    public override string Name => "Season/ClaimFreePrize";
}

internal sealed class ClaimPremiumSeasonPrize() : ClaimSeasonPrize(isPremium: true)
{
    public override string Name => "Season/ClaimPremiumPrize";
}
