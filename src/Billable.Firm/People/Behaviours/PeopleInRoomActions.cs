using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.StateMachines;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Receptions;
using Billable.Firm.Rooms.Views;
using Billable.Firm.World.Buildings;
using Billable.Modules.People;
using Billable.Modules.Zones;

namespace Billable.Firm.People.Behaviours;

/// <summary>Makes the person belong to a room. The game does not use it.</summary>
public sealed class PeopleAssociateToZone : ZodPeopleStateMachineBaseAction
{
    public string ZoneId { get; set; } = "";

    protected override void OnEnter() => Person.AssociatedZone.AssociateZone(ZonesSystem.Find(ZoneId), callAssociateEvent: true);
}

/// <summary>Makes the person belong to no room.</summary>
public sealed class PeopleFreeAssociatedZone : ZodPeopleStateMachineBaseAction
{
    protected override void OnEnter() => Person.AssociatedZone.FreeZone();
}

/// <summary>Finds what the building calls one of the rooms that every building has.</summary>
public sealed class PeopleFindBuildingZone(IVendrelDependantDataProvider ids) : StateAction
{
    /// <summary>The room's id in the first building.</summary>
    public required string ZoneId { get; set; }

    public required Variable<string> StoreZoneId { get; set; }

    protected override void OnEnter() => StoreZoneId.Value = ids.GetIdByCurrentVendrel(ZoneId);
}

/// <summary>Starts a job of the given room. The game does not use it.</summary>
public sealed class PeopleStartZoneJob : ZodPeopleStateMachineBaseAction
{
    public string ZoneId { get; set; } = "";

    protected override void OnEnter() => ZonesSystem.Find(ZoneId)?.TimedJobs.CreateJob(Person.ZoneTimedJob).Start();
}

/// <summary>Starts a job of the person's own room, with that room's duration and pace.</summary>
public sealed class PeopleStartAssociatedZoneJob(Injector injector) : ZodPeopleStateMachineBaseAction
{
    protected override void OnEnter()
    {
        if (OwnRoom is not { } room)
            return;

        var pace = injector.Inject(new ZodZoneTimedJobSpeedFactorService(room));
        room.TimedJobs.CreateJobWithSpeedFactor(Person.ZoneTimedJob, type: 0, pace).Start();
    }
}

/// <summary>Ends the person's job at once; "JOB_FINISHED" follows. The game does not use it.</summary>
public sealed class PeopleFinishCurrentJob : ZodPeopleStateMachineBaseAction
{
    protected override void OnEnter() => Person.ZoneTimedJob.CurrentJob?.Finish();
}

/// <summary>Drops the person's job without an event.</summary>
public sealed class PeopleCancelCurrentJob : ZodPeopleStateMachineBaseAction
{
    protected override void OnEnter() => Person.ZoneTimedJob.CancelCurrentJob();
}

/// <summary>Asks whether the person has a job running.</summary>
public sealed class PeopleIsWorkingOnJob : PeopleQuestion
{
    protected override bool Answer => Person.ZoneTimedJob.CurrentJob is not null;
}

/// <summary>Presents the person to a booth's receptionist.</summary>
public sealed class PeopleSetAsReceptionBoothClient : ZodPeopleStateMachineBaseAction
{
    public string BoothId { get; set; } = "";

    public MachineEvent ReceptionistNotAvailable { get; set; }

    protected override void OnEnter()
    {
        if (ZonesSystem.Find(BoothId) is ReceptionBoothController { IsReceptionistAvailable: true } booth)
            booth.AssociateClient(Person);
        else
            Send(ReceptionistNotAvailable);
    }
}

/// <summary>Sends an event to the behaviour of a room's look, if it has one. The game does not use it.</summary>
public sealed class PeopleTrySendEventToZone(IZonesSystem zones) : PeopleStateMachineBaseAction
{
    public string ZoneId { get; set; } = "";

    public required string EventNameToSend { get; set; }

    protected override void OnEnterInternal()
    {
        if (zones.Find(ZoneId) is { } zone)
            (zone.BaseView as ZodZoneView)?.Fsm?.SendEvent(EventNameToSend);
        else
            Log.Error($"No zone with id {ZoneId} found.");
    }
}

/// <summary>Has the person removed after this tick.</summary>
public sealed class PeopleDispose(IZodPeopleSystem people) : ZodPeopleStateMachineBaseAction
{
    protected override void OnEnter() => people.Remove(Person);
}

/// <summary>Sends one of two events, by the value of a variable.</summary>
public sealed class CheckFsmBool : StateAction
{
    public bool Variable { get; set; }

    public MachineEvent TrueEvent { get; set; }

    public MachineEvent FalseEvent { get; set; }

    protected override void OnEnter() => Send(Variable ? TrueEvent : FalseEvent);
}
