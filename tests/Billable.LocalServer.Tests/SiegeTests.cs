using System.Collections.Concurrent;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using System.Threading.Tasks;
using Billable.Engine.Content;
using Billable.Engine.Diagnostics;
using Billable.Engine.Storage;
using Billable.Engine.Timing;
using Billable.LocalServer.Design;
using Billable.LocalServer.Hosting;
using Billable.Testing;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Tests;

/// <summary>The server over real HTTP, under many clients at once who mean it no good.</summary>
public sealed class SiegeTests : IDisposable
{
    private const int Clients = 16;

    private static readonly string[] Commands =
    [
        .. typeof(GameServer)
            .Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type.GetInterface("ICommand") is not null)
            .Select(type => (string)type.GetProperty("Name")!.GetValue(Activator.CreateInstance(type))!),
    ];

    /// <summary>A value that passes for each parameter, so that a bad one beside it gets past the first check.</summary>
    private static readonly JObject Plausible = JObject.Parse(
        """
        { amount: 1, currency: 'gems', spin: 'SPIN_COMMON', id: '1', rarity: 'COMMON', inGame: 'x', nick: 'Ada', token: 't',
          office_name: 'OFFICEROOM_TRAFFIC_01', office_tier: 0, prize_index: 0, special_case_id: 'x', position: 0, voice: 'v',
          data_name: 'Save', data_time: 1, body: 'b', socialNetwork: 'n', socialNetworkId: 'p', device: 'd', time_zone_diff: 0 }
        """
    );

    private static readonly string[] Hostile =
    [
        "null",
        "true",
        "-1",
        "0",
        "2147483647",
        "-2147483648",
        "1e999",
        "NaN",
        "0.5",
        new('9', 400),
        "[]",
        "{}",
        "[[1]]",
        "''",
        "'-5'",
        "undefined",
        "new Date(1)",
        "'../../x'",
        "\"'; DROP TABLE accounts; --\"",
        @"'\u0000'",
        @"'\ud800'",
        $"'{new('x', 300)}'",
        "{'$type':'System.IO.FileInfo'}",
        "'2026-01-01T00:00:00Z'",
        "'builder'",
        "'MONEY_VAULT_01'",
        "/**/",
        "0x",
        "09",
    ];

    private readonly ScratchFolder _folder = new();
    private readonly RecordingLog _log = new();
    private readonly HttpClient _http = new(new SocketsHttpHandler { UseProxy = false });
    private readonly EmbeddedServer _server;

    public SiegeTests()
    {
        Log.Sink = _log;
        _server = new EmbeddedServer(
            new ServerOptions
            {
                Content = ContentFolder.Shipped,
                Data = new DataFolder(_folder.Path),
                Clock = new SimulatedWallClock(),
                Seed = 1,
                IsDurable = false,
            }
        );
    }

    public void Dispose()
    {
        _http.Dispose();
        _server.Dispose();
        _folder.Dispose();
        Assert.Empty(_log.TakeErrors().Take(3));
    }

    [Fact]
    public async Task TenThousandMalformedRequestsBreakNothing() =>
        await Together(async client =>
        {
            var dice = new Dice(client);
            var login = await Call("User/Register", "{}");
            for (var i = 0; i < 10_000 / Clients; i++)
            {
                var command = dice.Pick(Commands);
                var data = Spoil(dice, (string)login["session"]!);
                var noise = Enumerable.Range(0, dice.Range(1, 200)).Select(_ => (byte)dice.Range(0, 256)).ToArray();
                var reply = await (
                    dice.Range(0, 12) switch
                    {
                        0 => Post($"index.php/{command}", new ByteArrayContent(noise)),
                        1 => Post(
                            $"index.php/{command}",
                            new StringContent(dice.Pick(["data=%", "data=%00&data2", "&=&", "data=1&data=2", ""]))
                        ),
                        2 => Post(
                            $"{dice.Pick(["index.php", "storage"])}/{Uri.EscapeDataString(dice.Pick(Hostile))}",
                            Signed(data)
                        ),
                        3 => Call(command, data[..dice.Range(0, data.Length)]),
                        4 => SendRaw(dice.Chance(0.5) ? noise : [.. BrokenChunks(command), .. noise]),
                        _ => Call(command, data),
                    }
                );
                Assert.All(reply.SelectTokens("player.resources.*"), balance => Assert.True((int)balance >= 0));
            }

            Assert.Equal(1, (int)(await Call("User/Login", $"{{id_user:'{login["player"]!["id_user"]}'}}"))["result"]!);
        });

    [Fact]
    public async Task ClientsRacingOnOneAccountWinEachPrizeOnceAndNeverOverdraw()
    {
        var login = await Call("User/Register", "{}");
        var design = DesignBundle.Of(ContentFolder.Shipped);
        var tier = design.Find(
            "improvementTiers",
            (string)design.Find("zones", "OFFICEROOM_TRAFFIC_01")!["improvement_tiers"]![0]!
        )!;
        var gemPrize = tier["prizeResource"]!.Values<string>().ToList().IndexOf("gems");
        var gems = (int)login["player"]!["resources"]!["gems"]! + (int)tier["prize"]![gemPrize]!;
        var granted = new ConcurrentBag<string>();

        await Together(async _ =>
        {
            await Try("OfficeRoom/ClaimPrize", $"office_name:'OFFICEROOM_TRAFFIC_01',office_tier:0,prize_index:{gemPrize}");
            await Try("Spin/LaunchForFree", "spin:'SPIN_COMMON'");
            await Try("Teacher/Exchange", "id:'1',rarity:'COMMON'");
            for (var i = 0; i < gems; i++)
                await Try("User/UsePremium", "amount:1");
        });

        Assert.Equal(
            [("OfficeRoom/ClaimPrize", 1), ("Spin/LaunchForFree", 1), ("Teacher/Exchange", 1), ("User/UsePremium", gems)],
            granted.CountBy(command => command).Select(count => (count.Key, count.Value)).Order()
        );

        async Task Try(string command, string parameters)
        {
            if ((int)(await Call(command, $"{{session:'{login["session"]}',{parameters}}}"))["result"]! == 1)
                granted.Add(command);
        }
    }

    [Fact]
    public async Task ACrowdOfUnfinishedCallsIsTurnedAwayBeforeItFillsTheMemory()
    {
        const int Crowd = 200;
        const int MostServed = 100;

        // Whoever is connected before the crowd comes stays connected.
        await Call("User/Register", "{}");

        var port = new Uri(_server.Address).Port;
        var sockets = Enumerable.Range(0, Crowd).Select(_ => new TcpClient("127.0.0.1", port)).ToList();

        var turnedAway = 0;
        await foreach (var end in Task.WhenEach(sockets.ConvertAll(IsTurnedAway)))
        {
            turnedAway += await end ? 1 : 0;
            if (turnedAway == Crowd - MostServed)
                break;
        }

        Assert.Equal(Crowd - MostServed, turnedAway);
        Assert.Equal(1, (int)(await Call("User/Register", "{}"))["result"]!);
        sockets.ForEach(socket => socket.Dispose());
    }

    // The server tells a client whom it serves that the call took too long. Whoever is turned away hears nothing.
    private static async Task<bool> IsTurnedAway(TcpClient socket)
    {
        try
        {
            await socket.Client.SendAsync("POST /index.php/User/Register HTTP/1.1\r\n"u8.ToArray());
            return await socket.GetStream().ReadAsync(new byte[1]) == 0;
        }
        catch (Exception error) when (error is IOException or SocketException)
        {
            return true;
        }
    }

    private static Task Together(Func<int, Task> client) =>
        Task.WhenAll(Enumerable.Range(0, Clients).Select(number => Task.Run(() => client(number))));

    private static string Spoil(Dice dice, string session)
    {
        var members = Plausible
            .Properties()
            .Select(member => $"{member.Name}:{(dice.Chance(0.3) ? dice.Pick(Hostile[..^3]) : $"'{member.Value}'")}");
        return $"{{session:'{session}',{string.Join(',', members)},other:{dice.Pick(Hostile)}}}";
    }

    private static byte[] BrokenChunks(string command) =>
        Encoding.ASCII.GetBytes($"POST /index.php/{command} HTTP/1.1\r\nHost: x\r\nTransfer-Encoding: chunked\r\n\r\n");

    private static FormUrlEncodedContent Signed(string data) =>
        new([
            new("data", data),
            new(
                "data2",
                Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(data + ServerOptions.DefaultSigningValue)))
            ),
        ]);

    private Task<JObject> Call(string command, string data) => Post($"index.php/{command}", Signed(data));

    private async Task<JObject> Post(string path, HttpContent body)
    {
        using var response = await _http.PostAsync($"{_server.Address}/{path}", body);
        var text = await response.Content.ReadAsStringAsync();
        Assert.True((int)response.StatusCode < 500, $"{response.StatusCode} for {path}: {await body.ReadAsStringAsync()}");
        return JObject.Parse(text);
    }

    private async Task<JObject> SendRaw(byte[] bytes)
    {
        using var socket = new TcpClient();
        await socket.ConnectAsync("127.0.0.1", new Uri(_server.Address).Port);
        using var reader = new StreamReader(socket.GetStream());
        await socket.Client.SendAsync((byte[])[.. bytes, .. "x\r\nx\r\n\r\n"u8]);
        Assert.StartsWith("HTTP/1.1 4", await reader.ReadLineAsync().WaitAsync(TimeSpan.FromSeconds(60)));
        return [];
    }
}
