using Billable.Engine.Graphics;
using Billable.Engine.Injection;
using Billable.Engine.StateMachines;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Engine.Ui.Inspection;
using Billable.Firm.World.Figures;
using Billable.Framework.GameData.Users;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Ui;
using Billable.Templates.Gacha;
using Billable.Templates.Menus;
using Billable.Templates.Sales;
using Billable.Templates.Tutorials;
using Billable.Testing;

namespace Billable.Templates.Tests;

public sealed class ExampleMenuTests : ExampleTest
{
    [Theory]
    [InlineData("Sales", typeof(SaleButton), 2)]
    [InlineData("Gacha", typeof(GachaPrizeView), 4)]
    public void AMenuOpenedTwiceShowsItsEntriesOnce(string menu, Type entry, int count)
    {
        Click($"ExampleNavigationMenu_{menu}", $"Example{menu}Menu_Close", $"ExampleNavigationMenu_{menu}");
        Assert.Equal(count, Stage.Root.FindAll<Component>().Count(entry.IsInstanceOfType));
    }

    [Fact]
    public void ACharacterPrizeStandsBeforeACameraOfItsOwnUntilTheMenuCloses()
    {
        var world = Get<RenderWorld>();
        var screenCamera = world.Camera;
        Click("ExampleNavigationMenu_Gacha");

        var preview = Assert.Single(world.OffscreenCameras);
        var feet = preview.WorldToViewport(Stage.Root.Find<Figure>()!.Transform.Position);
        Assert.Same(screenCamera, world.Camera);
        Assert.Same(preview.Target, Stage.Root.Find<PictureView>()!.Picture);
        Assert.Equal(0.5f, feet.X, 0.01f);
        Assert.InRange(feet.Y, 0, 0.3f);

        Click("ExampleGachaMenu_Close");
        Assert.Empty(world.OffscreenCameras);
        Assert.Empty(world.Meshes);
    }

    [Fact]
    public void ABoughtSaleKeepsItsOneButton()
    {
        Click("ExampleNavigationMenu_Sales", "Welcome");
        Assert.Equal([false, true], Stage.Root.FindAll<SaleButton>().Select(button => button.Interactable));
    }

    [Fact]
    public void TheLevelListReachesItsEndWithAFewRows()
    {
        Click("ExampleNavigationMenu_Levels");
        Stage.Root.Find<ScrollView>()!.Progress = 1;
        Stage.Tick(2);
        Assert.Contains("Level 999", UiProbe.Texts(Stage.Stage));
        Assert.InRange(Stage.Root.FindAll<TextCell>().Count(), 8, 9);
    }

    [Fact]
    public void ATutorialWaitsForItsClickAndReportsItsSteps()
    {
        using var content = new ScratchContent();
        content.Write(
            "behaviours/Intro.yaml",
            """
            events: [OnTouchHandled]
            states:
              Start: { next: Point }
              Point:
                do: [TrackTutorialStep: 1, FilterInput: ExampleNavigationMenu_Sales]
                on: { OnTouchHandled: End }
              End:
                do: [SetTutorialProgress: 100000, FinishTutorial]
            """
        );
        var node = new Node("Intro");
        var tutorial = new TutorialController("intro");
        node.Injector = Get<Injector>()
            .CreateChild(builder =>
            {
                builder.Instance(content.Folder);
                // The firm has a FinishTutorial of its own.
                builder.Install(ActionSource.Of<Figure>());
                builder.Install(new DITutorialControllersInstaller(tutorial));
            });
        node.Add(new StateMachine("Intro") { Enabled = false });
        node.Add(tutorial);
        var task = Stage.Root.AddChild(node).Add(new TaskInitTutorial(tutorial));

        task.WaitDependencies();
        Stage.Tick(2);
        Assert.True(Get<FilteredInputModule>().IsFilterEnabled);
        Assert.Equal("intro", Get<UserModel>().CurrentTutorialId);
        Click("ExampleNavigationMenu_Sales");

        Assert.True(task.IsCompleted);
        Assert.False(Get<UserModel>().IsTutorialRunning);
        Assert.Equal(
            ["Tutorial:intro:0", "Tutorial:intro:1"],
            Analytics.OfType<DesignEvent>().Select(sent => sent.Id).Where(id => id.StartsWith('T'))
        );
        Assert.Equal([1, 100000], Calls.Select(call => call.CallParameters["current_level"]));
    }
}
