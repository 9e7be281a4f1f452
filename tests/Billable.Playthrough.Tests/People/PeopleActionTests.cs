/*
 * Tries out behaviour actions one at a time on the people and rooms of a firm that is open for
 * business. The constructor waits for a client, then frees client and lawyer of requests, slots
 * and work so that tests start from a neutral state. Run wraps an action in a small graph and
 * switches the person to it. The large theory takes Facts before and after and compares only what
 * is new, while the other tests look directly at the machine, storage, view or queue that the
 * action should reach.
 */
using System.Numerics;
using Billable.Engine.StateMachines;
using Billable.Engine.Tree;
using Billable.Firm.People;
using Billable.Firm.People.Behaviours;
using Billable.Firm.People.Clients;
using Billable.Firm.People.Lawyers;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Receptions;
using Billable.Firm.Rooms.Views;
using Billable.Firm.World.Scenery;
using Billable.Modules.Behaviours;
using Billable.Modules.Queues;

namespace Billable.Playthrough.Tests.People;

/// <summary>The actions that a graph may use and no shipped one does, tried on a lawyer and their client.</summary>
public sealed class PeopleActionTests : FirmTest
{
    private const string OfficeId = "OFFICEROOM_TRAFFIC_01";
    /// <summary>
    /// Written as it would stand in a graph's list of actions, because Run pastes the text in
    /// unchanged. It puts the lawyer on the Lawyer slot and locks it.
    /// </summary>
    private const string HoldDesk = "PeopleTeleportToAssociatedZoneSlot: { slotType: Lawyer, lockSlot: true }";
    private const string SeatClient = "LawyerForceClientInOffice";
    private const string StartJob = $"PeopleStartZoneJob: {OfficeId}";

    private readonly LawyerController _lawyer;
    private readonly ClientController _client;
    /// <summary>
    /// Numbers the graphs, so that each is added to the library under a name of its own.
    /// </summary>
    private int _graphs;

    public PeopleActionTests()
    {
        // Has to come first: it opens the firm and waits for a client, and the office and its
        // lawyer are read only after that.
        _client = AwaitClient();
        _lawyer = Office.Lawyer!;
        // Both people are moved to a Delivery slot without locking it, so that taking a Lawyer or
        // Client slot later shows up as a change.
        foreach (var person in new ZodPeopleController[] { _lawyer, _client })
        {
            Run(person, "PeopleCancelRequest");
            Run(person, "PeopleFreeCurrentSlot");
            Run(person, "PeopleTeleportToAssociatedZoneSlot: { slotType: Delivery }");
        }

        // The job is dropped so that the facts begin with "works False".
        Run(_lawyer, "PeopleCancelCurrentJob");
    }

    private OfficeRoomController Office => Firm.Room<OfficeRoomController>(OfficeId);

