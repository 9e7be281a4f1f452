/*
 * Covers small helpers one by one: snapshot cameras, copying a label, test reminders and the
 * swapping of city scenes. The tests share nothing but the way their stage is made, with three
 * empty scenes registered for the loader to find. Time passes only when a test ticks or runs the
 * stage, so exposures and loads that overlap can be set up exactly.
 */
using Autofac;
using Billable.Engine;
using Billable.Engine.Graphics;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Timing;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Templates.Cities;
using Billable.Templates.Utilities;
using Billable.Testing;

namespace Billable.Templates.Tests;

public sealed class UtilityTests : IDisposable
{
    private readonly TestStage _stage = new(builder =>
    {
        foreach (var name in new[] { "Game", "North", "South" })
            builder.RegisterInstance<ISceneDefinition>(new EmptyScene(name));
    });

    /// <summary>
    /// Runs after each test and fails it if the stage logged an error that nobody took.
    /// </summary>
    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// A quarter of 1921 is 480.25 and becomes 480. The second row has two halves: 270.5 goes down
    /// to 270 and 481.5 goes up to 482, which neither truncating nor rounding halves up would give.
    /// </summary>
    [Theory]
    [InlineData(1080, 1921, 270, 480)]
    [InlineData(1082, 1926, 270, 482)]
    public void ASnapshotIsAFractionOfTheScreenWithHalvesGoingToEven(int width, int height, int smallWidth, int smallHeight)
    {
        _stage.Get<Screen>().Resize(width, height);

        var picture = _stage.Root.AddChild("Lens").Add(new SnapshotCamera { ResolutionDownsampling = 4 }).TargetTexture;

        Assert.Equal(smallWidth, picture.Width);
        Assert.Equal(smallHeight, picture.Height);
    }

    [Fact]
    public void TheShutterStaysOpenForTheExposureOfTheLatestSnapshot()
    {
        var world = _stage.Get<RenderWorld>();
        var lens = _stage.Root.AddChild("Lens").Add(new SnapshotCamera { ExposureTime = 1 });
        Assert.Empty(world.OffscreenCameras);

        lens.TakeSnapshot();
        _stage.Run(0.8);
        lens.TakeSnapshot();
        _stage.Run(0.8);
        // At 1.6 seconds the first exposure would have ended at 1.0, but the second snapshot,
        // taken at 0.8, keeps the shutter open until 1.8. The last run goes to 1.9, just past
        // that.
        Assert.Equal([lens.Camera], world.OffscreenCameras);
        Assert.Null(world.Camera);

        _stage.Run(0.3);
        Assert.Empty(world.OffscreenCameras);
    }

    [Fact]
    public void ALabelIsCopiedWithoutItsTags()
    {
        var copied = new List<string>();
        _stage.Get<Application>().CopyRequested += copied.Add;

        _stage.Root.AddChild("Copy").Add(new CopyToClipboard(new Label { Text = "<b>42</b>" })).Copy();

        Assert.Equal(["42"], copied);
    }

    [Fact]
    public void TheTestRemindersComeFiveSecondsApart()
    {
        var clock = _stage.Get<Clock>();
        // Taking the zone's offset off makes it noon in local time, whatever zone the clock uses.
        // No frame passes before the comparison, so the reminders and the assertion read the same
        // time.
        _stage.WallClock.UtcNow = new DateTime(2026, 3, 9, 12, 0, 0, DateTimeKind.Utc) - clock.ZoneOffset;

        var reminders = new TestNotificationGenerator(clock).GenerateNotifications().ToList();

        Assert.Equal([5.0, 10.0], reminders.Select(reminder => (reminder.Date - clock.LocalNow).TotalSeconds));
        Assert.Equal(["DESCRIPTION_0", "DESCRIPTION_1"], reminders.Select(reminder => reminder.TickerText));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ACityReplacesTheOneBeforeItEvenWhileThatIsUnloading(bool isUnloading)
    {
        var scenes = _stage.Get<SceneLoader>();
        var cities = _stage.Get<Injector>().Create<CitySceneDefaultService>();
        var game = scenes.Load("Game", SceneLoadMode.Replace);
        cities.LoadScene("North").Forget();
        _stage.Tick(5);
        Assert.NotNull(scenes.Find("North"));

        // The unloading is only started here, with no tick before the next request, so South is
        // asked for while North is still on its way out.
        if (isUnloading)
            cities.UnloadScene().Forget();
        cities.LoadScene("South").Forget();
        _stage.Tick(10);

        Assert.Null(scenes.Find("North"));
        Assert.NotNull(scenes.Find("South"));
        // The city comes and goes beside the game's scene, which must remain the main one. North's
        // line may be logged only once, even when the two requests overlap.
        Assert.Same(game, scenes.Main);
        Assert.Single(_stage.Log.Lines, line => line.Contains("SCENE NAME - North"));
    }

    private sealed record EmptyScene(string Name) : ISceneDefinition
    {
        public void Build(Node root, ContainerBuilder builder) { }
    }
}
