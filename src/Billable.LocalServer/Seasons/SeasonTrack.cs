using Billable.LocalServer.Accounts;
using Billable.LocalServer.Protocol;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Seasons;

/// <summary>One player's claims on one season's track. They are kept for good; the client sees the current season's.</summary>
internal sealed class SeasonTrack(Account account, string seasonId, JObject design)
{
    private const string ClaimsKey = "seasonClaims";
    private const string CurrentKey = "currentSeasonId";

    // Everything else that a track pays lives in the save.
    private static readonly string[] HeldByServer = ["gems", "teachertoken"];

    private JArray Claims => (JArray)((account.Private[ClaimsKey] ??= new JObject())[seasonId] ??= new JArray());

    /// <summary>The track of the season that the call names.</summary>
    public static SeasonTrack Of(Request request)
    {
        var id = request.Parameters.Text("season");
        if (request.Design.Find("seasons", id) is not { } design || (bool?)design["test"] == true)
            throw new Refusal(ReplyCode.SeasonUnknown);
        return new SeasonTrack(request.Account, id, design);
    }

    public void MakeCurrent()
    {
        account.Player[CurrentKey] = seasonId;
        account.Player["seasonPremiumPrizeIndex"] = ListClaims(IsPremiumPlace);
        account.Player["seasonFreePrizeIndex"] = ListClaims(index => !IsPremiumPlace(index));
    }

    public void Claim(int index, bool isPremium)
    {
        if ((string?)design["prize_types"]?.ElementAtOrDefault(index) is not { } type)
            throw new Refusal(ReplyCode.SeasonPrizeNotFound);
        if (IsPremiumPlace(index) != isPremium)
            throw new Refusal(ReplyCode.SeasonInvalidPrize);

        // A player who is back on an older save cannot know what they claimed of its season. Refused, they could never finish it.
        var isClaimed = Claims.Values<int>().Contains(index);
        if (isClaimed && (string?)account.Player[CurrentKey] == seasonId)
            throw new Refusal(ReplyCode.SeasonPrizeAlreadyClaimed);

        if (!isClaimed)
        {
            Claims.Add(index);
            if (HeldByServer.Contains(type))
                account.Grant(type, (int?)design["prize_amounts"]?.ElementAtOrDefault(index) ?? 0);
        }

        MakeCurrent();
    }

    private static bool IsPremiumPlace(int index) => int.IsEvenInteger(index);

    private string ListClaims(Func<int, bool> filter) => JsonConvert.SerializeObject(Claims.Values<int>().Where(filter));
}
