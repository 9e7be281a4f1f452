using Billable.Engine.Web;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server;
using Billable.Framework.Server.Accounts;
using Billable.Framework.Services.Analytics;

namespace Billable.Framework.Tests.Server;

public sealed class LoginTests : IDisposable
{
    private const string Bundle = "storage/gamedata";

    private readonly OnlineGame _game = new();

    private IGameStaticModel Design => _game.Get<IGameStaticModel>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_first_start_registers_the_second_uses_the_cache_and_edited_design_is_fetched_again()
    {
        Assert.True(_game.LogIn());
        var id = Design.LocalUserId;
        Assert.Equal((1, 1), (_game.RequestsTo("Register"), _game.RequestsTo(Bundle)));
        Assert.Equal(["gems"], _game.Analytics.OfType<ResourceEvent>().Select(gift => gift.ResourceType));
        Assert.True(_game.Get<UserModel>().IsfirstSessionOfDay);

        _game.Restart();
        Assert.True(_game.LogIn());
        Assert.Equal((1, 0), (_game.RequestsTo("Login"), _game.RequestsTo(Bundle)));
        Assert.Equal((id, "gems"), (_game.Get<UserModel>().Id, Design.GetPremiumResourceId()));
        Assert.False(_game.Get<UserModel>().IsfirstSessionOfDay);
        Assert.Equal(2, _game.Get<IGameDynamicModel>().GetStatistic("NUM_SESSIONS")!.IntValue);

        _game.ServeDesign(initialGems: 7);
        _game.Restart();
        Assert.True(_game.LogIn());
        Assert.Equal(7, Design.GetResource("gems")!.Initial);
        Assert.Equal(40, _game.Get<UserController>().GetResourceAmount("gems"));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("<html>Not found</html>")]
    [InlineData("""{"result":2,"errorCode":11}""")]
    [InlineData("""{"gameData":{"resources":{"gems":{"initial":"lots"}}}}""")]
    public void A_bundle_that_does_not_arrive_whole_is_asked_of_the_server_and_not_cached(string? text)
    {
        _game.Tampered[Bundle] = text is null ? OnlineGame.Offline : new WebReply(404, text);

        Assert.True(_game.LogIn());
        Assert.Equal(40, Design.GetResource("gems")!.Initial);
        Assert.Equal(text is null ? 0 : 1, _game.Stage.Log.TakeErrors().Count);
        Assert.False(_game.Get<Engine.Storage.Preferences>().Has("gdf"));
    }

    [Theory]
    [InlineData(ErrorCodes.ConnectionError, "http")]
    [InlineData(ErrorCodes.ErrorDownloadingGameData, Bundle, "GameData/Refresh")]
    public void A_login_that_cannot_finish_says_so(int errorCode, params string[] unreachable)
    {
        var errors = _game.Record<LoginErrorEvent>();
        foreach (var address in unreachable)
            _game.Tampered[address] = OnlineGame.Offline;

        Assert.False(_game.LogIn());
        Assert.Equal([new LoginErrorEvent(0, errorCode)], errors);
        _game.Stage.Log.TakeErrors();
    }

    [Fact]
    public void A_rejected_account_stays_stored_and_no_other_is_registered()
    {
        var errors = _game.Record<LoginErrorEvent>();
        Design.LocalUserId = "stranger";

        Assert.False(_game.LogIn());
        Assert.Equal([new LoginErrorEvent(2, ErrorCodes.UnableToLoadUser)], errors);
        Assert.Equal(("stranger", 0), (Design.LocalUserId, _game.RequestsTo("Register")));
    }

    [Fact]
    public void A_bundle_cannot_replace_the_stored_account()
    {
        _game.LogIn();
        var id = Design.LocalUserId;
        _game.ServeDesign(initialGems: 7);
        _game.Restart();
        _game.Tampered[Bundle] = new WebReply(200, """{"gameData":{"LocalUserId":"thief"}}""");

        Assert.True(_game.LogIn());
        Assert.Equal(id, Design.LocalUserId);
    }

    [Fact]
    public void A_reply_cannot_point_the_client_at_another_server()
    {
        _game.Tampered[Bundle] = new WebReply(200, """{"gameData":{},"serverSettings":{"Address":"http://elsewhere/"}}""");

        Assert.True(_game.LogIn());
        Assert.Equal(CoreServerSettings.DefaultAddress, _game.Get<CoreServerSettings>().Address);
    }

    [Fact]
    public void A_stored_country_answers_at_once_and_an_unreadable_reply_does_not_replace_it()
    {
        var countries = new List<string?>();
        foreach (var reply in (string[])["broken", """{"geoplugin_countryCode":"PT"}""", "broken", "broken"])
        {
            _game.Tampered["geoip"] = new WebReply(200, reply);
            _game.Get<ICallGeoIp>().Localize(place => countries.Add(place.CountryCode), () => countries.Add("failed"));
            _game.Stage.Tick();
        }

        Assert.Equal(["failed", "PT", "PT", "PT"], countries);
    }
}
