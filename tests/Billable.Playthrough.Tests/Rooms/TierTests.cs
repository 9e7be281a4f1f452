/*
 * Checks how an office's improvements fill a tier, how the tier's three prizes bring stars and
 * gems, and how a level-up leads to the next tier. Some tests tap through the menu, some call the
 * improvement controller, and some send the claim straight to the server. A prize is settled in
 * two places, the server's account and the client's LastGivenPrize, and several tests drive the
 * two apart to see them meet again. Expected gems and stars are worked out before the first claim.
 */
using Billable.Engine.Input;
using Billable.Engine.Ui.Inspection;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.Rooms.Improvements;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Improvements;
using Billable.Framework.Server;
using Billable.Modules.BuildJobs;
using Billable.Simulation;
using Newtonsoft.Json;

namespace Billable.Playthrough.Tests.Rooms;

public sealed class TierTests : FirmTest
{
    private const string Office = "OFFICEROOM_TRAFFIC_01";

    /// <summary>
    /// Looked up on each read, so that a test which restarts the firm goes on with the controller
    /// of the restarted one.
    /// </summary>
    private ZodZoneImprovementSubController Tier => Firm.Room<OfficeRoomController>(Office).Improvements;

    private int Stars => Get<IPrestigeService>().CurrentPrestige;

    /// <summary>
    /// Prize and PrizeResource run in parallel: the resource at an index belongs to the amount at
    /// that index. The sum is for the current tier, so it must be read before a level-up changes
    /// the tier.
    /// </summary>
    private int GemPrizes =>
        Tier.CurrentTierStaticModel.Prize.Where((_, i) => Tier.CurrentTierStaticModel.PrizeResource[i] == "gems").Sum();

    [Fact]
    public void AnOfficeIsImprovedRewardedAndLevelledUpByHand()
    {
        var stars = Stars;
        var gems = Firm.Gems + GemPrizes;
        Firm.Build("PARALEGAL_STATION_01");
        Firm.SetMoney(100_000);
        Game.Tap(Office);
        Firm.Play(1);
        foreach (var improvement in Tier.GetAllImprovements())
        {
            for (var level = 0; level < improvement.StaticModel.MaxLevel; level++)
            {
                Game.Tap($"Improve_Button_{improvement.StatToImprove}");
                // Waiting after each tap keeps the next one from landing while a prize is still
                // being claimed.
                Settle();
            }
        }

        Assert.Equal(stars + 3, Stars);
        Assert.Equal(gems, Firm.Gems);
        Assert.Equal(3, Tier.GetImprovementStars());

        Game.Tap("OfficeRoomMenu_LevelUp");
        Firm.PlayUntil(() => Firm.Room(Office).Model.Level == 2, limitSeconds: 60);
        Assert.Equal(1, Tier.TierIndex);
        Assert.Equal(0f, Tier.Progress);
        // Still 3 although the new tier's progress is 0: the count includes the stars of the tier
        // already finished.
        Assert.Equal(3, Tier.GetImprovementStars());
        Assert.True(Game.Shows(Tier.GetAllImprovements()[0].Name));
    }

    [Fact]
    public void OneHoldOnAButtonImprovesPastTheStarsOnItsWay()
    {
        var stars = Stars;
        Firm.SetMoney(100_000);
        Game.Tap(Office);
        Firm.Play(1);
        // The improvement with the most levels gives the hold the longest way to go, so that it
        // crosses a prize before it ends.
        var longest = Tier.GetAllImprovements().MaxBy(improvement => improvement.StaticModel.MaxLevel)!;
        var button = UiProbe.Locate(Game.Stage, $"Improve_Button_{longest.StatToImprove}");

        // Only the press is pushed and no release, so the button counts as held until the last
        // level is reached.
        Game.Get<InputState>().Push(InputEvent.PointerDown(button));
        Firm.PlayUntil(() => longest.IsAtMaxLevel, limitSeconds: 15);

        Assert.NotEqual(stars, Stars);
    }

    [Fact]
    public void PrizesLeftPendingAreAllClaimedWhenTheMenuOpensAndOneThatTheServerHasPaidStillBringsItsStar()
    {
        var stars = Stars;
        // The server pays prize 0 without the client hearing of it. When the menu later claims 0,
        // 1 and 2, the first is already paid, yet all three stars must arrive.
        Assert.True(Claim(Office, 0, 0).IsOk);
        CompleteTier();

        Game.Tap(Office);
        Firm.PlayUntil(() => Tier.LastGivenPrize == 2, limitSeconds: 10);

        Assert.Equal(stars + 3, Stars);
    }

    [Fact]
    public void ABuildThatTheDesignHasShortenedSinceTheSaveStillBringsTheNextTier()
    {
        CompleteTier();
        var office = Firm.Room(Office);
        var record = office.Save();
        // By its own figures the job is half done, 1e6 of 2e6. The design's duration is shorter
        // than the time elapsed, so loading must finish the build and move the tier on.
        record.BuildJob = new BuildJobSaveModel { Duration = 2e6f, TimeElapsed = 1e6f };

        office.Load(record);

        Assert.Equal(2, office.Model.Level);
        Assert.Equal(1, Tier.TierIndex);
    }

