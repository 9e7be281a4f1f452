/*
 * Follows the rewards of an emergency from the amounts shown to what the player owns after
 * collecting, leaving, being killed or being refused by the server. Most tests win an emergency
 * through the inherited helpers, note the expected amounts beforehand and compare them with the
 * balance afterwards. Money is set to zero or close to the vault's limit where it matters, while
 * gems are compared with an earlier count. One-offs have a second outcome, which is whether the
 * next draw brings them again. A nested server that withholds a reply serves the test of an
 * unfinished claim.
 */
using System.Globalization;
using Autofac;
using Billable.Engine.Injection;
using Billable.Engine.Web;
using Billable.Firm.Data.Design;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.LiveOps.Quests;
using Billable.Firm.People.Clients;
using Billable.Firm.People.Lawyers;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Ui.Menus.Emergencies;
using Billable.Firm.Ui.Menus.Quests;
using Billable.Firm.Ui.Menus.SpecialRewards;
using Billable.Framework.GameData.Statistics;
using Billable.Simulation;
using Newtonsoft.Json;

namespace Billable.Playthrough.Tests.LiveOps.Emergencies;

/// <summary>What collecting pays, and that it pays once.</summary>
public sealed class EmergencyRewardTests : EmergencyTest
{
    /// <summary>
    /// Part of the address of the call that claims a reward, by which tests refuse it or hold back
    /// its reply.
    /// </summary>
    private const string Claim = "User/DroneClaim";

    /// <summary>
    /// Looked up at each use and not kept, as the tests restart the firm in between.
    /// </summary>
    private IEmergenciesRewardsService Rewards => Get<IEmergenciesRewardsService>();