    /// <summary>
    /// Each row gives an optional action to prepare the lawyer, the action under test, and the
    /// facts that must be new afterwards, in the order in which Facts lists them. An empty string
    /// means that nothing may change, as for the unknown zone NOWHERE.
    /// </summary>
    [Theory]
    [InlineData(null, "PeopleAssociateToZone: RECEPTION_01", "heard ASSOCIATED_TO_ZONE, in RECEPTION_01")]
    [InlineData(null, "PeopleAssociateToZone: NOWHERE", "")]
    [InlineData(null, StartJob, "works True")]
    [InlineData(StartJob, "PeopleFinishCurrentJob", "heard JOB_FINISHED, works False")]
    [InlineData(null, "PeopleTeleportToCurrentSlot: { slotNotFoundEvent: FAILED }", "heard FAILED")]
    [InlineData(
        "PeopleMoveToAssociatedZoneSlot: { slotType: Lawyer, lockSlot: true }",
        "PeopleTeleportToCurrentSlot",
        "at Lawyer"
    )]
    [InlineData(HoldDesk, "PeopleTeleportToAssociatedSlot", "holds Client, at Client")]
    [InlineData(null, "PeopleHasActiveRequest: { yesEvent: DONE, noEvent: FAILED }", "heard FAILED")]
    [InlineData(SeatClient, "PeopleHasActiveRequest: { yesEvent: DONE, noEvent: FAILED }", "heard DONE")]
    [InlineData(null, "PeopleTeleportToRequestedSlot: { zoneNotFoundEvent: FAILED }", "heard FAILED")]
    [InlineData(null, SeatClient, "client heard REQUEST_TELEPORT_SLOT, client holds Client, client at Client")]
    [InlineData(SeatClient, "LawyerForceClientInOffice: { clientSlotNotFound: FAILED }", "heard FAILED")]
    [InlineData(null, "LawyerRequestClientMoveToOffice", "client heard REQUEST_MOVE_SLOT, client holds Client, client at walk")]
    [InlineData(
        null,
        "LawyerRandomSlotMoveAndRequestClientMove",
        "holds Lawyer, at walk, client heard REQUEST_MOVE_SLOT, client holds Client, client at walk"
    )]
    [InlineData(
        null,
        "LawyerRandomSlotMoveAndRequestClientMove: { isTeleport: true }",
        "holds Lawyer, at Lawyer, client heard REQUEST_TELEPORT_SLOT, client holds Client, client at Client"
    )]
    [InlineData(HoldDesk, "LawyerRandomSlotMoveAndRequestClientMove: { noSlotAvailable: FAILED }", "heard FAILED")]
    [InlineData(SeatClient, "VendrelForceClientPlayProcessAnimation", "client plays sit_talk")]
    [InlineData(null, "PeopleEnterOfficeQueue: { officeId: RECEPTION_01, onQueueFailedEvent: FAILED }", "heard FAILED")]
    [InlineData(
        null,
        $"PeopleEnterOfficeQueue: {{ officeId: {OfficeId}, withoutWalking: true, onQueueSuccessEvent: DONE }}",
        "heard DONE, queues True"
    )]
    [InlineData(null, "PeopleSendEvent: DONE", "heard DONE")]
    [InlineData(null, "PeopleSendStringData: { variableName: AssociatedZoneId, variableValue: ATTIC }", "variable ATTIC")]
    [InlineData(
        null,
        "ZoneFindFreeByType: { zoneType: TrafficOffice, freeSlotType: Lawyer, storeZoneId: $found }",
        $"found {OfficeId}"
    )]
    [InlineData(
        null,
        "ZoneFindFreeByType: { zoneType: Reception, freeSlotType: Worker, storeZoneId: $found, onZoneNotFoundEvent: FAILED }",
        "heard FAILED"
    )]
    [InlineData(null, "ZoneFindOfficeWithoutAssignedCase: { storeZoneId: $found }", $"found {OfficeId}")]
    public void AnActionChangesWhatItShouldAndNothingElse(string? earlier, string action, string changes)
    {
        if (earlier is not null)
            Run(_lawyer, earlier);

        // Puts the lawyer back into a fresh graph that has heard nothing, so that an event from
        // the preparing action is not taken for a result. A silent action then leaves the machine
        // in the same state, Act, and adds no fact.
        Run(_lawyer, "Delay: 0");
        var before = Facts();

        Run(_lawyer, action);

        // Except drops facts that were already true, so a slot change from none to Client appears
        // just as "holds Client". An unexpected side effect lengthens the string and fails the
        // test.
        Assert.Equal(changes, string.Join(", ", Facts().Except(before)));
    }

    [Fact]
    public void AnEventReachesWhoeverWorksInThePersonsRoom()
    {
        var receptionist = Firm.Room<ReceptionBoothController>("RECEPTION_BOOTH_01").Employee.AssociatedEmployee!;
        // Gives the receptionist a graph that can hear DONE; the event sent by the client needs a
        // listener.
        Run(receptionist, "Delay: 0");
        Run(_client, "PeopleAssociateToZone: RECEPTION_BOOTH_01");

        Run(_client, "PeopleSendEventToAssociatedZoneEmployee: DONE");

        Assert.Equal("DONE", MachineOf(receptionist).ActiveState?.Name);
    }

    [Fact]
    public void ASubMachineHandsItsEventToTheMachineAbove()
    {
        Run(_client, "PeopleReturnToParentState: WHEELCHAIR");

        // Read from the client's own top machine, not from the trial graph that sent the event.
        Assert.Equal(eClientState.Wheelchair, ((ClientFsm)_client.Fsm!).State);
    }

