/*
 * Follows clients through their visit: they arrive, wait, pay a deposit, have their case worked on
 * and leave, and several tests restart the game on the way. Arrive creates traffic clients at
 * once, and Office is the traffic office they are watched at. Office and Clients are looked up on
 * each use, so they give the current objects after a restart; what is compared across one is
 * therefore kept as plain values such as looks and amounts, not as controllers.
 */
using Billable.Engine.Timing;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.People.Clients;
using Billable.Firm.People.InRooms;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Offices.Procedures;
using Billable.Firm.Rooms.Queues;
using Billable.Simulation;
using Billable.Simulation.Soaking;

namespace Billable.Playthrough.Tests.People;

/// <summary>A client's visit, from the street to the desk and back.</summary>
public sealed class ClientTests : FirmTest
{
    private OfficeRoomController Office => Firm.Room<OfficeRoomController>("OFFICEROOM_TRAFFIC_01");

    private ClientsSystem Clients => Get<ClientsSystem>();

    [Fact]
    public void OneCaseFollowsAnotherWithinAFewSeconds()
    {
        Firm.OpenForBusiness();
        Arrive(3);
        // The next client must already be sitting when the case ends, so the five seconds below
        // measure the change of clients and not a walk from the street.
        Firm.PlayUntil(() => Office.IsWorkingOnProcedure && IsSeated(Office.Queue));
        Firm.PlayUntil(() => !Office.IsWorkingOnProcedure);
        Firm.PlayUntil(() => Office.IsWorkingOnProcedure, limitSeconds: 5);

        // Being in the queue isn't enough, since a chair can be locked for a client who is still
        // on the way.
        bool IsSeated(ZoneQueueSubController queue) =>
            Clients.Clients.Any(client =>
                queue.IsEnqueued(client.Queue) && client.Slot.CurrentLockedSlot is { Model.IsPersonInSlot: true }
            );
    }

    [Fact]
    public void ThoseWithoutAChairOrWithoutPatienceLeaveAndTheirViewsAreUsedAgain()
    {
        var first = Arrive(8);
        var views = first.ConvertAll(client => client.View);

        new OfficeWatch(Firm).Play(140);

        Assert.Empty(Clients.Clients.Intersect(first));
        // One shared view is enough to show that the views of those who left are handed out again.
        Assert.Contains(Arrive(8), client => views.Contains(client.View));
    }

    [Fact]
    public void LoadedClientsResumeWhereTheyWere()
    {
        Firm.OpenForBusiness();
        Arrive(4);
        Firm.PlayUntil(() => Office is { IsWorkingOnProcedure: true, Queue.Length: > 0 });
        var before = AtTheOffice();

        Firm.Restart();

        Assert.Equal(before, AtTheOffice());
        Assert.True(Office.Client!.Slot.CurrentLockedSlot!.Is(eSlotType.Client));

        // Records look, whether the client is at the desk and whether in the queue, in the order
        // of the client list, so the comparison also catches a changed order.
        List<(int Look, bool Served, bool Queued)> AtTheOffice() =>
            [
                .. Clients
                    .Clients.Where(client => client.AssociatedZone.AssociatedZone == Office)
                    .Select(client => (client.ZodModel.VisualId, client == Office.Client, Office.Queue.IsEnqueued(client.Queue))),
            ];
    }

    /// <summary>
    /// Run with the usual frame and with the longest one the clock allows, as the case may end
    /// within the first frame after the load.
    /// </summary>
    [Theory]
    [InlineData(SimulatedGame.FrameTime)]
    [InlineData(Clock.MaxDeltaTime)]
    public void AClientWhoseCaseEndsRightAfterALoadLeaves(float frameTime)
    {
        Firm.OpenForBusiness();
        Firm.PlayUntil(() => Office.IsWorkingOnProcedure);
        var served = LookOf(Office.Client!);
        var job = Office.Lawyer!.ZoneTimedJob.CurrentJob!.Model;
        // Leaves a hundredth of a second of work in the saved job, so the case ends right after
        // the load.
        job.TimeElapsed = job.Duration - 0.01f;

        Game.Restart();
        // Twenty simulated seconds whatever the frame's length: a frame of 0.1 seconds, for
        // example, would give 200 ticks.
        Game.Tick((int)(20 / frameTime), frameTime);

        // The office may be empty or have someone new. The served client may still be in the list,
        // but only on the way out.
        Assert.False(Office.Client is { } client && LookOf(client) == served);
        Assert.DoesNotContain(
            Clients.Clients,
            client => LookOf(client) == served && client.ClientModel.ProcessState != eClientProcessState.LEAVING
        );

        static (int, int) LookOf(ClientController client) => (client.ZodModel.VisualId, client.ZodModel.NameId);
    }

    [Fact]
    public void AWaitingClientPaysTheDepositOnlyOnceHoweverOftenTheGameIsRestarted()
    {
        Get<BonusesSystem>().SetToBonus(BonusesSystem.GetBonusName("DEPOSIT_TRAFFIC", eBonusesType.GLOBAL), 0.5f);
        Firm.HireStaff("RECEPTION_BOOTH_01");
        var start = Earned();
        Firm.PlayUntil(() => Office.Queue.Length == 1);
        var afterDeposit = Earned();
        Assert.True(afterDeposit > start);

        Firm.Restart();
        Firm.Play(1);

        Assert.Equal(1, Office.Queue.Length);
        // Compares the lifetime total, so a second deposit after the load would show up here.
        Assert.Equal(afterDeposit, Earned());

        double Earned() => Get<ICurrencyService>().MoneyController.GetLifeTimeAmount();
    }

    [Fact]
    public void OldRecordsAreReadByNumberAndThoseOfAPastSeasonAreSkipped()
    {
        var before = Clients.NumberOfClients;

        // The first record is marked as an event client and must be dropped. The second names its
        // case only by the enum and has to be turned into the text HACKING.
        Clients.LoadPersistentData(
            new ClientsSystemPersistentModel
            {
                Clients =
                [
                    new() { IsEventClient = true, ProcedureTypeString = "TRAFFIC" },
                    new()
                    {
                        ProcedureType = eProcedureType.HACKING,
                        VisualId = 7,
                        NameId = 7,
                    },
                ],
            }
        );

        // Loaded clients come after those already there, so skipping the earlier number leaves
        // just the new one. Its suffix is the visual id 7 padded to two digits.
        var loaded = Assert.Single(Clients.Clients.Skip(before));
        Assert.Equal("HACKING", loaded.ClientModel.ProcedureType);
        Assert.Equal("07", loaded.GetVisualSuffix());
        Assert.DoesNotContain(Clients.GeneratePersistentData().Clients, record => record.ProcedureTypeString == "HACKING");
    }

    /// <summary>
    /// The list is filled at once, so the clients are created a single time however often a caller
    /// goes through it. Both seasonal flags are off, which keeps them ordinary traffic clients.
    /// </summary>
    private List<ClientController> Arrive(int count) =>
        [.. Enumerable.Range(0, count).Select(_ => Clients.CreateClient("TRAFFIC", canBeSeasonal: false, forceSeasonal: false))];
}
