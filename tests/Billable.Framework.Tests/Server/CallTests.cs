/*
 * Checks how web calls are queued, sent, signed and answered, with each reply coming from the
 * local server or from an entry a test puts in OnlineGame.Tampered. The constructor subscribes to
 * the bus before a call is made, and those handlers share the _heard list with the callbacks that
 * Send passes, so the order of words in it is the order of delivery. Calls wait in the engine
 * until the stage ticks; a test therefore sends first, ticks enough frames, and asserts last. The
 * remaining tests build settings, a signer or the server clock directly and compare plain values.
 */
using Billable.Engine.Injection;
using Billable.Engine.Web;
using Billable.Framework.Core.Messaging;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server;
using Billable.Framework.Server.Accounts;
using Billable.Framework.Server.Calls;
using Billable.Framework.Services.Analytics;

namespace Billable.Framework.Tests.Server;

public sealed class CallTests : IDisposable
{
    private readonly OnlineGame _game = new();
    private readonly List<string> _heard = [];

    public CallTests()
    {
        var bus = _game.Get<IMessageBus>();
        bus.Subscribe<CallSuccessEvent>(_ => _heard.Add("success"));
        bus.Subscribe<CallServerErrorEvent>(e => _heard.Add($"error-{e.ErrorId}"));
        bus.Subscribe<CallClientErrorEvent>(_ => _heard.Add("client-error"));
        bus.Subscribe<CallProxyErrorEvent>(_ => _heard.Add("proxy"));
        bus.Subscribe<EventGachaCallSuccessful>(e => _heard.Add($"prize-{e.Prizes![0].Type}"));
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The word order in each case is part of the contract: a prize event precedes the callback,
    /// and the success event follows it. Result 2 with code 99 runs the fail callback yet still
    /// ends in a success event, while code 101 raises its error event and runs neither callback. In
    /// the "many" case errorCode stands before the unreadable result, and 99 is still kept. Only
    /// the unreachable server is tried three times; an empty body fails with the same code 4 after
    /// one attempt.
    /// </summary>
    [Theory]
    [InlineData("""{"result":1,"errorCode":11,"prizes":[{"type":"ITEMS"}]}""", "prize-ITEMS ok success", 11, 1)]
    [InlineData("""{"result":2,"errorCode":99}""", "fail success", 99, 1)]
    [InlineData("""{"result":2,"errorCode":1200}""", "fail error-1200", 1200, 1)]
    [InlineData("""{"result":2,"errorCode":101}""", "error-101", 101, 1)]
    [InlineData("""{"errorCode":99,"result":"many"}""", "client-error fail", 99, 1)]
    [InlineData(" <HTML>blocked", "proxy fail", 7, 1)]
    [InlineData("<Html>blocked", "error-4 fail", 4, 1)]
    [InlineData("", "error-4 fail", 4, 1)]
    [InlineData(null, "fail error-4", 4, 3)]
    public void EachKindOfReplyEndsTheCallItsOwnWay(string? reply, string heard, int errorCode, int attempts)
    {
        _game.Tampered["Spin"] = reply is null ? OnlineGame.Offline : new WebReply(200, reply);
        var call = Send<CallSpinLaunch>();
        _game.Stage.Tick(10);

        Assert.Equal(heard, string.Join(' ', _heard));
        Assert.Equal(errorCode, call.ErrorCode);
        Assert.Equal(attempts, _game.Requests.Count);
        // Ties the log to the outcome: errors are logged exactly when a client error was heard, so
        // a proxy page or server error must leave none.
        Assert.Equal(heard.Contains("client-error"), _game.Stage.Log.TakeErrors().Count > 0);
    }

    [Fact]
    public void ACallTravelsAsASignedFormWithItsParametersInOrder()
    {
        // Half an hour past a whole zone shows the rounding: -3.5 is sent as -3, towards zero,
        // where rounding down would give -4.
        _game.Stage.WallClock.ZoneOffset = TimeSpan.FromHours(-3.5);
        _game.Get<CoreServerSettings>().Session = "s";
        var call = _game.Get<CallFactory>().Create<CallSpinLaunch>();
        call.Spin = "first";
        call.AddParameter("list", new List<int> { 1, 2 });
        // Setting Spin again replaces its value but keeps its place, which is why "second" still
        // comes before the list in the expected form.
        call.Spin = "second";
        call.Call(null, null);
        _game.Stage.Tick(2);

        var request = Assert.Single(_game.Requests);
        Assert.EndsWith("/index.php/Spin/Launch", request.Url);
        Assert.Equal(
            """{"session":"s","spin":"second","list":[1,2],"version":"""
                + """0.1,"protocol_version":2,"os":"ANDROID","time_zone_diff":-3}""",
            request.Form![0].Value
        );
        // The local server answers this call itself, so any other code shows that it accepted the
        // signature.
        Assert.NotEqual(ErrorCodes.BadSign, call.ErrorCode);
    }

    [Fact]
    public void UrgentCallsOvertakeAndARetryGoesToTheBack()
    {
        // Only the Spin address is offline. Launch fails first and is queued again behind echo,
        // then uses up its three attempts: Launch, echo, Launch, Launch.
        _game.Tampered["Spin"] = OnlineGame.Offline;
        Send<CallSpinLaunch>();
        Send<CallEcho>();
        Send<Urgent>();
        _game.Stage.Tick(10);

        Assert.Equal(
            ["Urgent", "Launch", "echo", "Launch", "Launch"],
            _game.Requests.Select(request => request.Url.Split('/')[^1])
        );
    }

    [Fact]
    public void AThrowingCallbackIsLoggedAndFailsItsCallButNotTheNext()
    {
        // The exception leaves the success callback, so the same call goes on to its fail callback
        // and no success event follows; the second echo must then complete normally.
        _game.Get<CallFactory>().Create<CallEcho>().Call(_ => throw new InvalidOperationException(), _ => _heard.Add("fail"));
        Send<CallEcho>();
        _game.Stage.Tick(10);

        Assert.Equal(["client-error", "fail", "ok", "success"], _heard);
        Assert.Single(_game.Stage.Log.TakeErrors());
    }

    [Fact]
    public void StoppingDropsCallsInFlightAndWaitingAndLeavesTheEngineReady()
    {
        Send<CallEcho>();
        Send<CallEcho>();
        // One tick puts the first echo on the wire while the second still waits. Stop drops both,
        // so the two requests counted below are the first and the third, and only the third is
        // heard.
        _game.Stage.Tick();
        _game.Get<IWebCallEngine>().Stop();
        Send<CallEcho>();
        _game.Stage.Tick(10);

        Assert.Equal(["ok", "success"], _heard);
        Assert.Equal(2, _game.Requests.Count);
    }

    [Fact]
    public void NeitherSessionNorUserIdReachesAnalyticsOrTheLog()
    {
        _game.LogIn();
        Send<CallUserUpdateToken>();
        _game.Stage.Tick(3);

        var reported = string.Join(
            '\n',
            [
                .. _game.Analytics.OfType<DesignEvent>().SelectMany(design => design.Parameters!.Values),
                .. _game.Analytics.OfType<ErrorEvent>().Select(error => error.Message),
                .. _game.Stage.Log.Lines,
            ]
        );
        // Proves that the call was reported at all; without it the two absence checks could pass
        // on empty text.
        Assert.Contains("time_reference", reported);
        Assert.DoesNotContain(_game.Get<CoreServerSettings>().Session, reported);
        Assert.DoesNotContain(_game.Get<UserModel>().IdUser, reported);
    }

    [Fact]
    public void TheSigningValueAndItsPasswordAreSettings()
    {
        // The hash is enciphered with the same password that the settings carry, so the expected
        // signature comes out only if the signer reads both values from them.
        var settings = new CoreServerSettings
        {
            EncipheredServerHash = StringCipher.Encrypt("c", "other"),
            CipherPassword = "other",
        };

        Assert.Equal("900150983cd24fb0d6963f7d28e17f72", new CallSecuritySigner(settings).Sign("ab"));
    }

    [Theory]
    [InlineData(true, "http://development/index.php/")]
    [InlineData(false, "http://production/index.php/")]
    public void TheBuildChoosesItsServerFromTheList(bool isDevelopmentBuild, string url)
    {
        // Each kind gets an address made of its own name, so the URL tells which entry was picked.
        // SelectedServer counts in a development build only; otherwise production is used although
        // development is selected.
        var settings = new CoreServerSettings
        {
            ServerList = Enum.GetValues<CoreServerSettings.eSelectedServer>()
                .ToDictionary(kind => kind, kind => $"http://{kind}/"),
            SelectedServer = CoreServerSettings.eSelectedServer.development,
            IsDevelopmentBuild = isDevelopmentBuild,
        };

        Assert.Equal(url, settings.ServerURL);
    }

    [Theory]
    [InlineData(true, "forced")]
    [InlineData(false, "")]
    public void OnlyADevelopmentBuildDelaysAndForcesReplies(bool isDevelopmentBuild, string message)
    {
        // These settings are registered after the installers have run, so they take the place of
        // the default ones.
        using var game = new OnlineGame(builder =>
            builder.Instance(new CoreServerSettings { IsDevelopmentBuild = isDevelopmentBuild })
        );
        var settings = game.Get<WebCallJsonEngineSettings>();
        settings.SendDelay = 1;
        settings.ReceiveDelay = 1;
        settings.ForceCallReply = true;
        settings.ForcedCallReplyContent = """{"result":1,"message":"forced"}""";
        // Null means that no reply has come yet, which keeps it apart from the empty message of
        // the real server's answer.
        string? heard = null;

        game.Get<CallFactory>().Create<CallEcho>().Call(call => heard = call.Message, null);
        // The two delays add up to 2 seconds: at 1.9 a development build is still waiting, and at
        // 2.2 it has the forced reply. Any other build has its answer before the first check.
        game.Stage.Run(1.9);
        Assert.Equal(isDevelopmentBuild, heard is null);

        game.Stage.Run(0.3);
        Assert.Equal(message, heard);
    }

    [Fact]
    public void TheServerClockRunsOnFromItsLatestReferenceAndTicksOnceASecond()
    {
        var clock = _game.Get<ServerTimeController>();
        var seconds = _game.Record<ServerTimeController.SecondElapsedEvent>();
        clock.ServerReferenceTime = 1000;
        // Ten frames of 0.25 make 2.5 seconds, so two whole seconds are announced and the
        // remaining half is not.
        _game.Stage.Tick(10, deltaTime: 0.25f);
        Assert.Equal([1001, 1002], seconds.Select(second => second.Time));

        clock.ServerReferenceTime = 5000;
        // A new reference replaces the time already run; nothing left from the old one is added to
        // 5000.
        Assert.Equal(5000, clock.Time);
    }

    /// <summary>
    /// Queues a call whose callbacks write "ok" or "fail", and returns it so that a test can read
    /// its ErrorCode once the stage has ticked.
    /// </summary>
    private T Send<T>()
        where T : CallBase
    {
        var call = _game.Get<CallFactory>().Create<T>();
        call.Call(_ => _heard.Add("ok"), _ => _heard.Add("fail"));
        return call;
    }

    /// <summary>
    /// The priority is set in the constructor, so it is in place before Call queues the object.
    /// </summary>
    private sealed class Urgent : CallBase
    {
        public Urgent()
            : base("Urgent") => Priority = ePriority.PRIORITY_URGENT;
    }
}
