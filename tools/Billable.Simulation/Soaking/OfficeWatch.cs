/*
 * Checks after each look that rooms and people agree about who holds which place, and that nobody
 * stands still too long or jumps. SoakRun calls Look after each move; Play instead advances the
 * game frame by frame and looks after each one. Look moves the clock on, checks the rooms, lets
 * the emergency watch look, and then compares each person with what _seen kept from the look
 * before. The first breach throws a BrokenRuleException, which ends that look.
 */
using System.Numerics;
using Billable.Firm.People;
using Billable.Firm.People.Clients;
using Billable.Firm.People.InRooms;
using Billable.Firm.People.IntensiveCare;
using Billable.Firm.People.Looks;
using Billable.Firm.People.Paramedics;
using Billable.Firm.People.Staff;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Queues;
using Billable.Firm.Rooms.Receptions;
using Billable.Modules.Behaviours;
using Billable.Modules.People;
using Billable.Modules.Zones;
using static Billable.Simulation.Soaking.BrokenRuleException;

namespace Billable.Simulation.Soaking;

/// <summary>Looks over the office for leaked places, stuck people and sudden moves.</summary>
public sealed class OfficeWatch(FirmDriver firm)
{
    // Longer than any walk or job, and than any client's patience.
    private const float StuckSeconds = 150;
    /// <summary>
    /// Applies to states whose name ends in "Queue"; other states get StuckSeconds.
    /// </summary>
    private const float QueueSeconds = 400;
    /// <summary>
    /// The distance allowed between two looks, enforced only when they are at most one long frame
    /// apart.
    /// </summary>
    private const float LongestStep = 1.2f;

    /// <summary>
    /// What the last look found. Since is when the state began, or the last look at which no
    /// progress was owed.
    /// </summary>
    private readonly Dictionary<ZodPeopleController, (string State, float Since, Vector3 Position)> _seen = [];
    private readonly EmergencyWatch _emergencies = new(firm);

    /// <summary>
    /// The sum of the seconds given to Look, not the game's clock; only differences between its
    /// values matter.
    /// </summary>
    private float _now;

    /// <summary>Plays on, looking after every frame.</summary>
    public void Play(float seconds)
    {
        // Look is what advances _now, so the loop would not end without it.
        for (var end = _now + seconds; _now < end; )
        {
            firm.Game.Tick(1, FirmDriver.LongFrame);
            Look(FirmDriver.LongFrame);
        }
    }

    /// <exception cref="BrokenRuleException">Something is wrong.</exception>
    public void Look(float secondsSinceLastLook)
    {
        _now += secondsSinceLastLook;
        // One snapshot serves all the checks, so rooms and people are compared at the same moment.
        var people = firm.Get<IPeopleSystem>().Find(static _ => true).Cast<ZodPeopleController>().ToList();
        foreach (var room in firm.Get<IZonesSystem>().Find(static _ => true))
            CheckRoom(room, people);
        _emergencies.Look(_now, people);

        // Between looks that are frames apart, someone may have vanished and come back elsewhere.
        foreach (var person in people)
            CheckPerson(person, secondsSinceLastLook <= FirmDriver.LongFrame ? LongestStep : float.MaxValue);
        // Copied to a list first, so that the keys are not being enumerated while entries are
        // removed.
        foreach (var gone in _seen.Keys.Except(people).ToList())
            _seen.Remove(gone);
    }

