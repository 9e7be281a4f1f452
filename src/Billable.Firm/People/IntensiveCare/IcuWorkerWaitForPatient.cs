/*
 * Runs two things side by side while the worker has no patient: a routine that wanders between
 * worker slots, and a timed search in OnUpdate. The search goes through the ICU's beds and
 * compares their occupants with the AssignedClient of the hired ICU workers, so claims need no
 * list of their own. The patient is assigned before the event is sent, because the treatment reads
 * AssignedClient as it starts.
 */
using Billable.Engine.Routines;
using Billable.Engine.Timing;
using Billable.Firm.People.Clients;
using Billable.Firm.People.InRooms;
using Billable.Firm.People.Staff;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.IntensiveCare;
using Billable.Modules.People;

namespace Billable.Firm.People.IntensiveCare;

/// <summary>Idles about the booth until there is a patient whom nobody has claimed; then claims them and sends "YES".</summary>
public sealed class IcuWorkerWaitForPatient(IPeopleSystem people, EmployeesSystem staff, Dice dice)
    : ICUWorkerStateMachineBaseAction
{
    private const float SearchInterval = 0.1f;
    private const float ShortestIdle = 4;
    private const float LongestIdle = 5;

    private ICUZoneController? _icu;
    private float _untilSearch;

    protected override void OnEnter()
    {
        _icu = ICUZone;
        // Zero makes the first update search without waiting for the interval.
        _untilSearch = 0;
        Play(Idle());
    }

    protected override void OnUpdate(float deltaTime)
    {
        _untilSearch -= deltaTime;
        if (_untilSearch > 0)
            return;

        _untilSearch = SearchInterval;
        if (FindUnclaimedPatient() is not { } patient)
            return;

        ICUWorker.AssignClient(patient);
        Send(YesEventName);
    }

    private IEnumerable<Wait> Idle()
    {
        while (true)
        {
            // A slot still held on entry is used first. With no free slot the worker stays put and
            // tries again after the pause.
            if ((HeldSlot ?? HoldFreeSlot(OwnRoom, eSlotType.Worker))?.View is { } place)
                yield return Wait.For(GoTo(place));
            yield return Wait.Seconds(dice.Range(ShortestIdle, LongestIdle));
            // Giving the slot up makes the next round draw a random one, which may be the same
            // again.
            Person.Slot.FreeCurrentSlot();
        }
    }

    private ClientController? FindUnclaimedPatient()
    {
        var slots = _icu?.Slots.Slots ?? [];
        for (var i = 0; i < slots.Count; i++)
        {
            // A bed is locked before its patient walks to it, so one who is still on the way can
            // be claimed.
            var bed = slots[i];
            if (
                !bed.IsFree
                && bed.Is(eSlotType.Client)
                && people.Find(bed.PersonId) is ClientController patient
                && !IsClaimed(patient)
            )
                return patient;
        }

        return null;
    }

    private bool IsClaimed(ClientController patient)
    {
        foreach (var employee in staff.HiredEmployees.Values)
        {
            if (employee is ICUWorkerController worker && worker.AssignedClient == patient)
                return true;
        }

        return false;
    }
}
