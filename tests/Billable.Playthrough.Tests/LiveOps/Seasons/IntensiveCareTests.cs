/*
 * Plays seasonal clients through the intensive care rooms of a simulated firm and checks who is
 * treated, what the season earns and who is left waiting. All tests but the one on beds start with
 * Open, which readies the building and stops clients from coming by themselves, so the clients on
 * stage are those that Arrive creates. Time passes only while a test plays the firm, directly or
 * through an OfficeWatch. The tests then compare client states, worker assignments and season
 * points, and points are expected in multiples of PointsPerClient.
 */
using Billable.Firm.People;
using Billable.Firm.People.Clients;
using Billable.Firm.People.InRooms;
using Billable.Firm.People.IntensiveCare;
using Billable.Firm.People.Staff;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.IntensiveCare;
using Billable.Firm.Tutorials;
using Billable.Simulation;
using Billable.Simulation.Soaking;

namespace Billable.Playthrough.Tests.LiveOps.Seasons;

public sealed class IntensiveCareTests : FirmTest
{
    private const string Booth = "ICU_BOOTH_01";

    private int Points => Firm.Season.Model.SeasonPoints;

    private int PointsPerClient => Firm.Season.Model.StaticModel.PointsPerProcedure;

    private IReadOnlyList<ClientController> Clients => Get<ClientsSystem>().Clients;

    private List<ICUWorkerController> Workers => Get<EmployeesSystem>().Find<ICUWorkerController>(_ => true, false);

    [Fact]
    public void ASeasonsClientIsTreatedAfterTheOfficePaysAFeeAndEarnsPoints()
    {
        Open(Booth, "ICU_BOOTH_02");
        var patient = Arrive();
        var watch = new OfficeWatch(Firm);
        var money = 0.0;

        // The balance is read before each frame, so when the first points appear money still holds
        // the amount from one frame earlier and the difference is the office fee alone. If no
        // treatment happens within 300 seconds the loop ends and the check on Points fails.
        for (var waited = 0.0; Points == 0 && waited < 300; waited += FirmDriver.LongFrame)
        {
            money = Firm.Money;
            watch.Play(FirmDriver.LongFrame);
            // Two booths are staffed, yet the single patient may never be held by both workers.
            Assert.True(Workers.Count(worker => worker.AssignedClient is not null) <= 1);
        }

        Assert.Equal(PointsPerClient, Points);
        Assert.True(patient.ClientModel.Healed);
        Assert.Equal(Firm.Room(Booth).ZodModel.GetProcedureRewardAmount(1), Firm.Money - money, tolerance: 0.01);
        // A reward of zero would satisfy the comparison above, so this proves that something was
        // paid.
        Assert.NotEqual(money, Firm.Money);
        watch.Play(60);
        Assert.Empty(Clients);
    }

    /// <summary>
    /// Each reason blocks the ICU in its own way: the client is not seasonal, no booth is staffed,
    /// or season 2 replaces the one in which the client arrived. The outcome must be the same for
    /// all three.
    /// </summary>
    [Theory]
    [InlineData("an ordinary client")]
    [InlineData("no ICU")]
    [InlineData("a later season")]
    public void OthersGoHomeHealedFromTheOffice(string reason)
    {
        Open(reason == "no ICU" ? [] : [Booth]);
        var client = Arrive(isSeasonal: reason != "an ordinary client");
        if (reason == "a later season")
            Firm.StartSeason(2);

        // Stops at the first state the client is given, so one sent towards the ICU would be
        // caught here with a heading state instead of LEAVING.
        Firm.PlayUntil(() => client.ClientModel.ProcessState != eClientProcessState.UNKNOWN);

        Assert.Equal(eClientProcessState.LEAVING, client.ClientModel.ProcessState);
        Assert.True(client.ClientModel.Healed);
    }

    /// <summary>
    /// The queue row needs two patients, so that one can hold the bed while the other waits. The
    /// booth is built without staff, which keeps a treatment from finishing before the restart.
    /// </summary>
    [Theory]
    [InlineData(eClientProcessState.HEADING_ICU_QUEUE, 1)]
    [InlineData(eClientProcessState.ICU_QUEUE, 2)]
    [InlineData(eClientProcessState.HEADING_ICU_BED, 1)]
    [InlineData(eClientProcessState.ICU_BED, 1)]
    public void PatientsTakeUpTheirVisitAfterARestart(eClientProcessState state, int patients)
    {
        Open();
        Firm.Build(Booth);
        var last = Enumerable.Range(0, patients).Select(_ => Arrive()).ToList();
        Firm.PlayUntil(() =>
            last.TrueForAll(client => client.ClientModel.ProcessState > 0)
            && last.Exists(client => client.ClientModel.ProcessState == state)
        );

        Firm.Restart();
        // The lock is set again before any time passes, because another client arriving after the
        // restart could add points of its own.
        CloseTheDoors();
        Firm.HireStaff(Booth);
        new OfficeWatch(Firm).Play(90);

        Assert.Equal(patients * PointsPerClient, Points);
    }