    [Fact]
    public void LevellingUpAfterAFailedClaimLeavesNoPrizeBehind()
    {
        var stars = Stars;
        var gems = Firm.Gems + GemPrizes;
        Firm.Build("PARALEGAL_STATION_01");
        CompleteTier();
        // Cut before the menu opens, so that the claims it starts fail: no star is added, and no
        // unexpected error may be logged.
        Game.Wire.IsCut = true;
        Game.Tap(Office);
        Firm.Play(3);
        Assert.Equal(stars, Stars);
        Assert.Empty(Game.TakeUnexpectedErrors());

        // A level that is refused leaves the prizes to be claimed later.
        Firm.SetMoney(0);
        Get<UIZonesAdapter>().LevelUpZone(Firm.Room(Office));
        Firm.Play(3);
        // LastGivenPrize is the index of the last prize handed over, so -1 means none yet.
        Assert.Equal(-1, Tier.LastGivenPrize);

        Game.Wire.IsCut = false;
        Firm.SetMoney(100_000);
        Firm.Play(1);
        Game.Tap("OfficeRoomMenu_LevelUp");
        Firm.PlayUntil(() => Tier.TierIndex == 1, limitSeconds: 60);

        Assert.Equal(stars + 3, Stars);
        Assert.Equal(gems, Firm.Gems);
    }

    [Fact]
    public void AnImprovementThatCannotBePaidForChangesNothingAndAnUnfinishedTierOutlastsABuildAndARestart()
    {
        var id = Tier.GetAllImprovements()[0].StaticModel.Id;
        // Exactly the price of one level: the first call succeeds and the second finds too little
        // money.
        Firm.SetMoney(Tier.GetLevelUpPrice(id));

        Assert.True(Tier.LevelUpImprovement(id));
        Assert.False(Tier.LevelUpImprovement(id));
        Assert.False(Get<UIZonesAdapter>().CanShowLevelUp(Firm.Room(Office)));
        // The room reaches level 2 without its tier being complete, so the tier index must stay 0,
        // also after the restart.
        Firm.Build(Office, 2);
        Firm.Restart();

        Assert.Equal(0, Tier.TierIndex);
        Assert.Equal(1, Tier.GetImprovement(id)!.Level);
    }

    [Theory]
    [InlineData(Office, 0, 2, CallOfficeRoomClaimPrize.ERROR_CLAIM_NOT_POSSIBLE)]
    [InlineData(Office, 0, 3, CallOfficeRoomClaimPrize.ERROR_PRIZE_NOT_FOUND)]
    [InlineData(Office, 99, 0, CallOfficeRoomClaimPrize.ERROR_PRIZE_NOT_FOUND)]
    [InlineData("MONEY_VAULT_01", 0, 0, CallOfficeRoomClaimPrize.ERROR_PRIZE_NOT_FOUND)]
    public void TheServerCreditsAPrizeOnceAndOnlyOneThatExists(string room, int tier, int prize, int expectedError)
    {
        // The same place in the next tier is a prize of its own.
        Claim(Office, 1, 2);
        // Read after the claim in tier 1, so the expected sum covers only what tier 0 adds. The
        // claim under test is refused in every case and must leave that sum alone.
        var gems = Firm.Gems + GemPrizes;
        Claim(Office, 0, 2);

        Assert.Equal(expectedError, Claim(room, tier, prize).ErrorCode);
        Assert.Equal(gems, Firm.Gems);
    }

    [Theory]
    [InlineData(1, 1, 0)]
    [InlineData(3, 0, 1)]
    public void OnlyASaveOfTheFirstVersionHasItsTierRenamedAndStartedAfresh(int version, int tier, int level)
    {
        Firm.SetMoney(100_000);
        Tier.LevelUpImprovement(Tier.GetAllImprovements()[0].StaticModel.Id);
        var record = Tier.GeneratePersistentData();
        // Puts the record's tier id second in the list of old ids. A version 1 save is therefore
        // moved to tier 1 with its levels back at 0, while a version 3 save ignores the list and
        // keeps tier 0 and level 1.
        JsonConvert.PopulateObject($"{{ old_improvement_tiers: ['', '{record.StaticId}'] }}", Firm.Room(Office).Model.Template);
        Firm.Save.Version = version;

        Tier.LoadPersistentData(record);

        Assert.Equal(tier, Tier.TierIndex);
        Assert.Equal(level, Tier.GetAllImprovements()[0].Level);
    }

    /// <summary>
    /// The short wait lets the tap take effect first; IsClaiming polled at once could still be
    /// false and end the wait too early.
    /// </summary>
    private void Settle()
    {
        Game.Wait(0.3);
        Firm.PlayUntil(() => !Get<UIImprovementsAdapter>().IsClaiming, limitSeconds: 10);
    }

    /// <summary>
    /// Goes through the controller and not the menu, so the tier is full while its prizes stay
    /// unclaimed.
    /// </summary>
    private void CompleteTier()
    {
        Firm.SetMoney(100_000);
        foreach (var improvement in Tier.GetAllImprovements())
        {
            while (!improvement.IsAtMaxLevel)
                Assert.True(Tier.LevelUpImprovement(improvement.StaticModel.Id));
        }
    }

    /// <summary>
    /// Sends the claim past the client's own bookkeeping: the server may pay, but the client's
    /// stars and LastGivenPrize don't move. The returned call carries the server's answer.
    /// </summary>
    private CallOfficeRoomClaimPrize Claim(string room, int tier, int prize)
    {
        var call = Get<CallFactory>().Create<CallOfficeRoomClaimPrize>();
        call.OfficeZoneId = room;
        call.OfficeTierNumber = tier;
        call.PrizeIndex = prize;
        return Send(call);
    }
}