    [Fact]
    public void ACourierCanDropTheLoadWithoutReturningIt()
    {
        // Shelves are built so that a returned load would have somewhere to go. Finding them empty
        // at the end tells dropping from returning.
        var shelves = Firm.Build("PARALEGALROOM_01");
        Firm.HireStaff("DELIVERY_BOOTH_01");
        var booth = Firm.Room<DeliveryBoothController>("DELIVERY_BOOTH_01");
        Assert.True(booth.Storage.TryAddElement("PARALEGAL", 1));

        Run(booth.Employee.AssociatedEmployee!, "DeliveryClearAssociatedStorage");

        Assert.True(booth.Storage.IsEmpty);
        Assert.True(shelves.Storage.IsEmpty);
    }

    [Fact]
    public void ALookWithABehaviourHearsFromPeopleAndFromItsViewAndOffersItsSlots()
    {
        Get<BehaviourLibrary>()
            .Add(
                "lamp",
                """
                events: [USING_STARTED, USING_FINISHED, FUSE]
                any: { USING_STARTED: Lit, USING_FINISHED: Dark, FUSE: Blown }
                states: { Dark: {}, Lit: {}, Blown: {} }
                """
            );
        // A hand-made look with a state machine and one slot. The template below hands out this
        // very node, so lamp and seat can be watched from here.
        var look = new Node("Look");
        var lamp = look.Add(new StateMachine("lamp"));
        look.Add<Fsm>();
        var seat = look.AddChild("Seat").Add(new SlotView(eSlotType.Point));
        var view = Firm.Room(ZodZonesConstants.VAULT_ID).View!;
        // The name must match what the view asks for at its present level, with the level in two
        // digits, and it must be registered before ShowBuilding looks for it.
        Get<Resources>()
            .Add($"{ZoneRig.PieceFolder}/{view.Rig.LookPrefix}_{view.GetVisualLevel(1):00}_Building", new Template(() => look));

        view.ShowBuilding();
        Game.Tick(2);
        Assert.Contains(seat, view.Slots);

        // Using the room sends USING_STARTED and USING_FINISHED to the look, which the lamp turns
        // into Lit and Dark.
        view.OnStartUsing();
        Assert.Equal("Lit", lamp.ActiveState?.Name);

        view.OnFinishUsing();
        Assert.Equal("Dark", lamp.ActiveState?.Name);

        // The same machine must also hear a person in the firm who names the zone by its id.
        Run(_lawyer, $"PeopleTrySendEventToZone: {{ zoneId: {view.Id}, eventNameToSend: FUSE }}");
        Assert.Equal("Blown", lamp.ActiveState?.Name);

        // Another look replaces this one, and the view must let go of both its machine and its
        // slot.
        view.ShowLevel(1);
        Assert.Null(view.Fsm);
        Assert.DoesNotContain(seat, view.Slots);
    }

    [Fact]
    public void AClientWhoStandsInAQueueWalksToTheirPlaceAndWaitsOnlyAsLongAsItSays()
    {
        // One place and five seconds of patience, laid out on the office's own queue view.
        var queue = new QueueController(new QueueModel(capacity: 1, timeOutDuration: 5), Office.View!.QueueView!);
        queue.Open();

        queue.Enqueue(new ClientQueueSubController(_client));
        // Reaching the place is judged within 0.1, as a walk need not stop on the exact point.
        Firm.PlayUntil(() => Vector3.Distance(_client.View!.Position, queue.GetPosition(0)) < 0.1f, limitSeconds: 10);
        Assert.Equal("QUEUE_POSITION", MachineOf(_client).ActiveState?.Name);

        // Hands the queue the whole waiting time in one step, which must be enough to reach the
        // limit.
        queue.Tick(5);
        Assert.Equal("QUEUE_TIMEOUT", MachineOf(_client).ActiveState?.Name);
    }

    /// <summary>
    /// Takes the machine that is running now, which after Run is the trial graph and not the
    /// person's top machine.
    /// </summary>
    private static StateMachine MachineOf(ZodPeopleController person) => ((Fsm)person.Fsm!).Running.Machine;

