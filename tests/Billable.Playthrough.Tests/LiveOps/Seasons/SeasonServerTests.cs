/*
 * Sends season calls straight to the local server, past the checks that the firm makes before a
 * claim, and compares the error codes, the gems and the claims kept in the user model. Send builds
 * a call from a command, a season and a prize index, and the inherited Send delivers it. The tests
 * depend on the order of their calls, since each one changes the season and the claims that the
 * server holds for the user.
 */
using Billable.Engine.Content;
using Billable.Engine.Injection;
using Billable.Firm.Data.Design;
using Billable.Firm.LiveOps.Seasons;
using Billable.Framework.Server;
using Billable.LocalServer.Design;
using Billable.Simulation;
using Newtonsoft.Json;
using static Billable.Firm.LiveOps.Seasons.CallSeasonClaimPrizeBase;

namespace Billable.Playthrough.Tests.LiveOps.Seasons;

public sealed class SeasonServerTests : FirmTest
{
    private const string Start = "Season/InitSeason";
    private const string Free = "Season/ClaimFreePrize";
    private const string Premium = "Season/ClaimPremiumPrize";
    /// <summary>
    /// Premium prizes sit at even places of the list and free ones at odd places, and this first
    /// one pays gems.
    /// </summary>
    private const int FirstGems = 0;

    private ZodUserModel User => Get<ZodUserModel>();

    /// <summary>
    /// The track has 8 steps of two prizes, so valid indexes run from 0 to 15, and -1 and 16 are
    /// not found. Index 0 asked for as free, or 1 as premium, exists but is of the other kind,
    /// which makes it invalid.
    /// </summary>
    [Fact]
    public void WrongClaimsAreRefusedAndChangeNothing()
    {
        Assert.True(Send(Start, "SEASON_01").IsOk);
        Assert.True(Send(Premium, "SEASON_01", FirstGems).IsOk);
        var gems = Firm.Gems;
        (string Command, string Season, int Index, int Code)[] mistakes =
        [
            (Start, "SEASON_99", 0, SEASON_ERROR_UNKNOWN),
            (Free, "SEASON_99", 1, SEASON_ERROR_UNKNOWN),
            (Free, "SEASON_02", -1, SEASON_PRIZE_NOT_FOUND),
            (Premium, "SEASON_02", 16, SEASON_PRIZE_NOT_FOUND),
            (Free, "SEASON_02", 0, SEASON_INVALID_PRIZE),
            (Premium, "SEASON_01", 1, SEASON_INVALID_PRIZE),
            (Premium, "SEASON_01", FirstGems, SEASON_PRIZE_ALREADY_CLAIM),
        ];

        Assert.All(
            mistakes,
            mistake => Assert.Equal(mistake.Code, Send(mistake.Command, mistake.Season, mistake.Index).ErrorCode)
        );

        // Restarting loads the state again, so the checks below see what was kept. The refused
        // claims for SEASON_02 must not have made it the current season.
        Firm.Restart();
        Assert.Equal(gems, Firm.Gems);
        Assert.Equal("SEASON_01", User.CurrentSeasonId);
        Assert.Equal([FirstGems], User.SeasonClaimedPremiumPrizes);
        Assert.Empty(User.SeasonClaimedFreePrizes);
    }

    [Fact]
    public void ClaimsAreKeptByTheSeasonAndAClaimForAnotherAdoptsItWithoutPayingTwice()
    {
        // The balance after exactly one payment. Both comparisons use it, so a second payout at
        // any point shows up.
        var paid = Firm.Gems + Firm.Season.Model.Prizes[FirstGems].Amount;

        // The server has never heard of the start, as after the loss of its database.
        Assert.True(Send(Premium, "SEASON_01", FirstGems).IsOk);
        Assert.True(Send(Free, "SEASON_01", 3).IsOk);
        Assert.True(Send(Start, "SEASON_01").IsOk);
        // The start call arrives after claims were already accepted for that season, and it must
        // not wipe them.
        Assert.Equal([3], User.SeasonClaimedFreePrizes);
        Assert.Equal(paid, Firm.Gems);

        Assert.True(Send(Start, "SEASON_02").IsOk);
        Assert.Empty(User.SeasonClaimedFreePrizes);
        Assert.Empty(User.SeasonClaimedPremiumPrizes);

        // As from an older save.
        Assert.True(Send(Premium, "SEASON_01", FirstGems).IsOk);
        // The claim for SEASON_01 makes it current again and brings back its earlier claims, 3 and
        // 0. The call succeeds because the season had been left, but the gems stay the same.
        Assert.Equal("SEASON_01", User.CurrentSeasonId);
        Assert.Equal([3], User.SeasonClaimedFreePrizes);
        Assert.Equal([FirstGems], User.SeasonClaimedPremiumPrizes);
        Assert.Equal(paid, Firm.Gems);
    }

    [Fact]
    public void ATestSeasonIsPassedOverAndRefused()
    {
        // A folder of its own, since the design of the shipped one is shared by every test.
        var content = new ContentFolder(ContentFolder.Shipped.Root);
        // Marks the season in the server's design. The firm's own model is marked separately after
        // the restart, since each side decides for itself.
        DesignBundle.Of(content).Find("seasons", "SEASON_01")!["test"] = true;
        Game.Setup = Game.Setup with { Content = content };
        Firm.Restart();
        JsonConvert.PopulateObject("{ test: true }", Firm.Season.Model.StaticModel);

        // Loads without a save, which makes the firm choose its season again, now that the first
        // one is marked.
        Get<ISeasonsSystem>().LoadPersistentData(null);

        Assert.Equal("SEASON_02", Firm.Season.Id);
        Assert.Equal(SEASON_ERROR_UNKNOWN, Send(Start, "SEASON_01").ErrorCode);
        Assert.Equal(SEASON_ERROR_UNKNOWN, Send(Premium, "SEASON_01", FirstGems).ErrorCode);
    }

    /// <summary>
    /// The index is sent with every command, also with a start, where the tests leave it at 0.
    /// Injection comes first, so that the call has its services before it is sent.
    /// </summary>
    private AnyCall Send(string command, string season, int index = 0)
    {
        var call = Get<Injector>().Inject(new AnyCall(command));
        call.AddParameter("season", season);
        call.AddParameter("prizeIndex", index);
        return Send(call);
    }

    /// <summary>
    /// Lets a test name any command, including combinations that the firm's own calls would not
    /// make.
    /// </summary>
    private sealed class AnyCall(string command) : CallPlayerState(command);
}
