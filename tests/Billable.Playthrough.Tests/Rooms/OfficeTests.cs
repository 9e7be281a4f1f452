/*
 * Plays a firm until one traffic office reaches a chosen state, then checks its documents, queues,
 * fee, income forecasts and the signs drawn over it. Tests usually set the scene through Firm, let
 * time run until a condition holds, and compare the office's model or view with what was expected.
 * The forecast tests read the promised gain first, make the change, and measure the difference
 * with IncomePerMinute. Timing matters throughout, since some states exist only between two waits.
 */
using System.Numerics;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.People.Clients;
using Billable.Firm.People.InRooms;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Progression.Marketing;
using Billable.Firm.Rooms.Emergencies;
using Billable.Firm.Rooms.Markers;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Offices.Procedures;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Offices;
using Billable.Firm.World.Buildings;
using Billable.Firm.World.Visuals;
using Billable.Modules.Cameras;
using Billable.Modules.Selection;
using Billable.Modules.Zones;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Rooms;

/// <summary>A client's way through an office.</summary>
public sealed class OfficeTests : FirmTest
{
    private const string OfficeId = "OFFICEROOM_TRAFFIC_01";
    private const string Paper = "PARALEGAL";

    /// <summary>
    /// Looked up anew on each use, so a test can go on using it after Firm.Restart without holding
    /// on to the room of the earlier session.
    /// </summary>
    private OfficeRoomController Office => (OfficeRoomController)Firm.Room(OfficeId);

    /// <summary>
    /// One case takes its procedure time plus the usual wait, so a fee of 100 with 20 + 10 seconds
    /// gives 100 * 60 / 30 = 200, less the salary. The office must have a lawyer when this is read.
    /// The tests set it directly against gains named per hour, so both figures cover the same span.
    /// </summary>
    private float IncomePerMinute =>
        (Office.GetReward() * 60 / (Office.GetProcedureDuration(false) + Office.UsualWait)) - Office.Lawyer!.GetSalary();

    private double Earned => Get<ICurrencyService>().MoneyController.GetLifeTimeAmount();

    [Fact]
    public void ACaseWaitsForItsDocumentsAcrossARestartAndUsesUpEvenTheSpareOnes()
    {
        Firm.Build(OfficeId, level: 2);
        Firm.OpenForBusiness();
        Firm.PlayUntil(() => Office.GetNeededDocuments().Count > 0);
        var needed = Office.GetNeededDocuments()[Paper];

        Firm.Restart();
        // Gives the reloaded office time to go wrong: the need must not shrink and work must not
        // start without documents.
        Game.Wait(20);
        Assert.Equal(needed, Office.GetNeededDocuments()[Paper]);
        Assert.False(Office.IsWorkingOnProcedure);

        // Taken after the restart, because the wait below compares it with the procedure that the
        // reloaded office completes.
        var procedure = Office.CurrentProcedure;
        // Two more than needed, so an empty storage at the end shows that the surplus went with
        // the case.
        Office.Storage.AddElementWithoutRestrictions(Paper, needed + 2);
        Firm.PlayUntil(() => Office.LastCompletedProcedure == procedure);
        Assert.True(Office.Storage.IsEmpty);
    }

    [Fact]
    public void ACaseWhoseSeasonEndedWhileTheGameWasClosedAsksForNoMoreDocuments()
    {
        Firm.Build(OfficeId, level: 2);
        Firm.OpenForBusiness();
        Firm.StartSeason();
        // Forces a seasonal client, since an ordinary one would keep its case when the season
        // ends.
        Get<ClientsSystem>().CreateClient("TRAFFIC", canBeSeasonal: false, forceSeasonal: true);
        Firm.PlayUntil(() => Office is { Client.ClientModel.IsEventClient: true } && Office.GetNeededDocuments().Count > 0);

        // One second longer than the whole season, so it is over by the time the game opens again,
        // however much of it had already been played.
        Firm.Restart(secondsClosed: Firm.Season.Model.DurationInSeconds + 1);

        Assert.False(Office.HasClient);
        Assert.Empty(Office.GetNeededDocuments());
    }

