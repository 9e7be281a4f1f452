/*
 * Drives the zone module through a hall with two booths, from levels and builds to slots, timed
 * jobs, highlights and behaviour files. The constructor starts a stage with SmallBuilding
 * installed, and Open then builds the scene, creates the zones and links them to their parents.
 * Tests that need a given level call ShowHall, which skips building, while the others advance time
 * with Zones.Tick, the timed job system or the stage's own Tick. Behaviour tests write their file
 * into the scratch folder before they add the machine of that name.
 */
using System.Numerics;
using Billable.Engine;
using Billable.Engine.Graphics;
using Billable.Engine.Injection;
using Billable.Engine.StateMachines;
using Billable.Engine.Tree;
using Billable.Modules.Tests.TimedJobs;
using Billable.Modules.TimedJobs;
using Billable.Modules.Zones;
using Billable.Testing;
using Newtonsoft.Json;

namespace Billable.Modules.Tests.Zones;

public sealed class ZoneTests : IDisposable
{
    private readonly ScratchContent _content = new();
    private readonly SmallBuilding _building = new();
    private readonly TestStage _game;

    public ZoneTests()
    {
        _game = new TestStage(builder => builder.Install(_building, ActionSource.Of<ZoneView>()), _content.Folder);
        Open();
    }

    /// <summary>
    /// Looked up on each use, as are the hall and its view, so that a test can go on after a
    /// restart.
    /// </summary>
    private IZonesSystem Zones => _game.Get<IZonesSystem>();

    private ZoneController Hall => Zones.Find("hall")!;

    private ZoneView HallView => (ZoneView)Hall.BaseView!;

    /// <summary>
    /// The stage goes first because it was given the scratch folder to read from.
    /// </summary>
    public void Dispose()
    {
        _game.Dispose();
        _content.Dispose();
    }

    /// <summary>
    /// An index outside the list falls back to the nearest end: 7 gives the last entry, 9, and -2
    /// gives the first, 5.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 5)]
    [InlineData(7, 9)]
    [InlineData(-2, 5)]
    public void PerLevelListsAreClamped(int level, int value) =>
        Assert.Equal(value, ZoneModel.GetValueFromArray([5, 7, 9], level));

    /// <summary>
    /// Level 0 stays 0 and level n reads entry n - 1, so level 2 shows 1. Past the list the last
    /// offset holds: the third entry maps 3 to 2, an offset of -1, and level 5 therefore shows 4.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 1)]
    [InlineData(5, 4)]
    public void LevelsPastTheOverridesKeepTheLastOffset(int level, int visual)
    {
        var overrides = new ZoneLevelOverrideService();
        overrides.Add([1, 1, 2]);

        Assert.Equal(visual, overrides.FindFinalLevel(level));
    }

    [Fact]
    public void ARoomGoesFromPlotThroughSiteToLevelOneAndOpensItsBooths()
    {
        var booth = Zones.Find("open")!;
        Assert.Equal("Look_00", HallView.Visual!.Name);
        Assert.False(booth.IsBuilt);

        Hall.Build.LevelUp();
        // The first build lasts 10, so a tick of 4 leaves 0.4 done and 6 to go.
        Zones.Tick(4);
        Assert.Equal("Look_Building", HallView.Visual.Name);
        Assert.Equal(0.4f, Hall.Build.Progress);
        Assert.Equal(6f, Hall.Build.RemainingTime);

        // A paused job must ignore even a tick far longer than its remaining time.
        Hall.Build.TryPauseBuildJob();
        Zones.Tick(100);
        Assert.True(Hall.Build.IsBuilding);

        // ForceTick moves the job on in spite of the pause, and 6 is exactly what was left.
        Hall.ForceTick(6);
        Assert.Equal("Look_01", HallView.Visual.Name);
        Assert.True(booth.IsBuilt);
        // Level 1 with a MaxLevel of 4 counts as 0.2, not 0.25.
        Assert.Equal(0.2f, Hall.ZoneProgress);
        // Single fails if a former look is still active beside the new one.
        Assert.Same(
            HallView.Visual,
            _game
                .Root.Find("hall")!
                .Children.Single(child => child.Active && child.Name.StartsWith("Look", StringComparison.Ordinal))
        );

        // The build from level 1 has a duration of 0, so LevelUp completes it without a tick.
        // Events therefore holds one start for two builds.
        Hall.Build.LevelUp();
        Assert.Equal(2, Hall.Model.Level);
        Assert.Equal(["started", "finished", "finished"], _building.Events);
    }

