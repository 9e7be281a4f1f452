namespace Billable.Framework.Services.Rankings;

/// <summary>The server's leaderboards by id. Replies fill it through their member "rankingData".</summary>
public interface IRankingController
{
    IRankingModel? GetRanking(string rankingId);

    bool IsRankingExpired(string rankingId);

    /// <summary>The server answers with every ranking it has, whichever one is named.</summary>
    void RefreshRanking(string rankingId, Action? successCallback, Action? errorCallback);
}