    [Fact]
    public void TheBubbleComesBackWhenDocumentsGoMissingWhileItIsShrinking()
    {
        Firm.Build(OfficeId, level: 2);
        Firm.OpenForBusiness();
        Firm.PlayUntil(() => Office.GetNeededDocuments().Count > 0);
        // Lets the bubble appear fully before it is made to shrink.
        Game.Wait(1);

        // The documents arrive and are spent with no wait between the two calls, so the shortage
        // returns before the bubble can finish going away.
        Office.Storage.AddElementWithoutRestrictions(Paper, 9);
        Office.SpendDocuments();
        Game.Wait(1);

        Assert.True(Game.Stage.Root.FindAll<OfficeDocumentsRequiredBubbleView>().Single().Visible);
    }

    [Fact]
    public void TheBubbleTurnsCalmOnceACourierSeesToTheDocuments()
    {
        Firm.Build(OfficeId, level: 2);
        Firm.OpenForBusiness();
        // Only the paralegal is staffed at first: documents pile up in the paralegal room with
        // nobody to carry them, and the bubble must stay in its alert colour.
        Firm.HireStaff("PARALEGAL_STATION_01");
        Firm.PlayUntil(() => Office.GetNeededDocuments().Count > 0);
        Firm.PlayUntil(() =>
            Firm.Room("PARALEGALROOM_01").Storage.GetTotalStoredElements() >= Office.GetNeededDocuments()[Paper]
        );
        var balloon = Game.Stage.Root.FindAll<OfficeDocumentsRequiredBubbleView>().Single().Node.Require<Panel>();
        Game.Wait(1);
        Assert.Equal(Theme.Alert, balloon.Color);

        Firm.HireStaff("DELIVERY_BOOTH_01");
        Firm.PlayUntil(() => balloon.Color == Theme.Info);

        // The need is still open when the colour changes, so the bubble calms down on the
        // courier's account and not because the documents have already arrived.
        Assert.NotEmpty(Office.GetNeededDocuments());
        Firm.PlayUntil(() => Office.IsWorkingOnProcedure);
    }

    [Theory]
    [InlineData(ZodBonusesConstants.LAWYER_INCOME)]
    [InlineData(ZodBonusesConstants.LAWYER_WORK_SPEED)]
    public void AnImprovementAddsToABusyOfficesIncomeWhatItSaid(string statistic)
    {
        Firm.OpenForBusiness();
        Firm.Play(60);

        var improvement = Office.Improvements.GetAllImprovements().First(item => item.StatToImprove == statistic);
        // Must be read before the level-up, as it is the gain from the improvement's next level.
        var promised = Get<OfficeGains>().GetGainPerHour(OfficeId, improvement);
        var before = IncomePerMinute;

        Firm.SetMoney(Office.Improvements.GetLevelUpPrice(improvement.StaticModel.Id));
        Assert.True(Office.Improvements.LevelUpImprovement(improvement.StaticModel.Id));

        // Without this check, a forecast of zero for an improvement that changes nothing would
        // pass.
        Assert.True(promised > 0);
        Assert.Equal(IncomePerMinute - before, promised, tolerance: 1);
    }

    [Fact]
    public void AnOfficePromisesNoMoneyFromClientsWhoDoNotCome()
    {
        Firm.OpenForBusiness();
        // With a second traffic office at work, clients and not working speed are the limit, so
        // faster work is worth nothing here.
        Firm.HireLawyer("OFFICEROOM_TRAFFIC_02");
        Firm.Play(60);

        Assert.Equal(0, Gain(ZodBonusesConstants.LAWYER_WORK_SPEED));
        // A higher fee still pays, but at most the raise per case times the clients who arrive.
        var raise = Office.Improvements.GetAllImprovements()[0].StatImproveFactor * Office.GetReward();
        Assert.InRange(Gain(ZodBonusesConstants.LAWYER_INCOME), 1, raise * Get<ClientFlow>().GetArrivals());

        // Without a lawyer no case is worked on, so speed must again promise nothing.
        Office.FreeLawyer();
        Assert.Equal(0, Gain(ZodBonusesConstants.LAWYER_WORK_SPEED));

        float Gain(string statistic) =>
            Get<OfficeGains>()
                .GetGainPerHour(
                    OfficeId,
                    Office.Improvements.GetAllImprovements().First(item => item.StatToImprove == statistic)
                );
    }