    [Fact]
    public void AHalfDoneBuildSurvivesARestart()
    {
        // Setting the level directly skips the earlier builds, and the build from level 2 lasts
        // 80, so 40 is half of it.
        Hall.Model.Level = 2;
        Hall.Build.LevelUp();
        Zones.Tick(40);
        var json = JsonConvert.SerializeObject(Hall.Save());
        Assert.Equal(
            """{"id":"hall","templateId":"HALL","level":2,"buildJob":{"duration":80.0,"timeElapsed":40.0,"speedLevel":0}}""",
            json
        );

        // Open has to run again before Load, since the save is loaded into a zone that must
        // already exist. The loaded job keeps its 40 elapsed, and another 40 completes it.
        _game.Restart();
        Open();
        Hall.Load(JsonConvert.DeserializeObject<ZoneSaveModel>(json)!);
        Assert.Equal(2, Hall.Model.Level);
        Assert.Equal(0.5f, Hall.Build.Progress);
        Zones.Tick(40);

        Assert.Equal(3, Hall.Model.Level);
        Assert.Equal("Look_02", HallView.Visual!.Name);
    }

    [Fact]
    public void AViewOfAnUnknownTemplateIsReportedAndSkipped()
    {
        // The unknown template comes before a good one, which shows that the failure does not stop
        // the views after it. Create has already run once in Open, and the final list shows that a
        // second run does not duplicate the existing zones.
        SmallBuilding.AddZone(_game.Root, "odd", "NOPE", 0);
        SmallBuilding.AddZone(_game.Root, "late", "BOOTH", 1);

        _game.Get<IZonesCreationService>().Create();

        Assert.Contains("zone view odd", Assert.Single(_game.Log.TakeErrors()));
        Assert.Equal(["hall", "shut", "open", "late"], Zones.Find(_ => true).Select(zone => zone.Model.Id));
    }

    [Fact]
    public void SlotsKeepTheirPeopleAsTheLookChanges()
    {
        // Slot 0 is the hall's door, so slot 1 is the first seat of the look.
        ShowHall(1);
        var seat = Hall.Slots.FindSlot(1)!;
        var oldView = seat.View;
        seat.Associate(7);

        // Level 3 brings look 2 with three seats, which makes four slots with the door. Person 7
        // stays in slot 1 and the slot object is the same, but its view now belongs to the new
        // look; -1 marks a free slot.
        ShowHall(3);
        Assert.Equal([-1, 7, -1, -1], Hall.Slots.Slots.Select(slot => slot.PersonId));
        Assert.NotSame(oldView, seat.View);

        // ShowLevel changes just the look, so RefreshZoneLogic is called to bring the slots into
        // line. The plot has no seats: the door alone remains, and the dropped seat has lost its
        // view.
        HallView.ShowLevel(0);
        Hall.RefreshZoneLogic();
        Assert.Single(Hall.Slots.Slots);
        Assert.Null(seat.View);
    }

    /// <summary>
    /// Character i of links is the index of the slot that slot i depends on, with '-' for none, and
    /// a '1' in occupied means that a person is in that slot. The answer is read from slot 0. In
    /// "12-" slot 0 needs 1 and 1 needs 2, so "110" fails for want of slot 2. "120" is a ring,
    /// which the check must follow without going round for ever.
    /// </summary>
    [Theory]
    [InlineData("10-", "100", false)]
    [InlineData("10-", "110", true)]
    [InlineData("12-", "110", false)]
    [InlineData("12-", "111", true)]
    [InlineData("120", "111", true)]
    [InlineData("---", "011", false)]
    public void WorkStartsWhenEveryLinkedSlotIsOccupied(string links, string occupied, bool canStart)
    {
        ShowHall(1);
        var slots = Hall.Slots.Slots;
        for (var i = 0; i < slots.Count; i++)
        {
            ((BaseSlotView)slots[i].View!).SlotDependency = links[i] == '-' ? null : slots[links[i] - '0'].View;
            slots[i].Model.IsPersonInSlot = occupied[i] == '1';
        }

        Assert.Equal(canStart, slots[0].CanStartUsing);
    }

    [Fact]
    public void EachJobReportsToWhoeverAskedForItUntilTheZoneIsGone()
    {
        // At level 2 the hall's own job lasts 8, so one tick of 8 finishes the quick job and
        // brings the one of 16 to half.
        ShowHall(2);
        var quick = new JobLog();
        var slow = new JobLog();
        Hall.TimedJobs.CreateJob(quick).Start();
        Hall.TimedJobs.CreateJob(slow, 16f, []).Start();

        _game.Get<ITimedJobsSystem>().Tick(8);
        // Removing the zone must silence the slow job: the next tick would otherwise complete it
        // and add to its log.
        Zones.Remove("hall");
        _game.Get<ITimedJobsSystem>().Tick(8);

        Assert.Equal(["started", "finished"], quick.Heard);
        Assert.Equal(["started", "50%"], slow.Heard);
    }

    /// <summary>
    /// The second call finds the mesh already tinted and must not take that tint for the mesh's own
    /// colour, or hiding would not bring white back.
    /// </summary>
    [Fact]
    public void AHighlightCanBePutOnTwiceAndStillComesOff()
    {
        var mesh = HallView.Visual!.Require<MeshView>();
        HallView.ShowSelectionHighlight();
        HallView.ShowSelectionHighlight();
        Assert.Equal(HallView.HighlightTint, mesh.Tint);

        HallView.HideSelectionHighlight();

        Assert.Equal(Rgba.White, mesh.Tint);
    }

