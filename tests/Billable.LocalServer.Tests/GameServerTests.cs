using System.Security.Cryptography;
using System.Text;
using Billable.Engine.Content;
using Billable.Engine.Storage;
using Billable.Engine.Timing;
using Billable.Engine.Web;
using Billable.LocalServer.Hosting;
using Billable.Testing;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Tests;

public sealed class GameServerTests : IDisposable
{
    private const string Spin = "{'session':'SESSION','spin':'SPIN_COMMON'}";

    private readonly ScratchFolder _folder = new();
    private readonly ServerOptions _options;
    private GameServer _server;

    public GameServerTests()
    {
        _options = new ServerOptions
        {
            Content = ContentFolder.Shipped,
            Data = new DataFolder(_folder.Path),
            Clock = new SimulatedWallClock(),
            Seed = 1,
            SigningValue = "secret",
            IsDurable = false,
        };
        _server = new GameServer(_options);
    }

    public void Dispose()
    {
        _server.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void AnAccountStartsWithWhatTheFirmNeeds()
    {
        var resources = Call("User/Register", "{}")["player"]!["resources"]!.ToObject<Dictionary<string, int>>()!;

        Assert.Equal(["gems", "teachertoken", "builder", "investigators"], resources.Keys);
        Assert.True(resources["builder"] >= 1);
        Assert.True(resources["investigators"] >= 1);
    }

    [Theory]
    [InlineData("User/UpdateNick", "{'session':'SESSION','nick':'Robert\"); DROP TABLE accounts;'}", 900)]
    [InlineData("User/UpdateNick", "{'nick':'Ada'}", 100)]
    [InlineData("User/UpdateNick", "{'session':'guess','nick':'Ada'}", 100)]
    [InlineData("User/UpdateNick", "{'session':{},'nick':'Ada'}", 11)]
    [InlineData("User/UpdateNick", "{'session':", 11)]
    [InlineData("User/UpdateNick", "[[[[[[[[[[[[]]]]]]]]]]]]", 11)]
    [InlineData("User/UpdateToken", "{'session':'SESSION','token':'t','id_user':'another'}", 11)]
    [InlineData("User/UpdateLink", "{'session':'SESSION','id':'p','socialNetwork':'n','idUser':'another'}", 11)]
    [InlineData("User/Login", "{'id_user':'nobody'}", 400)]
    [InlineData("Save/SaveData", "{'session':'SESSION','data_name':'../x','data_time':'1','body':'b'}", 11)]
    [InlineData("Save/LoadData", "{'session':'SESSION','data_name':'Save'}", 11)]
    [InlineData("Spin/Launch", "{'session':'SESSION','spin':'NONE'}", 703)]
    [InlineData("Spin/Launch", "{'session':'SESSION','spin':'SPIN_TOKENS'}", 704)]
    [InlineData("Spin/LaunchForFree", "{'session':'SESSION','spin':'SPIN_EPIC'}", 703)]
    [InlineData("No/Such", "{}", -1)]
    public void ABadCallIsRefusedWithItsCode(string command, string data, int errorCode)
    {
        var reply = Call(command, data, Register());

        Assert.Equal(2, (int)reply["result"]!);
        Assert.Equal(errorCode, ErrorOf(reply));
    }

    [Fact]
    public void ARefusedCallChangesNothingAndASaveIsOnlyItsOwners()
    {
        var ada = Register();
        var bob = Register();
        Call("Save/SaveData", "{'session':'SESSION','data_name':'Save','data_time':'7','body':'good'}", ada);
        Call("Save/SaveData", "{'session':'SESSION','data_name':'Save','data_time':'soon','body':'bad'}", ada);

        Assert.Equal("good", (string?)Call("Save/LoadData", "{'session':'SESSION','data_name':'Save'}", ada)["body"]);
        Assert.Null(Call("Save/LoadData", "{'session':'SESSION','data_name':'Save'}", bob)["body"]);
        Assert.Equal(7, (int)LogIn(ada)["player"]!["data_save_time"]!);
        Assert.Equal(101, ErrorOf(Call("GameData/Refresh", "{'session':'SESSION'}", ada)));
    }

    [Fact]
    public void AFreeSpinIsNotRepeatedAndItsLawyerIsExchangedOnceByTheirOwner()
    {
        var ada = Register();
        var bob = Register();
        var id = Call("Spin/LaunchForFree", Spin, ada).SelectToken("prizes[0].exchangeId");
        var exchange = $"{{'session':'SESSION','id':'{id}','rarity':'rare'}}";

        Assert.Equal(703, ErrorOf(Call("Spin/LaunchForFree", Spin, ada)));
        Assert.Equal(11, ErrorOf(Call("Teacher/Exchange", exchange, bob)));
        Assert.True((int?)Call("Teacher/Exchange", exchange, ada).SelectToken("player.resources.teachertoken") > 0);
        Assert.Equal(11, ErrorOf(Call("Teacher/Exchange", exchange, ada)));
    }

    [Fact]
    public void ALinkIsNeitherTakenFromNorTellsOfAnotherPlayer()
    {
        const string Link = "{'session':'SESSION','id':'p1','socialNetwork':'Local','forceOverride':true}";
        var ada = Register();
        var bob = Register();

        Assert.Equal(1902, ErrorOf(Call("User/CheckLink", Link, ada)));
        Assert.Equal("p1", (string?)Call("User/UpdateLink", Link, ada).SelectToken("player.social_network_data.Local.id"));
        Assert.Equal(1901, ErrorOf(Call("User/UpdateLink", Link, bob)));
        Assert.Equal(["result", "errorCode"], Call("User/CheckLink", Link, bob).Properties().Select(member => member.Name));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnEmbeddedServerMakesTheAccountAgainWhenItsDatabaseIsGoneOrDamaged(bool damaged)
    {
        var ada = Register();
        _server.Dispose();
        if (damaged)
            _options.Data.Write("server.db", _options.Data.Read("server.db").AsSpan(0, 5000));
        else
            _options.Data.Delete("server.db");
        _server = new GameServer(_options with { IsEmbedded = true });

        Assert.Equal(ada["player"]!["id_user"], LogIn(ada)["player"]!["id_user"]);
        Assert.Equal(damaged, Directory.GetFiles(_folder.Path, "*.damaged-*").Length == 1);
    }

    [Fact]
    public void AnEmbeddedServerServesItsPlayerWhicheverByteOfItsDatabaseIsSpoilt()
    {
        const int HeaderLength = 100;
        var ada = Register();
        _server.Dispose();
        var sound = _options.Data.Read("server.db")!;

        foreach (var at in Enumerable.Range(0, sound.Length).Where(at => at < HeaderLength || sound[at] != 0))
        {
            byte[] spoilt = [.. sound];
            spoilt[at] ^= (byte)(1 << (at % 8));
            File.WriteAllBytes(_options.Data.PathOf("server.db"), spoilt);
            using (_server = new GameServer(_options with { IsEmbedded = true }))
                Assert.True((int)LogIn(ada)["result"]! == 1, $"No login with byte {at} spoilt.");
        }
    }

    [Fact]
    public void ColumnsThatANewerReleaseHasAddedDisturbNothing()
    {
        string[] tables = ["accounts", "sessions", "links", "saves", "replies"];
        var ada = Register();
        _server.Dispose();
        using (var database = new SqliteConnection($"Data Source={_options.Data.PathOf("server.db")};Pooling=False"))
        {
            database.Open();
            var command = database.CreateCommand();
            command.CommandText =
                string.Concat(tables.Select(table => $"ALTER TABLE {table} ADD COLUMN note TEXT;"))
                + "ALTER TABLE accounts ADD COLUMN name TEXT;";
            command.ExecuteNonQuery();
        }

        _server = new GameServer(_options with { IsEmbedded = true });
        ada = LogIn(ada);
        string[] calls =
        [
            "Save/SaveData {'session':'SESSION','data_name':'Save','data_time':'7','body':'b'}",
            "User/UpdateLink {'session':'SESSION','id':'p1','socialNetwork':'Local','forceOverride':true}",
            "User/UsePremium {'session':'SESSION','amount':1}",
        ];

        Assert.All(calls, call => Assert.Equal(1, (int)Call(call.Split(' ')[0], call.Split(' ')[1], ada, key: call)["result"]!));
        Assert.Empty(Directory.GetFiles(_folder.Path, "*.damaged-*"));
    }

    [Fact]
    public void ACopySavedBeforeTheClockWasSetBackDoesNotOutrankLaterProgress()
    {
        _server.Dispose();
        _server = new GameServer(_options with { IsEmbedded = true });
        var ada = Register();
        var tomorrow = (int)ada["time_reference"]! + 86400;
        Call("Save/SaveData", $"{{'session':'SESSION','data_name':'Save','data_time':{tomorrow},'body':'b'}}", ada);

        Assert.Equal(1, (int)LogIn(ada)["player"]!["data_save_time"]!);
    }

    [Fact]
    public void ASaleThatBeganWhileTheClockRanAheadBeginsNow()
    {
        var clock = (SimulatedWallClock)_options.Clock;
        var ada = Register();
        clock.Advance(TimeSpan.FromDays(3).TotalSeconds);
        var ahead = SaleOf(LogIn(ada));

        clock.Advance(-TimeSpan.FromDays(3).TotalSeconds);
        var login = LogIn(ada);

        var sale = SaleOf(login);
        Assert.Equal(login["time_reference"], sale["start_time"]);
        Assert.Equal(Length(ahead), Length(sale));

        static JToken SaleOf(JObject login) => login["dynamicData"]!["sales"]!.Children<JProperty>().Single().Value;

        static int Length(JToken sale) => (int)sale["end_time"]! - (int)sale["start_time"]!;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnEmergencysTicketPaysItsGemsAndItsTokensOnceEachInEitherOrder(bool gemsFirst)
    {
        var ada = Register();
        string[] claims = gemsFirst ? ["User/DroneClaim", "Spin/Launch"] : ["Spin/Launch", "User/DroneClaim"];
        Assert.All(claims, claim => Assert.Equal(50001, ErrorOf(Send(claim))));

        Send("User/DroneKill");
        var gems = (int)Send("User/DroneKill")["prizeGems"]!;
        var replies = claims.Select(Send).ToList();

        Assert.InRange(gems, 2, 4);
        Assert.Equal(GemsOf(ada) + gems, GemsOf(replies[1]));
        Assert.Equal(3, (int)replies[1]["player"]!["resources"]!["teachertoken"]!);
        Assert.Empty(replies[gemsFirst ? 1 : 0]["prizes"]!);
        Assert.All(claims, claim => Assert.Equal(50001, ErrorOf(Send(claim))));

        JObject Send(string command) => Call(command, "{'session':'SESSION','spin':'SPIN_EMERGENCY'}", ada);
    }

    [Fact]
    public void EachFurtherHourOfASessionCountsAsOneMoreForGood()
    {
        var clock = (SimulatedWallClock)_options.Clock;
        var ada = Register();
        Assert.Equal(1, SessionsAfter(minutes: 59));
        Assert.Equal(3, SessionsAfter(minutes: 90));
        Assert.Equal(4, SessionsAfter(minutes: 32));

        clock.Advance(TimeSpan.FromDays(1).TotalSeconds);
        ada = LogIn(ada);
        Assert.Equal(5, SessionsAfter(minutes: 0));

        int SessionsAfter(int minutes)
        {
            clock.Advance(minutes * 60);
            Call("User/DroneKill", "{'session':'SESSION'}", ada);
            return (int)
                Call("User/DroneClaim", "{'session':'SESSION'}", ada)["dynamicData"]!["statistics"]!["NUM_SESSIONS"]![
                    "int_value"
                ]!;
        }
    }

    [Fact]
    public void AnOfferIsSoldWhileTheGemsLastAndItsItemStacks()
    {
        using var content = new ScratchContent();
        content.Write(
            "design/shop.yaml",
            """
            resources: [{ id: gems, premium: true, initial: 25 }]
            inGames: [{ id: HELP, resource: gems, amount: 10, item: TEMP, item_amount: 3 }]
            """
        );
        _server.Dispose();
        _server = new GameServer(_options with { Content = content.Folder });
        var ada = Register();

        Buy("HELP");
        var second = Buy("HELP");

        Assert.Equal(5, GemsOf(second));
        Assert.Equal(6, (int)second["dynamicData"]!["items"]!["TEMP"]!["quantity"]!);
        Assert.Equal(3, ErrorOf(Buy("HELP")));
        Assert.Equal(2, ErrorOf(Buy("OTHER")));

        JObject Buy(string offer) => Call("Buy/InGame", $"{{'session':'SESSION','inGame':'{offer}'}}", ada);
    }

    [Fact]
    public void OverHTTPTheKeyTravelsAsAHeader()
    {
        var data = $"{{'session':'{Register()["session"]}','amount':1}}";
        _server.Dispose();
        using var server = new EmbeddedServer(_options);
        using var http = PatientTransport();

        var left = GemsAfterSpending(key: "one");

        Assert.Equal(left, GemsAfterSpending(key: "one"));
        Assert.Equal(left - 1, GemsAfterSpending(key: "two"));

        int GemsAfterSpending(string key)
        {
            using var replies = new System.Collections.Concurrent.BlockingCollection<WebReply>();
            var url = $"{server.Address}/index.php/User/UsePremium";
            http.Send(new WebRequest(url, [new("data", data), new("data2", Sign(data))], key), replies.Add);
            return GemsOf(JObject.Parse(replies.Take().Text));
        }
    }

    [Fact]
    public void OverHTTPItRefusesForgedAndHugeCallsAndGoesOnServing()
    {
        using var server = new EmbeddedServer(_options);
        using var http = PatientTransport();
        const string Data = """{"voice":"a&b=ü"}""";

        Assert.Contains("\"errorCode\":10", Post(Data, Sign("other")).Text);
        Assert.DoesNotContain("\"result\":1", Post(new string('x', 3 << 20), "").Text);
        Assert.Contains("a&b=ü", Post(Data, Sign(Data)).Text);

        WebReply Post(string data, string signature)
        {
            using var replies = new System.Collections.Concurrent.BlockingCollection<WebReply>();
            http.Send(
                new WebRequest($"{server.Address}/index.php/echo", [new("data", data), new("data2", signature)]),
                replies.Add
            );
            return replies.Take();
        }
    }

    [Fact]
    public void ASpecialCasePaysEachOfItsPrizesOnce()
    {
        using var content = new ScratchContent();
        content.Write("design/cases.yaml", "cases: [{ id: SPECIAL_01, prize: [5], prize_resource: [gems] }]");
        foreach (var file in Directory.GetFiles(Path.Combine(ContentFolder.Shipped.Root, "design")))
            content.Write($"design/shipped-{Path.GetFileName(file)}", File.ReadAllText(file));
        _server.Dispose();
        _server = new GameServer(_options with { Content = content.Folder });
        var login = Register();

        var paid = Claim("SPECIAL_01", 0);

        Assert.Equal(GemsOf(login) + 5, GemsOf(paid));
        Assert.Equal([0], paid["dynamicData"]!["special_cases"]!["SPECIAL_01"]!.Values<int>());
        JObject[] refused = [Claim("SPECIAL_01", 0), Claim("SPECIAL_01", 1), Claim("SPECIAL_01", -1), Claim("OTHER", 0)];
        Assert.Equal([50001, 50002, 50002, 50002], refused.Select(ErrorOf));

        JObject Claim(string id, int position) =>
            Call("SpecialCase/ClaimPrize", $"{{'session':'SESSION','special_case_id':'{id}','position':{position}}}", login);
    }

    [Fact]
    public void ARepeatedCallGetsItsStoredResultWithTheCurrentBalances()
    {
        var login = Register();
        var first = Call("Spin/Launch", Spin, login, key: "one");

        // The same key on another call is no repeat.
        var spent = Call("User/UsePremium", "{'session':'SESSION','amount':1}", login, key: "one");
        _server.Dispose();
        _server = new GameServer(_options);
        var repeat = Call("Spin/Launch", Spin, login, key: "one");

        Assert.Equal(GemsOf(first) - 1, GemsOf(spent));
        Assert.Equal(first["prizes"]!.ToString(), repeat["prizes"]!.ToString());
        Assert.Equal(spent["player"]!.ToString(), repeat["player"]!.ToString());
    }

    [Fact]
    public void AReceiptCountsOnceHoweverManyHaveComeSince()
    {
        var login = Register();
        var balances = Enumerable.Range(0, 60).Select(Redeem).ToList();

        Assert.Equal(balances[^1], Redeem(0));

        int Redeem(int receipt) =>
            GemsOf(Call("Buy/InApp", $"{{'session':'SESSION','inApp':'gems_1','receipt':'pretend-{receipt}'}}", login));
    }

    private static int ErrorOf(JObject reply) => (int)reply["errorCode"]!;

    private static int GemsOf(JObject reply) => (int)reply["player"]!["resources"]!["gems"]!;

    private static string Sign(string data) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(data + "secret")));

    // On a busy machine the server takes long to start.
    private static HttpTransport PatientTransport() =>
        new() { ConnectTimeout = Timeout.InfiniteTimeSpan, ReplyTimeout = Timeout.InfiniteTimeSpan };

    private JObject Register() => Call("User/Register", "{}");

    private JObject LogIn(JObject registration) => Call("User/Login", $"{{'id_user':'{registration["player"]!["id_user"]}'}}");

    private JObject Call(string command, string data, JObject? login = null, string? key = null)
    {
        data = data.Replace("SESSION", (string?)login?["session"]);
        var form = new Dictionary<string, string> { ["data"] = data, ["data2"] = Sign(data) };
        return JObject.Parse(_server.Answer($"/index.php/{command}", form, key).Text);
    }
}
