/*
 * Checks the requests that server calls send and what their replies change. Send plants a reply,
 * creates and fills a call, runs the stage until its callback comes and returns the call, so that
 * tests can read the reply's data from it. Expect builds on Send and reduces the last request to
 * one line, the command followed by the call's own members, which it compares with the expected
 * form. Both share the test's OnlineGame, and its list of requests grows with each call.
 */
using Billable.Engine.Injection;
using Billable.Engine.Web;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Offers;
using Billable.Framework.GameData.Warehouses;
using Billable.Framework.Server;
using Billable.Framework.Server.Accounts;
using Billable.Framework.Server.Calls;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Services.Rankings;
using Newtonsoft.Json.Linq;

namespace Billable.Framework.Tests.Server;

/// <summary>The calls that the firm never sends, against the form that a server of theirs expects.</summary>
public sealed class CallCatalogueTests : IDisposable
{
    /// <summary>
    /// Members that accompany the calls in general. Expect filters them out, so an expected form
    /// names only what the call itself adds.
    /// </summary>
    private static readonly string[] CommonMembers = ["session", "version", "protocol_version", "os", "time_zone_diff"];

    private readonly OnlineGame _game = new(builder => builder.Install(new DISalesInstaller(), new DIRankingInstaller()));

    public void Dispose() => _game.Dispose();

    [Fact]
    public void EachCallGoesToItsCommandWithItsOwnMembers()
    {
        Expect<CallInvite>("Friends/Invite nick=Ann", call => call.FullNick = "Ann");
        Expect<CallAccept>("Friends/Accept message_id=m", call => call.MessageId = "m");
        Expect<CallCancel>("Friends/Cancel nick=Ann", call => call.FullNick = "Ann");
        Expect<CallAddMessage>("ChatService/AddMessage message=Hi", call => call.Message = "Hi");
        Expect<CallGetHistory>("ChatService/GetHistory channel=all", call => call.Channel = "all");
        // A call without members of its own leaves just its command.
        Expect<CallInBoxRefresh>("InBox/Refresh");
        Expect<CallInBoxClaim>("InBox/Claim message_id=m", call => call.MessageId = "m");
        Expect<CallInBoxDelete>("InBox/Delete message_id=m", call => call.MessageId = "m");
        Expect<CallRefreshRanking>("User/RefreshRanking");
        Expect<CallRefreshIncrementalSales>("IncrementalSales/Refresh");
        Expect<CallPurchaseIncrementalSale>(
            "IncrementalSales/Purchase incrementalSaleId=s",
            call => call.IncrementalSaleId = "s"
        );
        Expect<CallProgressSet>("Progress/Set current_level=3", call => call.CurrentLevel = 3);
        Expect<CallCharacterEvolve>("CharacterService/EvolveCharacter time=7", call => call.Time = 7);
        Expect<CallUpdateNick>("User/UpdateNick nick=Ann", call => call.Nick = "Ann");
        Expect<CallChangeAvatar>("User/ChangeAvatar avatar=owl", call => call.Avatar = "owl");
        Expect<CallUserFillWarehouse>("User/FillWarehouse resource=ink", call => call.Resource = "ink");
    }

    [Fact]
    public void AnAvatarChangeIsReportedOnlyWhenItSucceedsAndARefusalGivesItsCode()
    {
        var heard = new List<string>();
        // The refusal comes first and the success second, so the single analytics event at the end
        // shows that the refusal was not reported as a change.
        foreach (var reply in new[] { """{"result":2,"errorCode":11}""", """{"result":1}""" })
        {
            _game.Tampered["ChangeAvatar"] = new WebReply(200, reply);
            _game.Get<CallUserController>().ChangeAvatar("owl", () => heard.Add("ok"), code => heard.Add($"error {code}"));
            _game.Stage.Tick(5);
        }

        Assert.Equal(["error 11", "ok"], heard);
        Assert.Single(_game.Analytics, report => report is DesignEvent { Name: "PLAYER:AVATAR_CHANGE" });
    }

    [Fact]
    public void RepliesLandInTheirCalls()
    {
        Assert.Equal(["Hi"], Send<CallGetHistory>("""{"result":1,"chat_history":["Hi"]}""").ChatHistory!);
        Assert.Single(Send<CallInBoxClaim>("""{"result":1,"prizes":[{"type":"ITEMS"}]}""").Prizes!);
        Assert.Equal("pen", Send<CallPurchaseIncrementalSale>("""{"result":1,"items_created":{"a":"pen"}}""").ItemsCreated["a"]);
    }

