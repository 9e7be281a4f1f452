/*
 * Runs the game's server-backed systems, from chests, quests and inbox to seasons, sales and
 * achievements, against scripted replies. A typical test sets a reply for a command, calls the
 * system, and ticks the stage so that the answer updates the dynamic model or the warehouses
 * before the assertions. Rules that the client checks itself, such as prices and opening times,
 * show as errors without a reply. Season and chest times follow Stage.WallClock, which the tests
 * move by hand.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Storage;
using Billable.Engine.Tree;
using Billable.Framework.Core.Messaging;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Gacha;
using Billable.Framework.GameData.Offers;
using Billable.Framework.GameData.Quests;
using Billable.Framework.GameData.Social;
using Billable.Framework.GameData.Users;
using Billable.Framework.GameData.Warehouses;
using Billable.Framework.Server;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Services.Rankings;
using Billable.Framework.Services.SignIn;
using Billable.Templates.Achievements;
using Billable.Templates.Chests;
using Billable.Templates.CombatLog;
using Billable.Templates.Construction;
using Billable.Templates.Friends;
using Billable.Templates.Gacha;
using Billable.Templates.InBox;
using Billable.Templates.Quests;
using Billable.Templates.Seasons;
using Billable.Templates.Warehouses;
using Newtonsoft.Json;

namespace Billable.Templates.Tests;

public sealed class ServerSystemTests : ExampleTest
{
    [Fact]
    public void AClosedChestCostsItsWholeTimeAndAnOpeningOneMustWait()
    {
        var chests = Get<ChestSystem>();
        var record = Live<ChestModel>("chest").Data;
        var errors = new List<int>();
        // These three fail in turn with 1801, 1816 and 1813. The chest has not been started yet,
        // so it can be neither opened at once with this balance nor finished.
        chests.OpenInstantly("chest", "0", null, errors.Add);
        chests.FinishOpen("chest", "0", null, errors.Add);
        chests.StartOpen("crate", null, errors.Add);

        record.IsOpening = true;
        record.FinishOpenTime = Get<ServerTimeController>().GetServerTime().AddSeconds(1);
        // One second is still missing, so finishing gives 1850. Once that second has passed the
        // same code meets the attempt to hurry, because nothing is left to skip.
        chests.FinishOpen("chest", "0", null, errors.Add);
        Stage.WallClock.Advance(1);
        chests.FinishOpenInstantly("chest", "0", null, errors.Add);
        Assert.Equal([1801, 1816, 1813, 1850, 1850], errors);

        GachaPrizesModel[] won = [];
        Reply("/ChestsService/FinishOpen", """{ "prizes": [{ "value": 7 }] }""");
        // The identical call failed above; now that the finish time has been reached it succeeds
        // and takes the chest out of the model.
        chests.FinishOpen("chest", "0", prizes => won = prizes, errors.Add);
        Stage.Tick(2);
        Assert.Equal(7, Assert.Single(won).Value);
        Assert.Empty(Get<IGameDynamicModel>().PlayerChests);
    }

    [Fact]
    public void AQuestIsMetAtItsAbsoluteTargetAndPaidOnClaiming()
    {
        var quests = Get<QuestsSystem>();
        var completed = Record<EventQuestCompleted>();
        // Initialising, refreshing and ticking come first, because the group and the quest are
        // looked up live right after.
        quests.Initialize();
        quests.Refresh(null, null);
        Stage.Tick(2);
        var group = Live<QuestGroup>("always");
        var quest = Live<Quest>("thrift");
        Assert.False(quests.CheckQuestsCompletion());

        Get<UserController>().AddResourceAmount("money", 100);
        Assert.True(quests.CheckQuestsCompletion());
        // Progress is worked out from the quest's own check type, context and initial value. It
        // reads 200 after a gain of 100, so it is not merely what was just added.
        Assert.Equal(
            200,
            quests.GetCurrentProgress(quest.GetCheckType(0), quest.GetContext(0), "money", quest.GetInitialValue(0))
        );

        // Meeting the goal locally is followed by a refresh in which the server marks the quest
        // completed, and the claim comes after that.
        Reply("/Quests/Refresh", """{ "dynamicData": { "quests": { "thrift": { "id": "thrift", "is_completed": true } } } }""");
        quests.Refresh(null, null);
        Stage.Tick(2);
        quests.Claim(group, quest, null, null);
        Stage.Tick(2);
        Assert.Equal("thrift", Assert.Single(completed).IdQuestCompleted);
        // The claim pays 5 gems on top of the starting 50, and the quest leaves its group.
        Assert.Equal(55, Get<UserController>().GetResourceAmount("gems"));
        Assert.Empty(group.Quests);
        Assert.Contains(Analytics, sent => sent is DesignEvent { Id: "Quests:Claimed:THRIFT" });
    }

    [Fact]
    public void AQuestMayBeClaimedAsSoonAsItsCompletionIsAnnounced()
    {
        var quests = Get<QuestsSystem>();
        quests.Initialize();
        // The claim runs inside the event handler, while the refresh is still being dealt with.
        // The quest and its group must therefore be available before the event is published, or
        // the lookups here would give null.
        Get<IMessageBus>()
            .Subscribe<EventQuestCompleted>(completed =>
            {
                var quest = quests.ConsolidateQuestInWarehouses(completed.IdQuestCompleted)!;
                quests.Claim(quests.ConsolidateQuestGroupInWarehouses("always")!, quest, null, null);
            });
        // Both quests come from the same template, but only "thrift" is completed. Claiming it
        // must remove it by its id, or "spare" would go as well.
        Reply(
            "/Quests/Refresh",
            """
            { "dynamicData": { "quests": {
                "thrift": { "id": "thrift", "is_completed": true }, "spare": { "id": "spare", "template_id": "THRIFT" } } } }
            """
        );

        quests.Refresh(null, null);
        AwaitReplies();

        // 55 and not 60: the reward is paid once, even though the claim overlaps the refresh.
        Assert.Equal(55, Get<UserController>().GetResourceAmount("gems"));
        Assert.NotNull(Live<Quest>("spare"));
    }

    [Theory]
    [InlineData("CHECK_RESOURCE_COLLECTION_AMOUNT", "money", 70)]
    [InlineData("CHECK_PROGRESS_AMOUNT", "chapter", 4)]
    [InlineData("CHECK_PROGRESS_AMOUNT", "unknown", 0)]
    [InlineData("CHECK_STATISTIC", "WINS", 9)]
    [InlineData("CHECK_BUILDING_LEVEL", "MAIN_BUILDING", 1)]
    [InlineData("CHECK_BUILDING_LEVEL", "MINT", 0)]
    [InlineData("CHECK_CHARACTER_LEVEL", "knight", 4)]
    [InlineData("CHECK_ITEM_QUANTITY", "Iron", 1)]
    public void AGoalIsMetUpToWhatItMeasures(string checkType, string parameter, int value)
    {
        // A building that has just been placed is still at level 0, which the MINT case relies on.
        Get<BuildingSystem>().Create("mint", "MINT", spendResources: false);
        Reply(
            "/Quests/Refresh",
            """
            { "dynamicData": { "statistics": { "WINS": { "id": "WINS", "int_value": 9 } },
                "progress": { "money_COLLECTED": { "currentLevel": 70 }, "chapter": { "currentLevel": 4 } } } }
            """
        );
        Get<QuestsSystem>().Refresh(null, null);
        AwaitReplies();

        Assert.True(Get<QuestGoals>().CheckGoal(checkType, parameter, value));
        Assert.False(Get<QuestGoals>().CheckGoal(checkType, parameter, value + 1));
    }

    [Fact]
    public void AClaimedMessageBringsItsPrizesAndADeletedOneIsGone()
    {
        var inbox = Get<IInBoxSystem>();
        var prizes = new List<GachaPrizesModel>();
        // The reply describes the inbox after the claim, with "news" alone left, so the count of 1
        // comes from the server's data.
        Reply(
            "/InBox/Claim",
            """{ "prizes": [{ "value": 7 }], "dynamicData": { "inbox": { "message_count": 1, "messages": { "news": {} } } } }"""
        );
        Reply("/InBox/Delete", """{ "dynamicData": { "inbox": { "message_count": 0, "messages": {} } } }""");

        inbox.Claim("gift", call => prizes.AddRange(call.Prizes!), null);
        AwaitReplies();
        Assert.Equal(7, Assert.Single(prizes).Value);
        Assert.Equal(1, inbox.GetMessageCount());

        var counts = new List<int>();
        using var watch = Get<IGameDynamicModel>().GetInbox()!.SubscribeToClaimed(counts.Add);
        inbox.Delete("news", null, null);
        AwaitReplies();
        // The first 1 is the count at the time of subscribing, handed over at once; the 0 follows
        // when the deletion is answered.
        Assert.Equal([1, 0], counts);
        Assert.Equal(["gift", "news"], Calls.Select(call => call.CallParameters["message_id"]));
        Assert.Empty(inbox.GetMessagesIds());
    }

    [Fact]
    public void EachFriendRequestSendsItsCommandAndReportsSuccess()
    {
        var friends = Get<FriendsSystem>();
        var successes = 0;

        friends.InviteFriend("bo", Count, null);
        friends.AcceptFriend("cy", "m1", Count, null);
        friends.CancelFriend("di", "m2", Count, null);
        friends.SendGift("cy", Count, null);
        friends.RefreshFriends(Count, null);
        AwaitReplies();

        // No replies were scripted, so the example server's standard answer counts as success for
        // all five commands.
        Assert.Equal(5, successes);
        Assert.Equal(
            ["Friends/Invite bo", "Friends/Accept cy m1", "Friends/Cancel di m2", "Friends/SendGift cy", "Friends/Refresh"],
            Calls.Select(call => $"{call.Command} {Parameter(call, "nick")} {Parameter(call, "message_id")}".TrimEnd())
        );

        void Count() => successes++;

        static object? Parameter(CallBase call, string name) => call.CallParameters.GetValueOrDefault(name);
    }

    [Theory]
    [InlineData("UNKNOWN", 0, ErrorCodes.SpinNotFound)]
    [InlineData("WHEEL", 51, ErrorCodes.SpinNotEnoughResources)]
    [InlineData("WHEEL", 50, 7)]
    public void ASpinIsDrawnOnlyIfItExistsAndCanBePaid(string spinId, int price, int prizeOrError)
    {
        var wheel = new GachaSpinStaticModel
        {
            Active = true,
            EndDate = DateTime.MaxValue,
            Resource = "gems",
            Amount = price,
        };
        Get<IGameStaticModel>().SetGachaSpin("WHEEL", wheel);
        Reply("/Spin/Launch", """{ "prizes": [{ "value": 7 }] }""");
        // Prizes and errors go into the same list, so a single expected entry also proves that the
        // two callbacks did not both run.
        var heard = new List<int>();

        Get<GachaSpinSystem>().LaunchSpin(spinId, prizes => heard.Add(prizes[0].Value), heard.Add);
        AwaitReplies();

        Assert.Equal([prizeOrError], heard);
    }

    [Fact]
    public void TheInboxSortsByExpiryAndFriendsPassOnTheServersCode()
    {
        var inbox = Get<CoreInBoxSystem>();
        // Before the first refresh there is no inbox data, and the answer is an empty list.
        Assert.Empty(inbox.GetSortedMessagesIds());
        // "late" comes first in the reply but expires at 300, after "soon" at 100, so the order
        // has to come from sorting. Its type has a leading blank and small letters and must still
        // be read as REWARDS.
        Reply(
            "/InBox/Refresh",
            """
            { "dynamicData": { "inbox": { "messages": {
                "late": { "expiration": 300, "type": " rewards", "title": { "translations": { "EN": "Hello" } } }, "soon": { "expiration": 100 } } } } }
            """
        );
        Refuse("Friends/Delete", 1506);
        var code = 0;

        inbox.Refresh(null, null);
        Get<FriendsSystem>().DeleteFriends(["bo", "cy"], null, failure => code = failure);
        Stage.Tick(3);

        var late = inbox.GetMessage("late")!;
        Assert.Equal(["soon", "late"], inbox.GetSortedMessagesIds());
        Assert.Equal(Message.MessageType.REWARDS, late.GetMessageType());
        Assert.Equal("Hello", late.Title!.GetText(Get<Localizer>()));
        Assert.Equal(1506, code);
        // Calls[0] is the inbox refresh, so the deletion is Calls[1]. The names travel as a list,
        // not as one joined string.
        Assert.Equal("""["bo","cy"]""", JsonConvert.SerializeObject(Calls[1].CallParameters["nicks"]));
    }

    [Theory]
    [InlineData(null, EVictoryFilter.None, ETypeFilter.None, "abc")]
    [InlineData("", EVictoryFilter.Defeat, ETypeFilter.Attack, "b")]
    [InlineData("pit", EVictoryFilter.None, ETypeFilter.Defense, "c")]
    [InlineData("pit", EVictoryFilter.Victory, ETypeFilter.None, "")]
    public void TheCombatLogIsFiltered(string? context, EVictoryFilter victory, ETypeFilter type, string ids)
    {
        Reply(
            "CombatLog/RefreshData",
            """{ "combatLog": [{ "id": "a", "isVictory": true }, { "id": "b" }, { "id": "c", "isDefense": true, "context": "pit" }] }"""
        );
        Get<ICombatLogSystem>().RefreshData(null);
        Stage.Tick(2);
        Assert.Equal(ids, string.Concat(Get<ICombatLogSystem>().FindEntries(context, victory, type).Select(entry => entry.Id)));
    }

    [Fact]
    public void SeasonsAreTimedFromTheirPeriodAndRewardByStanding()
    {
        var seasons = Get<SeasonSystem>();
        SeasonRewardStaticModel[] rewards =
        [
            new()
            {
                Id = "W_BAND",
                MinElo = 50,
                MaxElo = 60,
            },
            new() { Id = "W_TOP", Position = 1 },
            new() { Id = "W_HALF", Percentage = 50 },
        ];
        // The rewards go in before the season, whose registration resolves it at once and has to
        // find those that begin with its prefix, "W_".
        foreach (var reward in rewards)
            Get<IWarehouse<SeasonReward>>().Register(reward.Id, new SeasonReward(reward));
        Get<IWarehouse<Season>>()
            .RegisterAndResolve(
                "W",
                new Season(
                    new()
                    {
                        Id = "W",
                        Period = "weekly",
                        PrizesPrefix = "W_",
                        PreSeasonDuration = 3600,
                    }
                )
            );
        // Users 0 to 4 score 90, 80, 70, 60 and 50, in that order of standing.
        var lines = string.Join(
            ',',
            Enumerable.Range(0, 5).Select(place => $$"""{ "id_user": "{{place}}", "ranking_score": {{90 - (10 * place)}} }""")
        );
        Reply("/User/RefreshRanking", $$"""{ "rankingData": { "rankings": { "r": { "ranking": [{{lines}}] } } } }""");
        Get<IRankingController>().RefreshRanking("r", null, null);
        Stage.Tick(2);
        Assert.Equal(
            ["W_TOP", "W_HALF", "W_HALF", null, "W_BAND"],
            "01234".Select(user => seasons.SelectReward($"{user}", "r", "W")?.Id)
        );

        // A Monday, half an hour into the week. The pre-season lasts the first 3600 seconds, so
        // 1800 of them remain.
        Stage.WallClock.UtcNow = new DateTime(2026, 3, 9, 0, 30, 0, DateTimeKind.Utc);
        Assert.True(seasons.IsPreSeason("W"));
        Assert.False(seasons.HasStarted("W"));
        Assert.Equal(1800, seasons.CalculatePreSeasonSecondsRemaining("W"));
        // Six days on it is Sunday at 00:30, and the season ends at midnight: a day less 1800
        // seconds, or 84600.
        Stage.WallClock.Advance(6 * 86400);
        Assert.True(seasons.HasStarted("W"));
        Assert.Equal(86400 - 1800, seasons.CalculateSecondsRemaining("W"));
        // A season that is not registered counts as not started and raises no exception.
        Assert.False(seasons.HasStarted("X"));
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 0)]
    public void ARefreshDropsTheSalesOnlyWhenTheServerSaysThereAreNone(bool noSales, int left)
    {
        var isRefreshed = false;
        // The flag travels as text, "True" or "False", because that is how C# writes a bool into a
        // string. Without it the two sales already loaded must survive a successful refresh.
        Reply("Sales/Refresh", $$"""{ "result": 1, "noSales": "{{noSales}}" }""");

        Get<ISalesSystem>().Refresh(() => isRefreshed = true, () => { });
        AwaitReplies();

        Assert.True(isRefreshed);
        Assert.Equal(left, Get<IWarehouse<ISale>>().Count());
    }

    [Fact]
    public void AnIncrementalSaleGetsALiveModelOverItsRecord()
    {
        Get<IGameDynamicModel>().SetIncrementalSale("ladder", new() { Id = "ladder", ByPurchaseMultiplier = 3 });

        // The warehouses were filled when the game started, before this record existed, so the
        // task that fills them is run once more.
        Get<SceneLoader>().Main!.Node.AddChild("Refill").Add<TaskInitWarehouses>().WaitDependencies();
        Stage.Tick(2);

        Assert.Equal(3, Live<IIncrementalSale>("ladder").Multiplier);
    }

    [Theory]
    [InlineData(true, 60)]
    [InlineData(false, 100)]
    public void ProgressThatCompletesAnAchievementUnlocksIt(bool countsSteps, int secondReport)
    {
        var signIn = new LocalAuthenticationSystem(new SignInSettings { LocalProfileId = "ada" }, Get<Preferences>(), this);
        // A child injector lets each case install its own achievement system and sign-in while the
        // scene's registrations stay as they are.
        var achievements = Get<Injector>()
            .CreateChild(builder =>
            {
                builder.Instance<IAuthenticationSystem>(signIn);
                builder.Install(
                    countsSteps
                        ? new DiAchievementSystemInstaller<AndroidAchievementSystem>()
                        : new DiAchievementSystemInstaller<iOSAchievementSystem>()
                );
            })
            .Resolve<IAchievementSystem>();
        var unlocked = Record<Achievements.AchievementUnlockedEvent>();
        // Nobody is signed in yet, so even a known achievement cannot be unlocked. After signing
        // in, an unknown id is still turned down.
        Assert.False(achievements.Unlock("ACHIEVEMENT_01"));

        signIn.Authenticate(null, null);
        Assert.False(achievements.Unlock("UNKNOWN"));
        achievements.AddProgress("ACHIEVEMENT_01", 60);
        Stage.Tick(5);
        Assert.Equal(60, achievements.GetProgress("ACHIEVEMENT_01"));
        Assert.Empty(unlocked);
        achievements.AddProgress("ACHIEVEMENT_01", secondReport);
        Stage.Tick(5);
        Assert.True(achievements.IsUnlocked("ACHIEVEMENT_01"));
        // The event comes once, with the report that completes the achievement, and not with the
        // partial one before it.
        Assert.Single(unlocked);
    }
}
