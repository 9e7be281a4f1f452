/*
 * Tests BuildingSystem along with its events dispatcher, the server's replies, the analytics and
 * the menu. An operation changes the local state at once and returns a code, 200 for success,
 * while the server's reply is dealt with later. The dispatcher, once enabled, finds created and
 * finished buildings by checking as the stage runs, so what has been announced depends on how far
 * time has moved. Do runs an operation by name, and WatchedSystem counts the replies that
 * contradict one.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui.Inspection;
using Billable.Framework.Core.Messaging;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server;
using Billable.Framework.Services.Analytics;
using Billable.Templates.Characters;
using Billable.Templates.Construction;

namespace Billable.Templates.Tests;

public sealed class BuildingTests : ExampleTest
{
    private BuildingSystem System => Get<BuildingSystem>();

    [Fact]
    public void ABuildingIsPaidFinishedByTheDispatcherAndCollected()
    {
        var created = Record<BuildingCreatedEvent>();
        var finished = Record<BuildingFinishedEvent>();
        // Only what changes from here on is announced: MAIN_BUILDING already stands and is not
        // among the created.
        Get<BuildingsEventsDispatcher>().Enable();
        Stage.Tick();

        Assert.Equal(200, System.Create("mint", "MINT", spendResources: true));
        // The mint costs 100 of the 500 at the start.
        Assert.Equal(400, Money);
        Assert.Equal("BuildingService/Create", Calls[0].Command);
        Assert.Equal(["session", "templateId", "Id", "Time"], Calls[0].CallParameters.Keys.Take(4));

        // After 8 the mint is announced but still being built, and after 14 it is finished. The
        // second look at created shows that the creation is not announced again.
        Stage.Run(8);
        Assert.Single(created);
        Assert.Empty(finished);
        Stage.Run(6);
        Assert.Single(created);
        Assert.Single(finished);
        Assert.Equal(5, Live<Character>("MAIN_PLAYER-ada").ExperiencePoints);

        // An hour of production yields 100, which brings the money from 400 back to 500.
        Stage.WallClock.Advance(3600);
        Assert.Equal(100, System.CollectResources("mint"));
        Assert.Equal(500, Money);
    }

    [Fact]
    public void AnUpgradeIsAnnouncedOnlyOnceItHasReallyFinished()
    {
        // Created instantly and before the dispatcher is enabled, so that the only finish left to
        // announce is the upgrade's.
        System.CreateInstantly("mint", "MINT", spendResources: false);
        var finished = Record<BuildingFinishedEvent>();
        Get<BuildingsEventsDispatcher>().Enable();
        System.Build("mint", 0, spendResources: true);

        Stage.Run(18);
        Assert.Empty(finished);
        Stage.Run(5);
        // The event must carry the level reached, 1, and not the 0 that the upgrade was started
        // with.
        Assert.Equal(1, Assert.Single(finished).Building.Level);
    }

    [Fact]
    public void WhatAHandlerChangesIsAnnouncedAtTheNextCheck()
    {
        var created = Record<BuildingCreatedEvent>();
        var finished = Record<BuildingFinishedEvent>();
        // Under way before the dispatcher is enabled, so that the handler below has a build to
        // finish.
        System.Build("MAIN_BUILDING", 0, spendResources: true);
        Get<BuildingsEventsDispatcher>().Enable();
        // Changes the buildings in the middle of an announcement, by finishing one and creating
        // another. Both must be announced later, neither lost nor repeated. The handler runs again
        // for "second", and that must add no further news.
        Get<IMessageBus>()
            .Subscribe<BuildingCreatedEvent>(_ =>
            {
                System.FinishBuildInstantly("MAIN_BUILDING", spendResources: false);
                System.CreateInstantly("second", "MINT", spendResources: false);
            });

        System.CreateInstantly("first", "MINT", spendResources: false);
        Stage.Run(4);

        Assert.Equal(["first", "second"], created.Select(news => news.Building.Id));
        Assert.Equal("MAIN_BUILDING", Assert.Single(finished).Building.Id);
    }

    [Fact]
    public void RefusalsCostNothingAndFailuresAreReported()
    {
        // Nothing is being built, so there is nothing to cancel, and CASTLE is no known template.
        // Both are turned down locally: no money is taken and no call goes out.
        Assert.Equal(ErrorCodes.BuildingStateInvalid, System.CancelBuild("MAIN_BUILDING"));
        Assert.Equal(ErrorCodes.BuildingsInvalidTemplateId, System.Create("x", "CASTLE", spendResources: true));
        Assert.Equal(500, Money);
        Assert.Empty(Calls);

        // The refusal arrives only after the build has begun locally. That is why ticks come
        // before the error is looked for, and why the build can still be cancelled below.
        Refuse("/BuildingService/LevelUp", 201);
        System.Build("MAIN_BUILDING", 0, spendResources: true);
        Stage.Tick(2);
        Assert.Contains(
            Analytics,
            sent =>
                sent
                    is ErrorEvent
                    {
                        Message: "Failed to upgrade building MAIN_BUILDING(MAIN_BUILDING) to level 0 with error code 201"
                    }
        );

        // 500 - 300 + 750 makes 950, so the refund of 300 would lead to 1250. It is cut off at the
        // capacity of 1000.
        Get<UserController>().AddResourceAmount("money", 750);
        Assert.Equal(200, System.CancelBuild("MAIN_BUILDING"));
        Assert.Equal(1000, Money);
    }

    /// <summary>
    /// Only the last step of each row is measured; those before it set the scene. A negative price
    /// is a gain: "Build Cancel" pays 300 first and then gets it back, hence -300. Without a
    /// reported type, no resource event may be sent at all.
    /// </summary>
    [Theory]
    [InlineData("Create", "Build", "money", 100)]
    [InlineData("CreateInstantly", "Build", "gems", 3)]
    [InlineData("Build", "Build", "money", 300)]
    [InlineData("BuildInstantly", "Build", "gems", 3)]
    [InlineData("Build Cancel", "Cancel", "money", -300)]
    [InlineData("Create CancelCreation", "Cancel", "money", -100)]
    [InlineData("Build Wait Finish", null, "money", 0)]
    [InlineData("Build FinishInstantly", "Build", "gems", 2)]
    [InlineData("CreateInstantly Boost", "Boost", "gems", 3)]
    [InlineData("CreateInstantly Wait Produce", "Collect", "money", -100)]
    public void ACorrectOperationPassesItsReplyCheckAndIsReported(string steps, string? reportedAs, string resource, int price)
    {
        // Stands in for the registered system, so it has to be injected and initialised by hand.
        var system = Get<Injector>().Inject(new WatchedSystem());
        system.Init();
        var user = Get<UserController>();
        var before = 0;
        foreach (var step in steps.Split(' '))
        {
            // Taken afresh at each step, as the analytics are cleared, so that earlier steps leave
            // no trace in the result.
            before = user.GetResourceAmount(resource);
            Analytics.Clear();
            Do(system, step);
            // Each reply is handled before the next step, so that it is compared with the state
            // its own operation left.
            AwaitReplies();
        }

        Assert.Equal(0, system.SyncErrors);
        Assert.Equal(price, before - user.GetResourceAmount(resource));
        // SingleOrDefault throws if there is more than one event, so a purchase reported twice
        // fails as well.
        Assert.Equal(reportedAs, Analytics.OfType<ResourceEvent>().SingleOrDefault()?.ItemType);
    }

    [Fact]
    public void AReplyThatContradictsTheOperationIsASyncError()
    {
        var system = Get<Injector>().Inject(new WatchedSystem());
        system.Init();
        // Claims that nothing is being built, just when the system has started a build. That must
        // count as one sync error and keep the purchase from being reported.
        Reply(
            "/BuildingService/LevelUp",
            """{ "dynamicData": { "buildings": { "MAIN_BUILDING": { "level": 0, "bIsBuilding": 0 } } } }"""
        );

        Do(system, "Build");
        AwaitReplies();

        Assert.Equal(1, system.SyncErrors);
        Assert.Empty(Analytics.OfType<ResourceEvent>());
    }

    [Fact]
    public void ARefundTakesNothingFromABalanceAboveItsCapacity()
    {
        Do(System, "Build");
        Get<UserController>().AddResourceAmount("money", 1300);

        Do(System, "Cancel");

        // 500 - 300 + 1300 is already above the capacity of 1000. The refund adds nothing then,
        // but must not cut the balance down to 1000 either.
        Assert.Equal(1500, Money);
    }

    [Fact]
    public void TheOnlyBuilderIsBusyUntilABuildEnds()
    {
        // Changes the template itself, so that each mint takes up a builder while it is being
        // built.
        Get<IGameStaticModel>().GetBuilding("MINT")!.WorkerRequired = "builder";

        Assert.Equal(200, System.Create("first", "MINT", spendResources: true));
        Assert.Equal(ErrorCodes.BuildingsWorkerNotAvailable, System.Create("second", "MINT", spendResources: true));
        System.CancelBuild("first");
        Assert.Equal(200, System.Create("second", "MINT", spendResources: true));
        Stage.WallClock.Advance(10);
        System.FinishBuild("second", spendResources: true);

        // Both ways of ending a build, by cancelling and by finishing, must have given the builder
        // back.
        Assert.Equal(1, Get<UserController>().GetResourceAmount("builder"));
    }

    [Fact]
    public void ACancelledBuildIsNotAnnouncedAndACancelledCreationLeavesNothingBehind()
    {
        var finished = Record<BuildingFinishedEvent>();
        // Both are started before the dispatcher is enabled, so it knows them as under way when
        // they are cancelled, and must not take their end for a finish.
        Do(System, "Create");
        Do(System, "Build");
        Get<BuildingsEventsDispatcher>().Enable();
        Stage.Run(2);

        Do(System, "CancelCreation");
        Do(System, "Cancel");
        Stage.Run(2);

        Assert.Empty(finished);
        Assert.Equal("MAIN_BUILDING", Assert.Single(System.Buildings).Id);
        // After a fresh Init two creations in a row must succeed, which they could not if the
        // cancelled ones still stood in the way.
        System.Init();
        Assert.Equal(200, System.Create("first", "MINT", spendResources: true));
        Assert.Equal(200, System.Create("second", "MINT", spendResources: true));
    }

    [Fact]
    public void TheMenuBuildsAndFinishes()
    {
        // The mint goes to cell 1, as cell 0 already holds the building that the next test
        // upgrades.
        Click(
            "ExampleNavigationMenu_Buildings",
            "CityBuildingMenu_Kind",
            "CityBuildingMenu_Kind_MINT",
            "CityBuildingMenu_Create",
            "Cell 1"
        );

        Stage.Run(10);
        Assert.Contains(UiProbe.Texts(Stage.Stage), text => text.EndsWith("template: MINT, level: 0", StringComparison.Ordinal));
    }

    [Fact]
    public void TheMenuCountsAnUpgradeDownFromItsOwnDuration()
    {
        Click("ExampleNavigationMenu_Buildings", "Cell 0", "CityBuildingMenu_Build");

        // The first second may have passed while clicking, so 29 will do as well as 30.
        Assert.Matches("BUILD TIME LEFT: (29|30)s", string.Concat(UiProbe.Texts(Stage.Stage)));
    }

    /// <summary>
    /// Runs the operation that a step names; an unknown name throws. The creating steps,
    /// CancelCreation, Boost and Produce act on the mint, the building, cancelling and finishing
    /// ones on the main building. Return codes are dropped, so a refused step shows only in the
    /// money, the events or the buildings.
    /// </summary>
    private void Do(BuildingSystem system, string step)
    {
        const string Hall = "MAIN_BUILDING";
        Dictionary<string, Action> operations = new()
        {
            ["Create"] = () => system.Create("mint", "MINT", spendResources: true),
            ["CreateInstantly"] = () => system.CreateInstantly("mint", "MINT", spendResources: true),
            ["CancelCreation"] = () => system.CancelBuild("mint"),
            ["Boost"] = () => system.BoostProduction("mint"),
            ["Produce"] = () => system.ProduceAndCollectResources("mint"),
            ["Build"] = () => system.Build(Hall, 0, spendResources: true),
            ["BuildInstantly"] = () => system.BuildInstantly(Hall, 0, spendResources: true),
            ["Cancel"] = () => system.CancelBuild(Hall),
            ["Finish"] = () => system.FinishBuild(Hall, spendResources: true),
            ["FinishInstantly"] = () => system.FinishBuildInstantly(Hall, spendResources: true),
            ["Wait"] = () => Stage.WallClock.Advance(200),
        };
        operations[step]();
    }

    /// <summary>
    /// The real system, with only the sending of a sync error replaced by a count.
    /// </summary>
    private sealed class WatchedSystem : BuildingSystem
    {
        public int SyncErrors { get; private set; }

        protected override void SendSyncErrorEvent() => SyncErrors++;
    }
}
