/*
 * Loads the court scene that Courthouse defines into a running firm and checks its staff, its work
 * tables and the menu that lists them. The constructor enters the court, and xUnit makes a new
 * instance for each test, so no test sees another's jobs or levels. Investigate puts a job on a
 * table, which moves the worker there to the Investigation state, and RemoveInvestigation sends
 * the worker back to Rest. Finish drives the journeys, which move on only while the game is
 * played.
 */
using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Engine.Ui.Inspection;
using Billable.Firm.People.Behaviours;
using Billable.Firm.Rooms.Courts;
using Billable.Firm.Rooms.WorkTables;
using Billable.Firm.Ui.Menus.StaffedRooms;
using Billable.Firm.World.Travel;
using Billable.Modules.Cameras;
using Billable.Modules.People;
using Billable.Modules.Zones;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Rooms;

/// <summary>The court and the work tables, which no shipped building has.</summary>
public sealed class CourtTests : FirmTest
{
    public CourtTests()
        : base(setup => setup with { Overrides = [new Courthouse()] }) => EnterCourt();

    private DetectiveRoomController Detectives => Firm.Room<DetectiveRoomController>("DETECTIVES");

    [Fact]
    public void AVisitSeatsAJudgeAndFramesTheCourtAndLeavingTakesItAllAway()
    {
        // The judge is kept in a variable because the bench can no longer be found once the court
        // is unloaded, and the id is needed to show that the person is gone too.
        var judge = Firm.Room<CourtZoneController>("BENCH").Employee.AssociatedEmployee;
        var camera = Get<CameraService>();
        Assert.IsType<CourtPeopleFsm>(judge?.Fsm);
        Assert.Null(Firm.Room<ProsecutorTableController>("PROSECUTOR").Employee.AssociatedEmployee);
        Assert.True(Firm.Room<DefendantTableController>("DEFENDANT").IsBuilt);
        // The middle of the viewport is turned into a point in the world, which must lie within 1
        // unit of the court's middle.
        Assert.InRange(Vector3.Distance(Courthouse.Middle, camera.ViewportToWorldPoint(new(0.5f))), 0, 1);
        Assert.Equal(0.25f, camera.ZoomFactor, tolerance: 0.01f);

        Finish(Get<ZodTravelToCourtService>().UnloadCurrentCourt());

        Assert.Null(Get<IZonesSystem>().Find("BENCH"));
        Assert.Null(Get<IPeopleSystem>().Find(judge!.Model.Id));
        Assert.Null(Get<SceneLoader>().Find(Courthouse.SceneName));
        Assert.True(Firm.IsReadyForInput());
    }

    /// <summary>
    /// TABLE_0 starts at level 0 and is passed over, so TABLE_1 is handed out first and TABLE_2
    /// second. After that no table is usable until TABLE_1 is released, and then that same table
    /// comes back.
    /// </summary>
    [Fact]
    public void TheFirstBuiltAndFreeTableIsHandedOutAndItsDetectiveHearsOfTheJob()
    {
        Firm.HireStaff("TABLE_1");
        var table = Detectives.GetFreeTable()!;
        var detective = (DetectiveFsm)table.Employee.AssociatedEmployee!.Fsm!;
        Assert.Equal("TABLE_1", table.Model.Id);

        Investigate(table);
        Assert.Equal(eDetectiveState.Investigation, detective.State);

        Investigate(Detectives.GetFreeTable()!);
        Assert.False(Detectives.CanUseTable);

        table.RemoveInvestigation();
        Assert.Equal(eDetectiveState.Rest, detective.State);
        Assert.Same(table, Detectives.GetFreeTable());
    }

    [Fact]
    public void ACubicleCanBeUsedOnceItsRoomIsBuiltAndUntilItHasAJob()
    {
        Firm.HireStaff("CUBICLE");
        var cubicle = Firm.Room<CubicleController>("CUBICLE");
        // The court has no paralegal room, so one is put together by hand: injected, given a model
        // made from the DEFENDANT row, initialized, then given the cubicle. Its level decides
        // whether the cubicle can be used, which is why the first check fails and the one after
        // Level = 1 passes.
        var room = Get<Injector>().Inject(new ParalegalRoomController());
        room.SetModel(Get<IZoneModelFactory>().Create("PARALEGALS", "DEFENDANT")!);
        room.Initialize();
        room.Hierarchy.Add(cubicle);
        Assert.False(room.CanUseCubicle);

        room.Model.Level = 1;
        Assert.Same(cubicle, room.GetFreeCubicle());

        Investigate(cubicle);
        Assert.False(room.IsAnyCubicleFree);
        Assert.Equal(eInternState.Investigation, ((InternFsm)cubicle.Employee.AssociatedEmployee!.Fsm!).State);
    }

    [Fact]
    public void AMenuOfTablesFollowsAJobAndBuildsTheNextTable()
    {
        var table = Detectives.GetFreeTable()!;
        var menu = Firm.Ui.AddMenu(new TableRoomMenu());
        menu.Initialize();
        menu.SetData(Detectives);
        Investigate(table);
        Firm.Ui.ShowMenu(menu);
        Game.Wait(0.5);
        // Two widgets stand for the two built tables; TABLE_0 gets its own only after it is built
        // and the menu refreshed.
        Assert.Equal(2, menu.Node.FindAll<EmployeeInfoWidgetBase>().Count());
        // A job lasts 62 seconds in the court's design rows, which the menu shows as 1m 2s.
        Assert.True(Game.Shows("1m 2s"), string.Join('|', UiProbe.Texts(Game.Stage)));

        table.RemoveInvestigation();
        Game.Tick(2);
        Assert.False(Game.Shows("1m 2s"));

        // This is exactly the price of a table's first level.
        Firm.SetMoney(100);
        Game.Tap("Tables_Build");
        Assert.True(Firm.Room("TABLE_0").Build.IsBuilding);

        Firm.PlayUntil(() => Firm.Room("TABLE_0").IsBuilt);
        menu.Refresh();
        Assert.Equal(3, menu.Node.FindAll<EmployeeInfoWidgetBase>().Count());
        Assert.False(menu.CanBuildCubicle);
    }

    /// <summary>
    /// The design rows and graphs go in first, because the scene's rooms and staff are made from
    /// them on loading. The tables are then added to the detectives' hierarchy, where GetFreeTable
    /// looks for them.
    /// </summary>
    private void EnterCourt()
    {
        Courthouse.Furnish(Firm);
        Finish(Get<ZodTravelToCourtService>().TravelToCourtScene(Courthouse.SceneName));
        foreach (var table in Get<IZonesSystem>().Find<DetectiveTableController>(_ => true))
            Detectives.Hierarchy.Add(table);
    }

    /// <summary>
    /// Plays until the journey is done, for at most 10 seconds, and only then asks for its result,
    /// so that a failed journey fails the test. The two ticks let the scene settle before anything
    /// is checked.
    /// </summary>
    private void Finish(Future journey)
    {
        Firm.PlayUntil(() => journey.IsDone, limitSeconds: 10);
        journey.GetAwaiter().GetResult();
        Game.Tick(2);
    }

    /// <summary>
    /// The ticks before and after let the worker's state machine run, so that it is ready for the
    /// job and has reacted to it by the time the caller reads its state.
    /// </summary>
    private void Investigate(WorkTableController table)
    {
        Game.Tick(2);
        var job = table.TimedJobs.CreateJob(table.TimedJobs);
        table.SetInvestigation(job);
        Game.Tick(2);
    }
}