    [Fact]
    public void AFeeHasNoFractionThatThePlayerCannotSee()
    {
        for (var times = 1; times < 5; times++)
        {
            Firm.Improve(OfficeId, times);
            // Rounding to two decimals must leave the fee as it is, after one to four
            // improvements.
            Assert.Equal(Math.Round((double)Office.GetReward(), 2), Office.GetReward());
        }

        for (var level = 2; level <= 5; level++)
        {
            Firm.Build(OfficeId, level);
            Firm.Improve(OfficeId);
            // From level 2 on the fee must be a multiple of ten: 120 passes, 125 does not.
            Assert.Equal(0, Office.GetReward() % 10);
        }
    }

    [Fact]
    public void ANewLevelPaysWhatItSaid()
    {
        Firm.OpenForBusiness();
        // Improved first, so that the forecast has to carry the improvement over into the next
        // level's fee.
        Firm.Improve(OfficeId);
        Firm.Play(60);
        var before = IncomePerMinute;
        var fee = Get<OfficeGains>().GetFeeOfNextLevel(Office);
        var gain = Get<OfficeGains>().GetGainOfNextLevelPerHour(Office);

        Firm.Build(OfficeId, level: 2);

        Assert.Equal(fee, Office.GetReward());
        Assert.Equal(IncomePerMinute - before, gain, tolerance: 1);
    }

    [Fact]
    public void AnOfficeNamesTheRoomThatItsNextLevelWillWaitFor()
    {
        // At this level the office can work alone; the room named is the one its next level would
        // depend on and that nobody staffs yet.
        Firm.Build(OfficeId);
        Assert.Same(Firm.Room("PARALEGALROOM_01"), Get<DocumentSupply>().FindIdleRoomForNextLevel(Office));

        Firm.HireStaff("PARALEGAL_STATION_01");
        Firm.HireStaff("DELIVERY_BOOTH_01");
        Assert.Null(Get<DocumentSupply>().FindIdleRoomForNextLevel(Office));
    }

    [Fact]
    public void TheFloorTurnsRedOnlyDuringALongWaitForDocuments()
    {
        Firm.Build(OfficeId, level: 2);
        Firm.OpenForBusiness();
        var floor = Office.View!.Rig.StalledFloor!;
        Firm.PlayUntil(() => Office.GetNeededDocuments().Count > 0);

        // The waits add up: after 10 seconds the floor is still normal, after 25 it is red, so the
        // limit lies between them.
        Game.Wait(10);
        Assert.False(floor.Active);
        Game.Wait(15);
        Assert.True(floor.Active);

        Office.Storage.AddElementWithoutRestrictions(Paper, 9);
        // A short wait is enough, because the floor must recover as soon as the documents are
        // there.
        Game.Wait(0.2);
        Assert.False(floor.Active);
    }

    [Theory]
    [InlineData(0f, 1f, 1f)]
    [InlineData(1f, 0.5f, 0.8f)]
    public void ABubbleShrinksAsTheViewWidens(float zoom, float least, float most)
    {
        Get<ICameraService>().CenterOnPoint(Office.View!.ZoomPoint.Position, zoom, duration: 0);
        Game.Wait(1);

        Assert.InRange(Game.Stage.Root.Find<EmployeeNeededView>()!.Node.Find<Overhead>()!.Transform.LocalScale.X, least, most);
    }