    [Fact]
    public void AFiredWorkerEarnsNothingAndAColleagueTakesThePatientOver()
    {
        Open(Booth, "ICU_BOOTH_02");
        var patient = Arrive();
        Firm.PlayUntil(() => patient.ClientModel.ProcessState == eClientProcessState.ICU_BED);
        // Gives a worker time to take the patient, since the Single below needs exactly one worker
        // assigned to them.
        Firm.Play(5);

        Get<EmployeesSystem>().FireEmployee(Workers.Single(worker => worker.AssignedClient == patient));
        // Long enough for the colleague to be assigned but too short for a treatment, so zero
        // points here means that the fired worker's share of the work paid nothing.
        Firm.Play(0.3);

        Assert.Equal(0, Points);
        Assert.Same(patient, Workers.Single().AssignedClient);
        Firm.Play(60);
        Assert.Equal(PointsPerClient, Points);
    }

    /// <summary>
    /// The treated column counts both clients. When the patient's own walk fails, only the newcomer
    /// earns points (1); when the worker's walk fails, the patient is still treated and so is the
    /// newcomer (2).
    /// </summary>
    [Theory]
    [InlineData(eClientProcessState.HEADING_ICU_QUEUE, false, 1)]
    [InlineData(eClientProcessState.HEADING_ICU_BED, false, 1)]
    [InlineData(eClientProcessState.HEADING_ICU_BED, true, 2)]
    public void AWalkThatFailsLeavesNobodyStuckAndTheBedFreeForTheNext(eClientProcessState state, bool isTheWorkers, int treated)
    {
        const string NoWay = "there is no way";
        Open(Booth);
        var patient = Arrive();
        ZodPeopleController walker = isTheWorkers ? Workers[0] : patient;
        Firm.PlayUntil(() => patient.ClientModel.ProcessState == state);
        Firm.Play(0.2);

        // Raises the failure by hand on a walk that has been under way for 0.2 seconds. The text
        // is checked later, so that an error with another cause fails the test.
        walker.Navigation.OnNavigationError(NoWay);
        Arrive();
        new OfficeWatch(Firm).Play(150);

        Assert.All(Game.Log.TakeErrors(), error => Assert.Contains(NoWay, error));
        Assert.Equal(treated * PointsPerClient, Points);
        Assert.Empty(Clients);
    }

    [Fact]
    public void AnInstantTreatmentEndsAsSoonAsBothAreAtTheBed()
    {
        Open(Booth);
        Get<BonusesSystem>()
            .SetToBonus(BonusesSystem.GetBonusName(ZodBonusesConstants.ICU_INSTANT_JOB_CHANCE, eBonusesType.GLOBAL), 1);
        var patient = Arrive();
        // Compares with >= because an instant treatment may carry the patient past ICU_BED before
        // the condition is looked at.
        Firm.PlayUntil(() => patient.ClientModel.ProcessState >= eClientProcessState.ICU_BED);

        Firm.Play(4);

        Assert.Equal(PointsPerClient, Points);
    }

    [Fact]
    public void WithoutAWorkerThoseWhoFindNoSeatOrWaitTooLongLeaveAndOnlyTheBedsStayTaken()
    {
        Open();
        Firm.HireLawyer("OFFICEROOM_TRAFFIC_02");
        var icu = (ICUZoneController)Firm.Build("ICU_01");
        var watch = new OfficeWatch(Firm);
        var wasFull = false;
        for (var i = 0; i < 12; i++)
        {
            Arrive();
            watch.Play(12);
            // Sampled after each arrival, because the queue has emptied again by the time the
            // checks run.
            wasFull |= icu.Queue.IsFull;
        }

        watch.Play(300);

        Assert.True(wasFull);
        Assert.Equal(0, icu.Queue.Length);
        // Needed beside the check on Clients, which an empty list would also pass.
        Assert.False(icu.HasFreeSlot(eSlotType.Client));
        Assert.All(Clients, client => Assert.Equal(eClientProcessState.ICU_BED, client.ClientModel.ProcessState));
    }

    [Fact]
    public void EachBuildingBuysItsOwnBeds()
    {
        Firm.Improve(Booth);
        Assert.Equal(2, Beds());

        Firm.Travel(2);
        Firm.Build(Booth);
        // One bed here, after the first building reached two, shows that the improvement did not
        // travel along.
        Assert.Equal(1, Beds());
        Firm.Improve(Booth);
        Assert.Equal(2, Beds());

        int Beds() => Firm.Room("ICU_01").Slots.Slots.Count(slot => slot.Is(eSlotType.Client));
    }

    /// <summary>
    /// Order matters: staff are hired while the firm is open, the doors close next, and then an
    /// ordinary client is created and removed to use up the session's first arrival. Tests
    /// therefore begin with no clients.
    /// </summary>
    private void Open(params string[] staffedBooths)
    {
        Firm.Build("MONEY_VAULT_01", level: 5);
        Firm.OpenForBusiness();
        Firm.StartSeason();
        foreach (var booth in staffedBooths)
            Firm.HireStaff(booth);
        CloseTheDoors();

        // The lock would also hold the session's first client at the reception.
        Arrive(isSeasonal: false);
        // Works on a copy, since removing clients while walking the live list could break the
        // walk.
        Clients.ToList().ForEach(Get<ClientsSystem>().RemoveClient);
    }

    private void CloseTheDoors() => Get<ZodTutorialsHelper>().EnableTutorialLock(eTutorialLock.FIRST_CLIENT_PROCEDURE);

    /// <summary>
    /// With canBeSeasonal off in both cases, isSeasonal alone decides what kind of client comes.
    /// </summary>
    private ClientController Arrive(bool isSeasonal = true) =>
        Get<ClientsSystem>().CreateClient("TRAFFIC", canBeSeasonal: false, forceSeasonal: isSeasonal);
}