    [Fact]
    public void AReplyWithoutIncrementalSalesDropsThoseThatWereHeld()
    {
        var warehouse = _game.Get<IWarehouse<IIncrementalSale>>();
        // The warehouse is filled by hand and the model by the reply below, so the test can see
        // that both are emptied.
        warehouse.Register("s", new IncrementalSale());
        Send<CallRefreshIncrementalSales>("""{"result":1,"dynamicData":{"incrementalSales":{"s":{}}}}""");
        Assert.Equal(1, _game.Get<IGameDynamicModel>().GetIncrementalSalesCount());

        // The flag, not the mere lack of a list, is what this reply uses to say that no sales
        // remain.
        Send<CallRefreshIncrementalSales>("""{"result":1,"noIncrementalSales":true}""");

        Assert.Equal(0, _game.Get<IGameDynamicModel>().GetIncrementalSalesCount());
        Assert.Empty(warehouse);
    }

    [Fact]
    public void ANickCanBeSetOnlyOnceButAMessageIdAgain()
    {
        var call = _game.Get<CallFactory>().Create<CallAccept>();
        call.FullNick = "Ann";
        call.MessageId = "first";
        call.MessageId = "second";

        // The nick is added as a new parameter, so a second one throws and leaves "Ann" in place.
        // The message id overwrites its earlier value instead.
        Assert.Throws<ArgumentException>(() => call.FullNick = "Bob");
        Assert.Equal("Ann", call.CallParameters["nick"]);
        Assert.Equal("second", call.CallParameters["message_id"]);
    }

    [Fact]
    public void AGameReplacesAFrameworkCallByBindingAnOverwrite()
    {
        // The overwrite has to be bound while the container is being built, so this test needs a
        // game of its own. Logging in then sends the registration that carries the extra member.
        using var game = new OnlineGame(builder => builder.Single<CallFactoryOverwrite<CallUserRegister, InvitedRegister>>());

        Assert.True(game.LogIn());
        Assert.Contains(
            "\"invitation\":\"golden\"",
            game.Requests.Single(request => request.Url.Contains("User/Register")).Form![0].Value
        );
    }

    [Theory]
    [InlineData("""{"result":2,"errorCode":"11"}""", 2, 11)]
    [InlineData("[1]", -99, -99)]
    [InlineData("<html>", -99, -99)]
    public void ADebugEntryTakesItsCodesFromTheReplyWhereItCan(string reply, int result, int errorCode)
    {
        var entry = new ServerCallDebugEntry { Response = reply };

        Assert.Equal(result, entry.ResultCode);
        Assert.Equal(errorCode, entry.ErrorCode);
    }

    /// <summary>
    /// Compares a call's request with a form such as "Friends/Invite nick=Ann": the part of the
    /// address after ".php/", then name=value pairs in the order sent, joined by spaces. Reordering
    /// a call's parameters therefore fails the comparison, as does adding one that is not among the
    /// common members.
    /// </summary>
    private void Expect<T>(string form, Action<T>? fill = null)
        where T : CallBase
    {
        Send("""{"result":1}""", fill);

        var request = _game.Requests[^1];
        var members = JObject.Parse(request.Form![0].Value).Properties().ToList();
        var own = members.Where(member => !CommonMembers.Contains(member.Name)).Select(member => $"{member.Name}={member.Value}");
        Assert.Equal(form, string.Join(' ', own.Prepend(request.Url.Split(".php/")[1])));
        // The filter above would hide a moved session member, so its place at the front is checked
        // separately.
        Assert.Equal("session", members[0].Name);
    }

    private T Send<T>(string reply, Action<T>? fill = null)
        where T : CallBase
    {
        // The planted reply stays for later calls in the same test until the next Send replaces
        // it.
        _game.Tampered[".php/"] = new WebReply(200, reply);
        var call = _game.Get<CallFactory>().Create<T>();
        fill?.Invoke(call);
        var isDone = false;
        call.Call(_ => isDone = true, null);
        // The reply is handled only as the stage runs, so the returned call must not be read
        // before the callback has come. The limit keeps a call that never answers from hanging the
        // test.
        _game.Stage.RunUntil(() => isDone, limitSeconds: 1);
        return call;
    }

    private sealed class InvitedRegister : CallUserRegister
    {
        /// <summary>
        /// Adding the parameter in the constructor puts it in place before the call is sent, with
        /// no change to the code that sends it.
        /// </summary>
        public InvitedRegister(DeviceIdentity device)
            : base(device) => AddParameter("invitation", "golden");
    }
}