    private ClientController AwaitClient()
    {
        Firm.OpenForBusiness();
        Firm.PlayUntil(() => Office.HasClient);
        return Office.Client!;
    }

    /// <summary>Hands the person to a graph of one action. It obeys requests, and rests in a state named after the last event.</summary>
    private void Run(ZodPeopleController person, string action)
    {
        // Each of these gets an empty state of the same name, so the name of the active state
        // tells which event came last. The two request events are kept apart because their states
        // carry out the move that was asked for.
        string[] heard = ["DONE", "FAILED", "ASSOCIATED_TO_ZONE", "JOB_FINISHED", "QUEUE_POSITION", "QUEUE_TIMEOUT"];
        string[] events = [.. heard, "REQUEST_MOVE_SLOT", "REQUEST_TELEPORT_SLOT"];
        var top = (AsyncLoadedFsm)person.Fsm!;
        var name = $"Trial{++_graphs}";
        // Stored under the folder of the person's top machine, since EnableSubFsm is given the
        // bare name.
        Get<BehaviourLibrary>()
            .Add(
                $"{top.FolderPath}/{name}",
                $$"""
                shared: { PeopleId: int, AssociatedZoneId: string }
                variables: { found: string, AssociatedLawyer: int }
                events: [{{string.Join(", ", events)}}]
                any: { {{string.Join(", ", events.Select(each => $"{each}: {each}"))}} }
                states: {
                  Act: { do: [{{action}}] },
                  REQUEST_MOVE_SLOT: { do: [PeopleMoveToRequestedSlot: { lockSlot: true }] },
                  REQUEST_TELEPORT_SLOT: { do: [PeopleTeleportToRequestedSlot: { lockSlot: true }] },
                  {{string.Join(", ", heard.Select(each => $"{each}: {{}}"))}} }
                """
            );

        // The graph in charge is stopped before the new one starts, so that it does not go on
        // steering the person.
        top.Running.Disable();
        top.Enable();
        top.EnableSubFsm(name);
        // Long enough for the action to run, yet short enough that someone sent walking is still
        // on the way, which is what the "at walk" rows rely on.
        Game.Wait(0.1);
    }

    /// <summary>
    /// The order is part of the contract, because the expected strings are joined in it: lawyer,
    /// client, then the client's animation. A moving client is reported as idle so that walking
    /// does not add a second change.
    /// </summary>
    private List<string> Facts() =>
        [
            .. FactsAbout(_lawyer),
            .. FactsAbout(_client).Select(fact => $"client {fact}"),
            $"client plays {(_client.View!.IsMoving ? "idle" : _client.View.Animator!.CurrentState?.Name)}",
        ];

    private IEnumerable<string> FactsAbout(ZodPeopleController person)
    {
        var machine = MachineOf(person);
        // Needs an exact match of positions, so it finds a slot just when the person stands
        // precisely on it. Otherwise "at" is followed by nothing.
        var underfoot = Office.Slots.Slots.FirstOrDefault(slot => slot.View!.Position == person.View!.Position);
        yield return $"heard {machine.ActiveState?.Name}";
        yield return $"found {machine.FindVariable<string>("found")!.Value}";
        yield return $"in {person.ZodModel.AssociatedZoneId}";
        // The cast to a nullable type turns a missing slot into an empty text instead of the first
        // value of the enum.
        yield return $"holds {(eSlotType?)person.Slot.CurrentLockedSlot?.Type}";
        yield return $"at {(person.View!.IsMoving ? "walk" : (eSlotType?)underfoot?.Type)}";
        yield return $"works {person.ZoneTimedJob.CurrentJob is not null}";
        yield return $"queues {Office.Queue.IsEnqueued(person.Queue)}";
        // Reported only where the graph's variable and the model disagree, or each change of zone
        // would appear twice. Sending ATTIC to the variable alone leaves "in" as it was and adds
        // "variable ATTIC".
        if (person.Fsm!.GetString("AssociatedZoneId") is var variable && variable != person.ZodModel.AssociatedZoneId)
            yield return $"variable {variable}";
    }
}
