using Billable.Engine.Timing;
using Billable.Framework.Server;
using Billable.Framework.Server.Calls;
using Newtonsoft.Json;

namespace Billable.Framework.Services.Rankings;

/// <summary>
/// The server's leaderboards by id. Replies fill it through their member "rankingData". The game does not use it.
/// </summary>
public interface IRankingController
{
    IRankingModel? GetRanking(string rankingId);

    bool IsRankingExpired(string rankingId);

    /// <summary>The server answers with every ranking it has, whichever one is named.</summary>
    void RefreshRanking(string rankingId, Action? successCallback, Action? errorCallback);
}

/// <summary>
/// Keeps each ranking with the time it arrived. A game with richer rankings binds it with a model of its own.
/// The game does not use it.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class RankingController<T>(RankingSettings settings, CallFactory callFactory, Clock clock) : IRankingController
    where T : class, IRankingModel
{
    private readonly Dictionary<string, (T Ranking, double ReceivedAt)> _rankings = [];

    /// <summary>Replaces the rankings that a reply names and keeps the others.</summary>
    [JsonProperty("rankings", NullValueHandling = NullValueHandling.Ignore)]
    private Dictionary<string, T> Received
    {
        set
        {
            foreach (var (id, ranking) in value)
                _rankings[id] = (ranking, clock.RealTime);
        }
    }

    public IRankingModel? GetRanking(string rankingId) => _rankings.GetValueOrDefault(rankingId).Ranking;

    public bool IsRankingExpired(string rankingId) =>
        !_rankings.TryGetValue(rankingId, out var held) || clock.RealTime - held.ReceivedAt >= settings.ExpirationDuration;

    public void RefreshRanking(string rankingId, Action? successCallback, Action? errorCallback) =>
        callFactory.Create<CallRefreshRanking>().Call(_ => successCallback?.Invoke(), _ => errorCallback?.Invoke());
}