    /// <summary>
    /// The closed booth was added first, yet the search must store the built one. Assigning slot 9,
    /// which does not exist, logs a line and lets the following steps run. The last search has an
    /// unknown parent, so it raises LOST and leaves the booth variable as it was.
    /// </summary>
    [Fact]
    public void ABehaviourFindsABuiltBoothAndTakesASeatInIt()
    {
        _content.Write(
            "behaviours/visitor.yaml",
            """
            variables: { hall: string, booth: string, sitter: int }
            states:
              Enter:
                steps:
                  - ZoneFindByType: { zoneType: Hall, storeZoneId: $hall }
                  - ZoneFindChidlByType: { parentZoneId: $hall, childZoneType: Booth, storeChildZoneId: $booth }
                  - ZoneAssignSlot: { zoneId: $booth, slotId: 9, idToAssign: 7 }
                  - ZoneAssignSlot: { zoneId: $booth, slotId: 1, idToAssign: 7 }
                  - ZoneReachSlot: { zoneId: $booth, slotId: 1 }
                  - ZoneCanUseSlot: { zoneId: $booth, slotId: 1, yesEvent: SEATED }
                on: { SEATED: Leave }
              Leave:
                steps:
                  - ZoneLeaveSlot: { zoneId: $booth, slotId: 1 }
                  - ZoneGetSlotAssociatedId: { zoneId: $booth, slotId: 1, storeAssociatedId: $sitter }
                  - ZoneFreeSlot: { zoneId: $booth, slotId: 1 }
                  - ZoneFindChidlByType: { parentZoneId: nowhere, storeChildZoneId: $booth, onChildNotFoundEvent: LOST }
                on: { LOST: Gone }
              Gone: {}
            """
        );
        ShowHall(1);
        // The machine's name matches the file written above, which must exist by then.
        var machine = _game.Root.AddChild("Visitor").Add(new StateMachine("visitor"));

        _game.Tick(3);

        Assert.Equal("Gone", machine.ActiveState?.Name);
        Assert.Equal("open", machine.FindVariable<string>("booth")!.Value);
        Assert.Equal(7, machine.FindVariable<int>("sitter")!.Value);
        Assert.True(Zones.Find("open")!.Slots.FindSlot(1)!.IsFree);
        Assert.Contains(_game.Log.Lines, line => line.Contains("Unable to assign slot 9"));
    }

    /// <summary>
    /// The first step stores 2 in the variable that the next two steps use as their slot. The last
    /// step asks about the door, which has no link, so it raises ALONE and the stored 2 survives.
    /// </summary>
    [Fact]
    public void ABehaviourReadsTheLinkedSlotWithItsPlaceAndAnimation()
    {
        _content.Write(
            "behaviours/reader.yaml",
            """
            variables: { linked: int, clip: string, place: vector }
            states:
              Read:
                steps:
                  - ZoneGetLinkedSlotId: { zoneId: hall, slotId: 1, storeLinkedSlotId: $linked }
                  - ZoneGetSlotAnimation: { zoneId: hall, slotId: $linked, storeAnimationName: $clip }
                  - ZoneGetSlotWorldPoint: { zoneId: hall, slotId: $linked, storeWorldPoint: $place }
                  - ZoneGetLinkedSlotId: { zoneId: hall, slotId: 0, storeLinkedSlotId: $linked, onNoLinkedSlotEvent: ALONE }
                on: { ALONE: Alone }
              Alone: {}
            """
        );
        // The look must be shown first, because the seats set up below belong to it.
        ShowHall(1);
        var opposite = (BaseSlotView)Hall.Slots.FindSlot(2)!.View!;
        opposite.AnimationName = "listen";
        opposite.Transform.Position = Vector3.One;
        ((BaseSlotView)Hall.Slots.FindSlot(1)!.View!).SlotDependency = opposite;

        var machine = _game.Root.AddChild("Reader").Add(new StateMachine("reader"));
        _game.Tick(3);

        Assert.Equal("Alone", machine.ActiveState?.Name);
        Assert.Equal(2, machine.FindVariable<int>("linked")!.Value);
        Assert.Equal("listen", machine.FindVariable<string>("clip")!.Value);
        Assert.Equal(Vector3.One, machine.FindVariable<Vector3>("place")!.Value);
    }

    /// <summary>
    /// The order matters: Create makes zones from the views that Build has added, and
    /// ResolveHierarchy links zones that exist by then. It is needed after a restart as well as at
    /// the start.
    /// </summary>
    private void Open()
    {
        SmallBuilding.Build(_game.Root, _game.Get<Resources>());
        _game.Get<IZonesCreationService>().Create();
        _game.Get<IZonesHierarchyService>().ResolveHierarchy();
    }

    /// <summary>
    /// Sets the level without a build job, then swaps the look and its slots to match.
    /// </summary>
    private void ShowHall(int level)
    {
        Hall.Model.Level = level;
        Hall.ShowViewCurrentLevel();
    }
}