    private static void CheckRoom(ZoneController room, List<ZodPeopleController> people)
    {
        foreach (var slot in room.Slots.Slots.Where(slot => !slot.IsFree && !slot.Is(eSlotType.Builder)))
        {
            // The slot names its person by id, and that person must name the same slot in return.
            // If nobody has the id, holder is null and the slot counts as leaked.
            var holder = people.Find(person => person.Model.Id == slot.PersonId);
            Require(holder?.Slot.CurrentLockedSlot == slot, $"A {(eSlotType)slot.Type} slot of {room.Model.Id} has leaked.");
        }

        if ((room as IQueueZone)?.GetZoneQueueSubController() is { } queue)
        {
            // A queue of length 3 with only two people of this room enqueued means that one place
            // was not given back.
            var waiting = people.Count(person => person.AssociatedZone.AssociatedZone == room && queue.IsEnqueued(person.Queue));
            Require(waiting == queue.Length, $"A place in the queue of {room.Model.Id} has leaked.");
        }

        if (room is ReceptionBoothController { People: { } caller })
            Require(caller.Slot.CurrentLockedSlot?.OwnerZone == room, $"{room.Model.Id} is held by someone who has left.");
        if (room is OfficeRoomController office)
        {
            // Null when nobody is being processed, and then the office must have no client either.
            // SingleOrDefault throws if two clients are being processed in one room.
            var served = people
                .OfType<ClientController>()
                .SingleOrDefault(client => client.ClientModel.BeingProcessed && client.AssociatedZone.AssociatedZone == room);
            Require(served == office.Client, $"{room.Model.Id} and its client disagree.");
        }
    }

    private void CheckPerson(ZodPeopleController person, float longestStep)
    {
        if (person.View is not { } view)
        {
            // Forgotten, so that a person who gets a view again starts with a fresh timer and no
            // old position.
            _seen.Remove(person);
            return;
        }

        var machine = ((Fsm)view.Fsm).Running.Machine;
        // Someone new gets an empty state and a position out of sight, so the first look starts
        // the timer and cannot count as a jump.
        var (state, since, position) = _seen.GetValueOrDefault(person, ("", _now, ZodPeopleView.OutOfSight));
        var now = view.Position == ZodPeopleView.OutOfSight ? "out of sight" : machine.GraphName;
        // The timer runs on only while the state is unchanged and progress is owed; otherwise it
        // restarts. A client owed progress in one state since second 100 passes at 249 and is
        // stuck at 250.
        since = now == state && IsOwedProgress(person, now) ? since : _now;
        _seen[person] = (now, since, view.Position);

        var who = $"{person.Model.Template.Id} {person.Model.Id} in {machine}";
        // The reverse of the slot check in CheckRoom: a slot that this person holds must carry
        // this person's id.
        Require(person.Slot.CurrentLockedSlot is not { } slot || slot.PersonId == person.Model.Id, $"{who} shares a slot.");
        var isQueuing = now.EndsWith("Queue", StringComparison.Ordinal);
        Require(_now - since < (isQueuing ? QueueSeconds : StuckSeconds), $"{who} is stuck.");
        // Appearing or vanishing covers any distance, so it is not measured as a step.
        var isComingOrGoing = position == ZodPeopleView.OutOfSight || view.Position == ZodPeopleView.OutOfSight;
        Require(isComingOrGoing || Vector3.Distance(position, view.Position) < longestStep, $"{who} jumped.");
    }

    /// <summary>
    /// False stops the timer in CheckPerson from building up. The arms run from special to general:
    /// a client at a desk or in an ICU bed must be matched before the arm for all clients. People
    /// who match no arm are timed only while out of sight.
    /// </summary>
    private bool IsOwedProgress(ZodPeopleController person, string state) =>
        state == "out of sight"
        || person switch
        {
            // At a desk, a client waits for a lawyer and for documents as long as it takes.
            ClientController { ClientModel.BeingProcessed: true, AssociatedZone.AssociatedZone: OfficeRoomController office } =>
                office.IsLawyerAvailable && office.GetNeededDocuments().Count == 0,
            // In an ICU bed, likewise for a worker who is free.
            ClientController { ClientModel.ProcessState: eClientProcessState.ICU_BED } => firm.Get<EmployeesSystem>()
                .Find<ICUWorkerController>(worker => (worker.AssignedClient ?? person) == person, false)
                .Count > 0,
            ClientController or ParamedicController => !_emergencies.IsQueuing(person),
            _ => false,
        };
}
