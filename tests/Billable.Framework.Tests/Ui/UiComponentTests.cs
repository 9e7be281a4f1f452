using System.Numerics;
using Billable.Engine.Animation;
using Billable.Engine.Graphics;
using Billable.Engine.Injection;
using Billable.Engine.Storage;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Effects;
using Billable.Framework.Ui.StartUp;
using Billable.Testing;

namespace Billable.Framework.Tests.Ui;

public sealed class UiComponentTests : IDisposable
{
    private readonly TestStage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void AppearingIsAbsoluteAndDisappearingCountsFromWhereTheElementStood()
    {
        var group = _stage.Root.AddChild("Card").Group();
        group.Rect.AnchoredPosition = new Vector2(10, 30);

        group.DisappearVertical(0, -100, 0.2f);
        _stage.Run(0.3);
        Assert.Equal(new Vector2(10, -70), group.Rect.AnchoredPosition);
        Assert.Equal(0f, group.Alpha);
        Assert.False(group.Node.Active);

        group.AppearVertical(-500, 30, 0.2f);
        Assert.False(group.Node.Active);
        _stage.Tick();
        Assert.InRange(group.Rect.AnchoredPosition.Y, -500, -400);
        _stage.Run(0.3);
        Assert.Equal(new Vector2(10, 30), group.Rect.AnchoredPosition);
        Assert.Equal(1f, group.Alpha);
        Assert.True(group.Node.Active);
    }

    [Fact]
    public void AListReusesItsWidgetsAndShowsThemInTheOrderOfItsElements()
    {
        var list = _stage
            .Root.AddChild("List")
            .Add(new Names { WidgetTemplate = new Template(() => new Node("Row").Add<Row>().Node) });
        list.Initialize();

        foreach (var names in new string[][] { ["a", "b", "c", "d"], ["e", "f"], [] })
        {
            list.Elements = names;
            list.SpawnWidgets();
            Assert.Equal(names, list.Node.Children.Where(row => row.Active).Select(row => row.Name));
        }

        Assert.Equal(4, list.Node.Children.Count);
    }

    [Theory]
    [InlineData("SUMMER", "summer")]
    [InlineData("summer", "usual")]
    [InlineData("", "usual")]
    public void TheNextLaunchShowsTheSplashOfTheStoredId(string stored, string shown)
    {
        _stage.Get<Preferences>().ActiveSplashID = stored;
        _stage.Restart();
        var animator = _stage.Root.AddChild("Splash").Add(new Animator(new AnimatorController("none")));
        var splash = animator.Node.Add(
            new SplashAnimationsController
            {
                Animator = animator,
                DefaultController = new("usual"),
                Animations = [("SUMMER", new("summer")), ("SUMMER", new("second"))],
            }
        );

        splash.SetSplashController(_stage.Get<Preferences>().ActiveSplashID);

        Assert.Equal(shown, animator.Controller.Name);
    }

    [Fact]
    public void TheDayCycleWrapsAndAnUnturnedMaskPlaneFacesUp()
    {
        var node = _stage.Root.AddChild("Sky");
        node.Add<SetDayCycleTime>();
        node.Add(new SetMaskPlanes((Vector3.One, Vector3.Zero)));

        _stage.Run(12.5);

        Assert.Equal(0.25f, _stage.Get<ShaderGlobals>().Floats["_CyclePosition"], 0.01f);
        Assert.Equal(Vector4.UnitY, _stage.Get<ShaderGlobals>().Vectors["_Plane1Normal"]);
    }

    private sealed class Row : BaseWidget;

    private sealed class Names : WidgetsDisplayer<Row, string>
    {
        public string[] Elements { get; set; } = [];

        protected override IEnumerable<string> GetDependantElements() => Elements;

        protected override void SetDataToSpawnedWidget(Row spawnedWidget, string dependantElement) =>
            spawnedWidget.Node.Name = dependantElement;
    }
}
