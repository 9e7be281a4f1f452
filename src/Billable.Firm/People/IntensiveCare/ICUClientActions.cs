using System.Numerics;
using Billable.Engine.Diagnostics;
using Billable.Engine.Routines;
using Billable.Engine.StateMachines;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.People.Clients;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.IntensiveCare;
using Billable.Modules.People;
using Billable.Modules.Zones;

namespace Billable.Firm.People.IntensiveCare;

/// <summary>An action of a client on their way through the ICU.</summary>
public abstract class ICUClientStateMachineBaseAction : ICUStateMachineBaseAction
{
    protected ClientController Client => (ClientController)Person;

    protected bool IsPastTheQueue =>
        Client.ClientModel.ProcessState is eClientProcessState.HEADING_ICU_BED or eClientProcessState.ICU_BED;
}

/// <summary>Sends "YES" for a client of the active season when the ICU is built. Any other is healed, and gets "NO".</summary>
public sealed class ClientShouldGoToICU(ISeasonsSystem seasons) : ICUClientStateMachineBaseAction
{
    protected override void OnEnter()
    {
        var isOfThisSeason = Client.ClientModel.IsEventClient && Client.ClientModel.SeasonId == seasons.CurrentSeason?.Id;
        if (isOfThisSeason && seasons.IsSeasonActive && ICUZone is { IsBuilt: true })
        {
            Send(YesEventName);
            return;
        }

        Client.SetHealed(true);
        Send(NoEventName);
    }
}

/// <summary>
/// Walks to the ICU, joins its queue and takes a seat. A loaded client starts at the queue's entry, or gets "QUEUE_FINISH"
/// if they had a bed. "ERROR" says that there is no way there.
/// </summary>
public sealed class ClientJoinICUQueue : ICUClientStateMachineBaseAction, IPeopleNavigationEventsListener
{
    private ICUZoneController _icu = null!;

    /// <summary>There is no ICU, no place in its queue, or no seat that can be reached.</summary>
    public MachineEvent OnEnqueueFailed { get; set; }

    public void OnTargetPointReached(PeopleController person)
    {
        Person.Navigation.RemoveExternalEventsListener();
        Join();
    }

    public void OnNavigationError(string errorMessage)
    {
        Log.Error($"Failed to navigate: {errorMessage}");
        Send(ErrorEventName);
    }

    public void OnPathNodeReached(PeopleController person, Vector3 directionNextNode) { }

    public void OnLookDirectionReached(PeopleController person) { }

    protected override void OnEnter()
    {
        if (ICUZone is not { } icu)
        {
            Log.Error("Could not find ICU zone");
            Send(OnEnqueueFailed);
            return;
        }

        _icu = icu;

        // Before the walk, not after it: a client who belongs to no room would be left out of a save made on the way.
        Person.AssociatedZone.AssociateZone(icu, callAssociateEvent: true);
        KeepRunning();
        if (IsPastTheQueue)
        {
            Send("QUEUE_FINISH");
        }
        else if (Client.ClientModel.ProcessState is eClientProcessState.HEADING_ICU_QUEUE or eClientProcessState.ICU_QUEUE)
        {
            Person.Navigation.Teleport(icu.Queue.EntryPosition, Quaternion.Identity);
            Join();
        }
        else
        {
            Client.ClientModel.SetProcessState(eClientProcessState.HEADING_ICU_QUEUE);
            Person.Navigation.MoveTo(icu.Queue.EntryPosition);
            Person.Navigation.AddExternalEventsListener(this);
        }
    }

    private void Join()
    {
        if (!_icu.Queue.TryToEnqueue(Person.Queue))
        {
            Send(OnEnqueueFailed);
            return;
        }

        Client.ClientModel.SetProcessState(eClientProcessState.ICU_QUEUE);
        if (HoldFreeSlot(_icu, eSlotType.OfficeWaiting)?.View is { } seat)
        {
            Play(GoTo(seat, OnEnqueueFailed));
            return;
        }

        Log.Warning($"No free slot of type {eSlotType.OfficeWaiting}");
        Send(OnEnqueueFailed);
    }
}

/// <summary>Takes a free bed and lies down in it; a loaded client is there at once. Sends "ERROR" when that fails.</summary>
public sealed class ClientProcessICU : ICUClientStateMachineBaseAction
{
    protected override void OnEnter()
    {
        if (HoldFreeSlot(ICUZone, eSlotType.Client) is not { View: { } place } bed)
        {
            Log.Error(ICUZone is null ? "Could not find ICU zone" : "Could not find any empty bed!");
            Send(ErrorEventName);
            return;
        }

        Play(LieDown(bed, place));
    }

    private IEnumerable<Wait> LieDown(SlotController bed, ISlotView place)
    {
        if (IsPastTheQueue)
        {
            SettleOn(place);
        }
        else
        {
            Client.ClientModel.SetProcessState(eClientProcessState.HEADING_ICU_BED);
            yield return Wait.For(GoTo(place));
        }

        Client.ClientModel.SetProcessState(eClientProcessState.ICU_BED);
        bed.OnPersonReachesSlot();
    }
}
