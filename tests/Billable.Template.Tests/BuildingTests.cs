using Billable.Engine.Ui.Inspection;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server;
using Billable.Framework.Services.Analytics;
using Billable.Templates.Characters;
using Billable.Templates.Construction;
using Billable.Testing;

namespace Billable.Templates.Tests;

public sealed class BuildingTests : ExampleTest
{
    private BuildingSystem System => Get<BuildingSystem>();

    [Fact]
    public void ABuildingIsPaidFinishedByTheDispatcherAndCollected()
    {
        var created = Record<BuildingCreatedEvent>();
        var finished = Record<BuildingFinishedEvent>();
        Stage.Root.AddChild("Dispatcher").Add(Get<BuildingsEventsDispatcher>()).Enable();
        Stage.Tick();

        Assert.Equal(200, System.Create("mint", "MINT", spendResources: true));
        Assert.Equal((400, "BuildingService/Create"), (Money, Calls[0].Command));
        Assert.Equal(["session", "templateId", "Id", "Time"], Calls[0].CallParameters.Keys.Take(4));

        Stage.Run(8);
        Assert.Equal((1, 0), (created.Count, finished.Count));
        Stage.Run(6);
        Assert.Equal((1, 1, 5), (created.Count, finished.Count, Live<Character>("MAIN_PLAYER-ada").ExperiencePoints));

        Stage.WallClock.Advance(3600);
        Assert.Equal((100, 500), (System.CollectResources("mint"), Money));
    }

    [Fact]
    public void AnUpgradeIsAnnouncedOnlyOnceItHasReallyFinished()
    {
        System.CreateInstantly("mint", "MINT", spendResources: false);
        var finished = Record<BuildingFinishedEvent>();
        Stage.Root.AddChild("Dispatcher").Add(Get<BuildingsEventsDispatcher>()).Enable();
        System.Build("mint", 0, spendResources: true);

        Stage.Run(18);
        Assert.Empty(finished);
        Stage.Run(5);
        Assert.Equal(1, Assert.Single(finished).Building.Level);
    }

    [Fact]
    public void RefusalsCostNothingAndFailuresAreReported()
    {
        Assert.Equal(ErrorCodes.BuildingStateInvalid, System.CancelBuild("MAIN_BUILDING"));
        Assert.Equal(ErrorCodes.BuildingsInvalidTemplateId, System.Create("x", "CASTLE", spendResources: true));
        Assert.Equal((500, 0), (Money, Calls.Count));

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

        Get<UserController>().AddResourceAmount("money", 750);
        Assert.Equal((200, 1000), (System.CancelBuild("MAIN_BUILDING"), Money));
    }

    [Fact]
    public void TheMenuBuildsAndFinishes()
    {
        foreach (
            var name in (string[])
                ["ExampleNavigationMenu_Buildings", "CityBuildingMenu_Nextkind", "CityBuildingMenu_Create", "Cell 1"]
        )
        {
            Stage.ClickOn(name);
            Stage.Run(0.5);
        }

        Stage.Run(10);
        Assert.Contains(UiProbe.Texts(Stage.Stage), text => text.EndsWith("template: MINT, level: 0", StringComparison.Ordinal));
    }
}
