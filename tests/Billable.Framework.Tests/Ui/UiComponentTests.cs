/*
 * Checks UI effects and widgets on a small node tree. xUnit builds the class anew for every test
 * case, so each starts with its own stage, which Dispose tears down. A test hangs nodes and
 * components under the stage's root, starts an effect or sends a pointer event, and advances the
 * stage where the result depends on time before reading the state. The two list tests share
 * AddList, which shows plain strings through Names and Row.
 */
using System.Numerics;
using Billable.Engine.Animation;
using Billable.Engine.Graphics;
using Billable.Engine.Injection;
using Billable.Engine.Storage;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Framework.Services.Audio;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using Billable.Framework.Ui.Effects;
using Billable.Framework.Ui.StartUp;
using Billable.Testing;

namespace Billable.Framework.Tests.Ui;

public sealed class UiComponentTests : IDisposable
{
    private readonly TestStage _stage = new(builder => builder.Install(new AudioInstaller()));

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void AppearingIsAbsoluteAndDisappearingCountsFromWhereTheElementStood()
    {
        var group = _stage.Root.AddChild("Card").Group();
        group.Rect.AnchoredPosition = new Vector2(10, 30);

        // The vertical arguments are offsets from where the card stands: it ends at 30 - 100 =
        // -70, and X stays 10.
        group.DisappearVertical(0, -100, 0.2f);
        // Running longer than the 0.2 of the tween lets it finish, so the end values can be
        // compared exactly.
        _stage.Run(0.3);
        Assert.Equal(new Vector2(10, -70), group.Rect.AnchoredPosition);
        Assert.Equal(0f, group.Alpha);
        Assert.False(group.Node.Active);

        // Here both values are positions, so the card returns to 30 whatever the -70 left by the
        // disappearance.
        group.AppearVertical(-500, 30, 0.2f);
        // The call alone does not activate the node. After one tick the card must be near -500,
        // not still at -70.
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
        var list = AddList();
        // The longest list comes first, so the shorter ones can be served by the four rows already
        // made. Rows without an element stay as inactive children.
        foreach (var names in new string[][] { ["a", "b", "c", "d"], ["e", "f"], [] })
        {
            list.Elements = names;
            list.SpawnWidgets();
            Assert.Equal(names, list.Node.Children.Where(row => row.Active).Select(row => row.Name));
        }

        Assert.Equal(4, list.Node.Children.Count);
    }

    [Theory]
    [InlineData("a", null)]
    [InlineData("b", "b")]
    public void AHeldPressStaysWithItsElementAndEndsWithIt(string pressed, string? stillPressed)
    {
        var list = AddList("a", "b", "c");
        list.Widgets.Single(row => row.Node.Name == pressed).Button.OnPointerDown(default);

        // "b" moves from second to first place and "a" goes. Matching widgets by position would
        // hand the press on "a" to "b", and a reused widget must not carry it to "d".
        list.Elements = ["b", "d", "c"];
        list.SpawnWidgets();

        Assert.Equal(stillPressed, list.Widgets.SingleOrDefault(row => row.Button.IsPressedDown)?.Node.Name);
    }

    [Theory]
    [InlineData("SUMMER", "summer")]
    [InlineData("summer", "usual")]
    [InlineData("", "usual")]
    public void TheNextLaunchShowsTheSplashOfTheStoredId(string stored, string shown)
    {
        _stage.Get<Preferences>().ActiveSplashID = stored;
        // The restart comes between storing and reading, so the id has to outlive the running
        // stage. The lookup is case-sensitive, falls back to the default, and takes the first of
        // two equal ids.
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

        // A ten-second cycle would stand at 1.25 after 12.5 seconds, so 0.25 shows the whole turn
        // dropped.
        Assert.Equal(0.25f, _stage.Get<ShaderGlobals>().Floats["_CyclePosition"], tolerance: 0.01f);
        Assert.Equal(Vector4.UnitY, _stage.Get<ShaderGlobals>().Vectors["_Plane1Normal"]);
    }

    [Fact]
    public void ANodeTurnsByItselfOrAgainstTheDrag()
    {
        var wheel = _stage.Root.AddChild("Wheel").Add(new Rotate(Vector3.UnitY, rotationSpeed: 45));
        var statue = _stage.Root.AddChild("Statue");
        var pad = _stage.Root.AddChild("Pad").Add(new RotateTargetByTouch(statue));

        _stage.Run(2);
        pad.OnDrag(new PointerEvent(Vector2.Zero, Delta: new Vector2(30, 200)));

        // The dot product of two equal unit quaternions is 1. The wheel makes 45 * 2 = 90 degrees;
        // the statue turns -30 for a drag of +30 in X and ignores the 200 in Y.
        Assert.Equal(1, Quaternion.Dot(Transform.Euler(0, 90, 0), wheel.Transform.LocalRotation), tolerance: 1e-3);
        Assert.Equal(1, Quaternion.Dot(Transform.Euler(0, -30, 0), statue.Transform.LocalRotation), tolerance: 1e-5);
    }

    [Fact]
    public void APartOfTheSplashIsUnseenUntilItPlays()
    {
        var progress = 0f;
        var node = _stage.Root.AddChild(new Node("Snow") { Active = false });
        // The callback receives the state's progress as a fraction, so half the animation time
        // must give about 0.5.
        node.Add(new Animator(new AnimatorController("snow").State("Fall", 2, time => progress = time)));
        var snow = node.Add<SplashAnimation>();

        snow.Play();
        _stage.Run(snow.AnimationTime / 2);

        Assert.True(node.Active);
        Assert.Equal(0.5f, progress, tolerance: 0.05f);
    }

    [Fact]
    public void AResizeChangesOneSideAndKeepsTheOther()
    {
        var group = _stage.Root.AddChild("Card").Group();
        group.Rect.SizeDelta = new Vector2(100, 40);
        (Func<Sequence> Play, Vector2 Size, bool IsShown)[] steps =
        [
            (() => group.ResizeVertical(0, 60, 0.2f), new(100, 60), true),
            (() => group.DisappearResizingHorizontal(100, 10, 0.2f), new(10, 60), false),
            (() => group.AppearResizingHorizontal(0, 80, 0.2f), new(80, 60), true),
        ];

        // The steps share one card, so each begins with the size the last one left: the height of
        // 60 from the first must survive both width changes.
        foreach (var (play, size, isShown) in steps)
        {
            play();
            _stage.Run(0.3);
            Assert.Equal(size, group.Rect.SizeDelta);
            Assert.Equal(isShown, group.Node.Active);
        }
    }

    private Names AddList(params string[] elements)
    {
        var list = _stage
            .Root.AddChild("List")
            .Add(new Names { WidgetTemplate = new Template(() => new Node("Row").Add<Row>().Node), Elements = elements });
        list.Initialize();
        list.SpawnWidgets();
        return list;
    }

    private sealed class Row : BaseWidget
    {
        /// <summary>
        /// Created on first use and then kept, so the tests and InitializeInternal reach the same
        /// button.
        /// </summary>
        public ButtonBase Button => field ??= Node.Add<ButtonBase>();

        protected override void InitializeInternal() => Button.Initialize();
    }

    private sealed class Names : WidgetsDisplayer<Row, string>
    {
        public string[] Elements { get; set; } = [];

        protected override IEnumerable<string> GetDependantElements() => Elements;

        /// <summary>
        /// The element becomes the node's name, which is how the tests tell which row shows what.
        /// </summary>
        protected override void SetDataToSpawnedWidget(Row spawnedWidget, string dependantElement) =>
            spawnedWidget.Node.Name = dependantElement;
    }
}