    /// <summary>
    /// The rows lie around the goals: one client served reaches no card, two reach the first, five
    /// the second and six all three.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 1)]
    [InlineData(5, 2)]
    [InlineData(6, 3)]
    public void CollectingPaysTheCardsThatWereReachedOnce(int served, int cards)
    {
        // Without staff no fee or salary touches the money.
        Emergencies.Open();
        var emergency = Emergencies.Start(Small);
        // Read from the menu's own text while the emergency is on, so the test compares the
        // promise with the payment. Cards beyond the number reached count as 0: with one card the
        // list is the first amount, 0, 0.
        var shown = emergency.Model.StaticModel.RewardIds.Select((id, index) => index < cards ? ShownAmount(id) : 0).ToList();
        Firm.Build("MONEY_VAULT_01", level: 3);
        // The stars and the larger vault come after the amounts were read, so neither may change
        // what this emergency pays.
        while (Get<IPrestigeService>().CurrentPrestige < 3)
            Get<IPrestigeService>().AddStar();
        Emergencies.Heal(served);
        Emergencies.Finish();
        Firm.SetMoney(0);
        var gems = Firm.Gems;

        // The second call, the time after it and the restart must add nothing to the first
        // payment.
        emergency.CollectRewards();
        emergency.CollectRewards();
        Firm.Play(5);
        Firm.Restart();

        Assert.Equal(shown[0], Firm.Money);
        Assert.Equal(shown[1], Firm.Tokens);
        Assert.Equal(shown[2], Firm.Gems - gems);
        Assert.Empty(Get<LawyersSystem>().HiredLawyers);
        Assert.Equal(1, Get<IStatisticsSystem>().GetInt("COLLECTED_EMERGENCIES_COUNT"));

        double ShownAmount(string id) =>
            double.Parse(Get<UIEmergenciesAdapter>().GetEmergencyRewardText(id), CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// The same limits hold for the smallest and a large vault, so the reward cannot simply follow
    /// its capacity. If a VIP pays 50, the reward must lie between 50 and 300.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(10)]
    public void AnEmergencyIsWorthAFewVipsWhateverVaultWasBought(int vaultLevel)
    {
        Emergencies.Open();
        Firm.Build("MONEY_VAULT_01", vaultLevel);
        var vip = Get<IPrestigeRankProvider>().GetCurrentPrestigeRankStaticModel()!.VipAmount;

        Assert.InRange(Rewards.GetMoneyReward(Emergencies.Win(Small)), vip, 6 * vip);
    }

    [Theory]
    [InlineData(eDeparture.Quit)]
    [InlineData(eDeparture.Sleep)]
    [InlineData(eDeparture.Travel)]
    public void WhoeverLeavesWithoutCollectingIsPaidAllTheSame(eDeparture way)
    {
        Emergencies.Open();
        Firm.Build("MONEY_VAULT_01", level: 3);
        var emergency = Emergencies.Win(Small);
        Firm.SetMoney(0);
        // The amounts are noted before leaving, since the emergency is over afterwards. The gems
        // include those already owned.
        var money = Rewards.GetMoneyReward(emergency);
        var tokens = Rewards.CachedSpinReward!.ExpectedValue;
        var gems = Firm.Gems + Rewards.CachedGemsReward;

        Leave(way);
        Firm.Play(4);

        // Amounts may be rounded on the way, which the tolerance of just over a half allows for.
        Assert.Equal(money, Firm.Money, tolerance: 0.51);
        Assert.Equal(tokens, Firm.Tokens);
        Assert.Equal(gems, Firm.Gems);
    }

    [Theory]
    [InlineData(eDeparture.Quit)]
    [InlineData(eDeparture.Kill)]
    [InlineData(eDeparture.Sleep)]
    [InlineData(eDeparture.Travel)]
    public void MoneyThatTheVaultHadNoRoomForComesInOnceItHas(eDeparture way)
    {
        Emergencies.Open();
        Firm.Build("MONEY_VAULT_01", level: 3);
        var vault = Get<MoneyCapacityService>().CurrencyCapacity;
        var money = Rewards.GetMoneyReward(Emergencies.Win(Small));
        // Leaves room for 100, so that a larger reward cannot be paid in at once.
        Firm.SetMoney(vault - 100);

        // Leaving twice shows that the unpaid rest outlives a second departure and is not paid
        // double.
        Leave(way);
        Leave(way);
        Firm.Play(1);
        var banked = Firm.Money;
        // Emptying the vault makes the room that the rest was waiting for.
        Firm.SetMoney(0);
        Firm.Play(5);

        // With a vault of 1,000 and a reward of 300, the firm starts from 900 and banks 1,000; the
        // missing 200 follow, and 1,000 + 200 equals 900 + 300.
        Assert.Equal(vault - 100 + money, banked + Firm.Money, tolerance: 0.51);
    }

    [Fact]
    public void ItsMoneyTakesNoRoomFromAQuestThatIsClaimedRightBeforeLeaving()
    {
        Emergencies.Open();
        var vault = Get<MoneyCapacityService>().CurrencyCapacity;
        var money = Rewards.GetMoneyReward(Emergencies.Win(Small));
        Firm.HireStaff("RECEPTION_BOOTH_01");
        var quest = Get<ZodQuestSystem>().IsAnyQuestCompleted()!;
        // The quest is made to pay exactly the 100 that the vault still has room for, so any
        // emergency money that got in first would show.
        quest.StaticModel.RewardResource[0] = CurrencyService.MONEY_CURRENCY;
        quest.StaticModel.RewardAmount[0] = 100;
        Firm.SetMoney(vault - 100);

        Get<UIQuestsAdapter>().ClaimQuest(quest, Firm.Ui.QuestsMenuController);
        Firm.Restart();

        Assert.Equal(vault, Firm.Money);
        // The vault was filled by the quest alone, so the whole reward of the emergency must still
        // be owed.
        Assert.Equal(money, Get<OwedMoney>().Rewards, tolerance: 0.51);
    }

    [Fact]
    public void AOneOffComesAgainUntilItIsFullyWon()
    {
        Emergencies.Open();
        Emergencies.Start(Tutorial);
        // Two clients are too few to win all the cards, so collecting here does not settle the
        // one-off.
        Emergencies.Heal(2);
        Emergencies.Finish();
        Emergencies.Collect();
        Assert.Equal(Tutorial, AwaitDraw().Id);

        Emergencies.Win(Tutorial);
        Emergencies.Collect();
        Assert.NotEqual(Tutorial, AwaitDraw().Id);
    }

    [Fact]
    public void NothingIsDrawnWhileAClaimWaitsForItsReply()
    {
        var server = new SlowServer(Claim);
        // The added server takes part from the restart on, so the restart has to follow the change
        // of setup.
        Game.Setup = Game.Setup with { Overrides = [.. Game.Setup.Overrides, server] };
        Firm.Restart();
        Emergencies.Open();
        Emergencies.Win(Tutorial).CollectRewards();

        // The claim has been sent but not answered, and in this time no new emergency may be
        // drawn.
        Firm.Play(12);
        Assert.Null(System.Drawn);

        server.Answer();
        Assert.NotEqual(Tutorial, AwaitDraw().Id);
    }

    [Fact]
    public void AOneOffThatAKillKeptFromBeingCollectedComesAgainAndPaysOnlyThen()
    {
        Emergencies.Open();
        Emergencies.Win(Tutorial);
        Firm.SetMoney(0);

        // This saves after the win and then kills the game, so the firm comes back from a save in
        // which the reward was not collected.
        Leave(eDeparture.Kill);
        Firm.Play(4);

        Assert.Equal(0, Firm.Money);
        Assert.Equal(Tutorial, AwaitDraw().Id);
    }

    [Fact]
    public void AOneOffStaysWonWhenThePlayerQuitsBeforeTheReply()
    {
        Emergencies.Open();
        var oneOff = Emergencies.Win(Tutorial);
        var expected = Firm.Gems + Rewards.CachedGemsReward;

        // The restart follows at once, without waiting for the reply. The gems must still be there
        // and the one-off must count as won.
        oneOff.CollectRewards();
        Firm.Restart();

        Assert.Equal(expected, Firm.Gems);
        Assert.NotEqual(Tutorial, AwaitDraw().Id);
    }

    [Fact]
    public void ARefusedClaimPaysNoGemsAndDoesNotBringTheOneOffBack()
    {
        Emergencies.Open();
        Emergencies.Win(Tutorial);
        var gems = Firm.Gems;
        // Refuses only the claim; for other calls null leaves the answer to the usual server.
        Game.Wire.Answer = url => url.Contains(Claim) ? new WebReply(200, """{"result":2,"errorCode":50001}""") : null;

        Emergencies.Collect();

        Assert.Equal(gems, Firm.Gems);
        Assert.NotEqual(Tutorial, AwaitDraw().Id);
    }

    [Fact]
    public void WithoutARewardSpinTheTokensAreSkipped()
    {
        Emergencies.Open();
        // Sets the weight of each loaded spin to 0 and leaves its other values alone, so that none
        // can be drawn as a reward.
        foreach (var spin in Get<RuvAdevOzorudOvezo>().Spins.Values)
            JsonConvert.PopulateObject("{ weight: 0 }", spin);
        Emergencies.Win(Small);
        var expected = Firm.Gems + Rewards.CachedGemsReward;

        Emergencies.Collect();

        Assert.Equal(expected, Firm.Gems);
        Assert.Equal(0, Firm.Tokens);
    }

    [Fact]
    public void ASkillChargeIsOfferedOnlyForASkillThatThePlayerHasAndIsCelebrated()
    {
        Emergencies.Open();
        var skill = Get<ISkillsSystem>().Find("FASTER_WORKERS")!;
        // The model is fetched once and asked twice: its reward is locked until the skill is
        // unlocked, with no new draw in between.
        var oneOff = System.Find("LARGE_BALLOON")!.Model;
        Assert.True(oneOff.HasLockedRewards());
        skill.TryUnlock();
        Assert.False(oneOff.HasLockedRewards());
        // Noted after the unlocking, so that the one charge more can only come from the reward.
        var charges = skill.Model.MaxCharges;

        Emergencies.Win("LARGE_BALLOON");
        Emergencies.Collect();

        Assert.Equal(charges + 1, skill.Model.MaxCharges);
        Assert.True(oneOff.IsFullyCollected);
        Assert.IsType<SpecialRewardsMenu>(Firm.Ui.CurrentMenuInStack);
    }

    /// <summary>
    /// A skill at level 0 rises to 1 and is celebrated. At level 5, its top, it stays there and no
    /// menu opens.
    /// </summary>
    [Theory]
    [InlineData(0, 1, true)]
    [InlineData(5, 5, false)]
    public void ASkillRewardRaisesItsSkillUnlessThatIsAtTheTop(int before, int after, bool isCelebrated)
    {
        var skill = Get<ISkillsSystem>().Find("FASTER_WORKERS")!;
        skill.Model.Level = before;
        // Puts a skill reward in place of the charge that LARGE_BALLOON pays. The system is
        // initialized again afterwards so that it works with the changed table.
        Get<RuvAdevOzorudOvezo>().EmergencyRewards["EMERGENCY_CHARGE"] = new()
        {
            Id = "EMERGENCY_CHARGE",
            Resource = eEmergencyRewardType.SKILL,
            ExternalId = skill.Id,
        };
        System.Initialize();

        // Unlike a charge, a reward that raises the skill itself is not locked while the skill is
        // at level 0.
        Assert.False(Emergencies.Win("LARGE_BALLOON").Model.HasLockedRewards());
        Emergencies.Collect();

        Assert.Equal(after, skill.Level);
        Assert.Equal(isCelebrated, Firm.Ui.CurrentMenuInStack is SpecialRewardsMenu);
    }

    [Fact]
    public void InTheSecondBuildingASeasonsEmergencyPaysPointsAndItsClientsGoOnToTheIcu()
    {
        Firm.Travel(2);
        Firm.Collect();
        OpenFirm();
        Firm.StartSeason(Firm.FirstSeasonOf(building: 2));
        Firm.OpenSeasonRooms();
        Firm.ClearTheScreen();
        // With the chance at 1 the next draw must be seasonal. An emergency drawn before this
        // change is stopped first, as it could be of the ordinary kind.
        Firm.Tune("SEASONAL_EMERGENCY_CHANCE", 1);
        System.StopEmergency();
        Assert.StartsWith("H02_SEASON_", AwaitDraw().Id);

        Emergencies.Start("SEASON_TICKETS");
        var icu = Firm.Room("ICU_01");
        // Waits until a client who came with the emergency belongs to the ICU, which shows that
        // such clients are passed on from the first room.
        Firm.PlayUntil(() =>
            Get<ClientsSystem>()
                .Clients.Any(client => client.ClientModel.EmergencyId is not null && client.AssociatedZone.AssociatedZone == icu)
        );

        Emergencies.Heal(4);
        Emergencies.Finish();
        // Read just before collecting, so that points earned while serving the clients are not
        // taken for the reward.
        var points = Firm.Season.Model.SeasonPoints;
        Emergencies.Current.CollectRewards();
        Assert.Equal(
            points + Get<RuvAdevOzorudOvezo>().EmergencyRewards["EMERGENCY_POINTS"].Value,
            Firm.Season.Model.SeasonPoints
        );
    }

    /// <summary>Holds back the reply to one command.</summary>
    private sealed class SlowServer(string command) : IInstaller
    {
        /// <summary>
        /// Throws until a matching reply has been held back, so a test that answers too early fails
        /// with a clear message. It keeps one reply, and a later match replaces it.
        /// </summary>
        public Action Answer { get; private set; } = () => throw new InvalidOperationException("Nothing was asked.");

        /// <summary>
        /// Wraps the transport that is already registered, so requests still reach the usual
        /// server.
        /// </summary>
        public void Install(ContainerBuilder builder) =>
            builder.RegisterDecorator<IWebTransport>((_, _, server) => new Transport(this, server));

        private void Pass(WebRequest request, Action deliver)
        {
            if (request.Url.Contains(command))
                Answer = deliver;
            else
                deliver();
        }

        private sealed class Transport(SlowServer slow, IWebTransport server) : IWebTransport
        {
            /// <summary>
            /// The request is passed on at once and only the way back is held up. The server may
            /// thus have acted on a claim that the game still takes for unanswered.
            /// </summary>
            public void Send(WebRequest request, Action<WebReply> done) =>
                server.Send(request, reply => slow.Pass(request, () => done(reply)));
        }
    }
}
