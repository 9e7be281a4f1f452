/*
 * Checks what a login does with the stored account, the cached design and the server's replies.
 * Each test runs OnlineGame.LogIn, often again after Restart, which keeps the server's database
 * but clears the request list, so counts apply to one start. Failures are made by putting replies
 * in Tampered before the login, and are read back from recorded LoginErrorEvents, request counts
 * and the models.
 */
using Billable.Engine.Storage;
using Billable.Engine.Web;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server;
using Billable.Framework.Server.Accounts;
using Billable.Framework.Services.Analytics;

namespace Billable.Framework.Tests.Server;

public sealed class LoginTests : IDisposable
{
    /// <summary>
    /// Part of the bundle's address, used both to count its requests and as the key that tampers
    /// with them.
    /// </summary>
    private const string Bundle = "storage/gamedata";

    private readonly OnlineGame _game = new();

    /// <summary>
    /// Looked up at each use, so that a read after Restart gets the model the stage then holds.
    /// </summary>
    private IGameStaticModel Design => _game.Get<IGameStaticModel>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheFirstStartRegistersTheSecondUsesTheCacheAndEditedDesignIsFetchedAgain()
    {
        Assert.True(_game.LogIn());
        var id = Design.LocalUserId;
        Assert.Equal(1, _game.RequestsTo("Register"));
        Assert.Equal(1, _game.RequestsTo(Bundle));
        // Money also starts with an amount, 150, yet only the premium gems are reported as a gift.
        Assert.Equal(["gems"], _game.Analytics.OfType<ResourceEvent>().Select(gift => gift.ResourceType));
        Assert.True(_game.Get<UserModel>().IsfirstSessionOfDay);

        _game.Restart();
        Assert.True(_game.LogIn());
        Assert.Equal(1, _game.RequestsTo("Login"));
        Assert.Equal(0, _game.RequestsTo(Bundle));
        Assert.Equal(id, _game.Get<UserModel>().Id);
        Assert.Equal("gems", Design.GetPremiumResourceId());
        Assert.False(_game.Get<UserModel>().IsfirstSessionOfDay);
        Assert.Equal(2, _game.Get<IGameDynamicModel>().GetStatistic("NUM_SESSIONS")!.IntValue);

        // The server now offers other design data, so the cached copy no longer serves. The design
        // then says 7 while the player keeps 40, because the initial amount was granted at
        // registration.
        _game.ServeDesign(initialGems: 7);
        _game.Restart();
        Assert.True(_game.LogIn());
        Assert.Equal(7, Design.GetResource("gems")!.Initial);
        Assert.Equal(40, _game.Get<UserController>().GetResourceAmount("gems"));
    }

    /// <summary>
    /// Covers no connection, a page that is not JSON, a refusal, and JSON with a value of the wrong
    /// type. The login still succeeds with the server's 40 gems, and a missing design.json shows
    /// that nothing of the bad bundle was kept.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("<html>Not found</html>")]
    [InlineData("""{"result":2,"errorCode":11}""")]
    [InlineData("""{"gameData":{"resources":{"gems":{"initial":"lots"}}}}""")]
    public void ABundleThatDoesNotArriveWholeIsAskedOfTheServerAndNotCached(string? text)
    {
        _game.Tampered[Bundle] = text is null ? OnlineGame.Offline : new WebReply(404, text);

        Assert.True(_game.LogIn());
        Assert.Equal(40, Design.GetResource("gems")!.Initial);
        // An unreachable bundle is not logged as an error; one that arrives unreadable is logged
        // once.
        Assert.Equal(text is null ? 0 : 1, _game.Stage.Log.TakeErrors().Count);
        Assert.False(_game.Get<DataFolder>().Exists("design.json"));
    }

    /// <summary>
    /// The key "http" cuts off the addresses altogether, so the login itself fails. The second case
    /// leaves the login reachable but blocks both the bundle and the refresh that would replace it,
    /// since blocking the bundle alone is survivable.
    /// </summary>
    [Theory]
    [InlineData(ErrorCodes.ConnectionError, "http")]
    [InlineData(ErrorCodes.ErrorDownloadingGameData, Bundle, "GameData/Refresh")]
    public void ALoginThatCannotFinishSaysSo(int errorCode, params string[] unreachable)
    {
        var errors = _game.Record<LoginErrorEvent>();
        foreach (var address in unreachable)
            _game.Tampered[address] = OnlineGame.Offline;

        Assert.False(_game.LogIn());
        Assert.Equal([new LoginErrorEvent(0, errorCode)], errors);
        _game.Stage.Log.TakeErrors();
    }

    [Fact]
    public void ARejectedAccountStaysStoredAndNoOtherIsRegistered()
    {
        var errors = _game.Record<LoginErrorEvent>();
        // An id the server has never issued; it must still be stored after the refusal, so a
        // failed login cannot cost a player the account.
        Design.LocalUserId = "stranger";

        Assert.False(_game.LogIn());
        Assert.Equal([new LoginErrorEvent(2, ErrorCodes.UnableToLoadUser)], errors);
        Assert.Equal("stranger", Design.LocalUserId);
        Assert.Equal(0, _game.RequestsTo("Register"));
    }

    [Fact]
    public void ABundleCannotReplaceTheStoredAccount()
    {
        _game.LogIn();
        var id = Design.LocalUserId;
        // Changed design data make the next start ask for the bundle again; with a valid cache the
        // tampered reply would never be read.
        _game.ServeDesign(initialGems: 7);
        _game.Restart();
        _game.Tampered[Bundle] = new WebReply(200, """{"gameData":{"LocalUserId":"thief"}}""");

        Assert.True(_game.LogIn());
        Assert.Equal(id, Design.LocalUserId);
    }

    [Fact]
    public void AReplyCannotPointTheClientAtAnotherServer()
    {
        _game.Tampered[Bundle] = new WebReply(200, """{"gameData":{},"serverSettings":{"Address":"http://elsewhere/"}}""");

        Assert.True(_game.LogIn());
        Assert.Equal(CoreServerSettings.DefaultAddress, _game.Get<CoreServerSettings>().Address);
    }

    [Fact]
    public void AStoredCountryAnswersAtOnceAndAnUnreadableReplyDoesNotReplaceIt()
    {
        var countries = new List<string?>();
        // Each round gives exactly one answer. The third answers PT from storage while its own
        // reply is broken, and the fourth shows that the broken reply left the stored country
        // alone.
        foreach (var reply in new[] { "broken", """{"geoplugin_countryCode":"PT"}""", "broken", "broken" })
        {
            _game.Tampered["geoip"] = new WebReply(200, reply);
            _game.Get<ICallGeoIp>().Localize(place => countries.Add(place.CountryCode), () => countries.Add("failed"));
            _game.Stage.Tick();
        }

        Assert.Equal(["failed", "PT", "PT", "PT"], countries);
    }
}