    [Fact]
    public void AClickOnTheSignOverAnOfficeOpensTheOffice()
    {
        Get<ICameraService>().CenterOnPoint(Office.View!.ZoomPoint.Position, 0, duration: 0);
        Game.Wait(1);
        // Signs hang over other rooms too, so the right one is found by the node it belongs to.
        var sign = Game.Stage.Root.FindAll<Signboard>().First(sign => sign.Subject == Office.View!.Node).Rect.ScreenBox;

        // Taps a screen position just inside the sign's edge instead of naming a node, so the
        // click has to find its own way from the sign to the office.
        Game.Get<InputState>().PushTap(new Vector2(sign.Center.X, sign.Max.Y - 1));
        Firm.Play(1);

        Assert.Equal(Office, Assert.IsType<OfficeRoomMenu>(Firm.Ui.CurrentMenuInStack).Zone);
    }

    [Fact]
    public void AJobThatHasLostItsClientStillPays()
    {
        var before = Earned;

        // Called with no client in the office; the full fee must still be booked.
        Office.ProcessClient();

        Assert.Equal(Office.GetReward(), Earned - before, tolerance: 0.001);
    }

    [Fact]
    public void APatientGoesFirstButOnlyOnceTheParamedicHasArrived()
    {
        Firm.OpenForBusiness();
        Office.EmergencyQueue.Open();
        // Still on the way, so it holds the first place in the emergency queue without having a
        // patient to hand over.
        var paramedic = new Paramedic { IsMoving = true };
        Assert.True(Office.EmergencyQueue.TryToEnqueue(paramedic));
        Firm.PlayUntil(() => Office.Queue.Length > 0);
        // An ordinary client is already waiting, yet the office must stay empty for the paramedic.
        Assert.False(Office.HasClient);

        // The queue holds each person's queue controller, so the client is reached through its
        // Person. The same client then serves as the patient.
        var patient = (ClientController)((PeopleQueueSubController)Office.Queue.ElementAt(0)!).Person;
        paramedic.Patient = patient;
        paramedic.IsMoving = false;
        // A tick of zero length lets the office decide without any time passing, so the hand-over
        // must happen in this one step.
        Office.Tick(0);

        Assert.Equal(patient, Office.Client);
        Assert.True(Office.HasProcedure);
        Assert.Equal("QUEUE_SUCCESS", paramedic.Heard);
    }

    [Fact]
    public void EveryKindOfCaseInEveryBuildingHasAnOffice()
    {
        foreach (var building in new[] { 1, 2 })
        {
            Firm.GoTo(building);
            // Several offices may serve one type, so duplicates are dropped here but not from the
            // provider's list, which must name each type once. Both lists are sorted below, so
            // order does not matter.
            var served = Get<IZonesSystem>()
                .Find<OfficeRoomController>(_ => true)
                .Select(office => office.ProcedureType)
                .Distinct();
            var brought = Get<IProcedureTypesProvider>()
                .GetProcedureTypes()
                .Select(Get<IVendrelDependantDataProvider>().GetIdWithoutCityCode);
            Assert.Equal(brought.Order(), served.Order());
        }
    }

    /// <summary>
    /// A carrier steered by the test: it moves and holds a patient only as the properties say, and
    /// Heard keeps the last event the office sent.
    /// </summary>
    private sealed class Paramedic : IPatientCarrier
    {
        public ClientController? Patient { get; set; }

        public string? Heard { get; private set; }

        public bool IsMoving { get; set; }

        public bool HasCustomTimeOut => false;

        public ClientController? HandOverPatient() => Patient;

        public void SendEvent(string eventName) => Heard = eventName;

        public float GetCustomTimeOut() => 0;

        public void OnAssignQueuePosition(Vector3 worldPoint) { }

        public void OnFinishQueue() { }

        public void OnCloseQueue() { }

        /// <summary>
        /// Fails the test if the emergency queue ever times the paramedic out.
        /// </summary>
        public void OnQueueWaitTimeOut() => Assert.Fail("A patient never gives up.");
    }
}
