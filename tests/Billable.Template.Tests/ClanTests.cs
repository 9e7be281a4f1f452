/*
 * Checks which clan requests are refused on the spot, which are answered from the cache and which
 * reach the server, with "ada" as the player. Ask runs a request and ticks the stage so that its
 * answer lands in _outcomes before the next request starts. The tests therefore compare _outcomes
 * in request order, and use Calls to see what was really sent.
 */
using Billable.Framework.Server;
using Billable.Framework.Services.Analytics;
using Billable.Templates.Clans;

namespace Billable.Templates.Tests;

public sealed class ClanTests : ExampleTest
{
    /// <summary>
    /// A bare JSON property without outer braces, so that a reply can place it beside "player" or
    /// "clanIds". Here ada is a plain member and bo leads.
    /// </summary>
    private const string Owls = """
        "dynamicData": { "clans": { "owls": { "id": "owls", "leaderId": "bo", "members": { "ada": { "id": "ada" }, "bo": { "id": "bo" } } } } }
        """;

    private readonly List<EClanOperationError> _outcomes = [];

    private IClanSystem Clans => Get<IClanSystem>();

    [Fact]
    public void AMemberCannotJoinAgainOrLeadAndWaitsAfterLeaving()
    {
        var joined = Record<ClanMemberJoinEvent>();
        Reply("Clan/JoinClan", $$"""{ "player": { "clanId": "owls" }, {{Owls}} }""");
        // The leave date is the present server time, so the Join that ends this test still falls
        // within the waiting time.
        Reply(
            "Clan/LeaveClan",
            $$"""{ "player": { "clanId": "none", "clanLeaveDate": {{Get<ServerTimeController>().Time}} } }"""
        );

        Ask(() => Clans.Leave("owls", _outcomes.Add));
        Ask(() => Clans.Join("owls", Hear));
        Ask(() => Clans.Create("Larks", "", new Dictionary<string, string>(), Hear));
        Ask(() => Clans.KickPlayer("owls", "bo", _outcomes.Add));
        Ask(() => Clans.Leave("owls", _outcomes.Add));
        Ask(() => Clans.Join("owls", Hear));

        Assert.Equal(
            ["NOT_IN_CLAN", "NONE", "ALREADY_IN_CLAN", "NOT_ENOUGH_PERMISSIONS", "NONE", "EXIT_DELAY_NOT_EXPIRED"],
            _outcomes.Select(ClanSystem.FromErrorToString)
        );
        // Six requests but two calls: the first Join and the second Leave. The other four are
        // refused without asking the server.
        Assert.Equal(2, Calls.Count);
        Assert.Equal("owls", Assert.Single(joined).ClanId);
    }

    [Fact]
    public void OnlyAFreshCompleteClanIsAnsweredFromTheCache()
    {
        // "gone" comes with no clan data, so it is dropped and the search finds one clan.
        Reply("Clan/FindClan", $$"""{ "clanIds": ["gone", "owls"], {{Owls}} }""");
        Ask(() => Clans.Find("ow", (found, _) => Assert.Equal("bo", Assert.Single(found!).Leader!.Id)));
        Ask(() => Clans.GetClan("owls", Hear));
        Ask(() => Clans.GetClan("owls", Hear));
        // Find made one call, so the two GetClan requests needed only one between them.
        Assert.Equal(2, Calls.Count);

        Stage.WallClock.Advance(60);
        // This reply knows only owls, so asking for larks gives NoClanFound. It also lists bo
        // alone, and ada must then stop being a member: the list is replaced, not merged.
        Reply("Clan/GetClanInfo", """{ "dynamicData": { "clans": { "owls": { "members": { "bo": { "id": "bo" } } } } } }""");
        Ask(() => Clans.GetClan("owls", Hear));
        Ask(() => Clans.GetClan("larks", Hear));
        Assert.Equal(4, Calls.Count);
        Assert.Equal(EClanOperationError.NoClanFound, _outcomes[^1]);
        Assert.False(Clans.IsMember("ada", "owls"));
    }

    [Fact]
    public void AFounderLeadsTheClanAndMayChangeItAndExpelMembers()
    {
        var id = $"CLAN_ada_{Get<ServerTimeController>().Time}";
        Reply("Clan/CreateClan", Founded(id, """{ "ada": { "id": "ada" }, "bo": { "id": "bo" } }"""));
        Reply("Clan/KickPlayer", Founded(id, """{ "ada": { "id": "ada" } }"""));
        // The suggestion carries just an id, so the clan and its one remaining member must come
        // from what earlier replies brought.
        Reply("Clan/FindSuggestions", $$"""{ "clanIds": ["{{id}}"] }""");
        IReadOnlyList<IClan>? suggested = null;

        Assert.True(Clans.CanCreate());
        Ask(() => Clans.Create("Larks", "Early", new Dictionary<string, string>(), Hear));
        Ask(() => Clans.UpdateDescription("Earlier", Hear));
        Ask(() => Clans.UpdateVisuals(new Dictionary<string, string> { ["flag"] = "blue" }, Hear));
        Ask(() => Clans.KickPlayer(id, "bo", _outcomes.Add));
        Ask(() => Clans.FindSuggestions((found, _) => suggested = found));

        Assert.Equal(Enumerable.Repeat(EClanOperationError.None, 4), _outcomes);
        Assert.Equal("ada", Assert.Single(Assert.Single(suggested!).Members).Id);
        // Calls follow the order of the requests: 0 creates, 1 changes the description, 2 the
        // visuals. An update leaves out the field it does not change.
        Assert.DoesNotContain("visuals", Calls[1].CallParameters.Keys);
        Assert.DoesNotContain("description", Calls[2].CallParameters.Keys);
        Assert.Equal("Clan Operations", Assert.Single(Analytics.OfType<ResourceEvent>()).ItemType);
    }

    private static string Founded(string id, string members) =>
        $$"""
            { "player": { "clanId": "{{id}}" },
              "dynamicData": { "clans": { "{{id}}": { "id": "{{id}}", "leaderId": "ada", "members": {{members}} } } } }
            """;

    private void Hear(IClan? clan, EClanOperationError error) => _outcomes.Add(error);

    private void Ask(Func<bool> request)
    {
        request();
        Stage.Tick(2);
    }
}
