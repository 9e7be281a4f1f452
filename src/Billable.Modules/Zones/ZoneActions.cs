/*
 * Two state-machine actions do their whole work on entry: they look up a zone by its template's
 * ZoneType, store its id in a variable and send one of two events. The base action supplies the
 * searches and the choice between the first match and a random one.
 */
using Billable.Engine.StateMachines;

namespace Billable.Modules.Zones;

/// <summary>Finds a zone of a kind. The game does not use it.</summary>
public sealed class ZoneFindByType : ZoneStateMachineBaseAction
{
    public string ZoneType { get; set; } = "";

    public bool SelectRandom { get; set; }

    public required Variable<string> StoreZoneId { get; set; }

    public MachineEvent OnZoneFoundEvent { get; set; }

    public MachineEvent OnZoneNotFoundEvent { get; set; }

    protected override void OnEnter()
    {
        var zone = FindZoneOfType(ZoneType, SelectRandom);
        if (zone is not null)
            StoreZoneId.Value = zone.Model.Id;
        // Sent after the id is stored, so whatever reacts to the event can read it; without a
        // match the variable keeps its earlier value.
        Send(zone is null ? OnZoneNotFoundEvent : OnZoneFoundEvent);
    }
}

/// <summary>Finds a built child zone of a kind. The game does not use it.</summary>
public sealed class ZoneFindChidlByType : ZoneStateMachineBaseAction
{
    public string ParentZoneId { get; set; } = "";

    public string ChildZoneType { get; set; } = "";

    public bool SelectRandom { get; set; }

    public required Variable<string> StoreChildZoneId { get; set; }

    public MachineEvent OnChildFoundEvent { get; set; }

    public MachineEvent OnChildNotFoundEvent { get; set; }

    protected override void OnEnter()
    {
        // An unknown parent gives a null list and a childless one an empty list; Choose turns both
        // into null, so both send OnChildNotFoundEvent.
        var child = Choose(FindChildZones(ParentZoneId, ChildZoneType), SelectRandom);
        if (child is not null)
            StoreChildZoneId.Value = child.Model.Id;
        Send(child is null ? OnChildNotFoundEvent : OnChildFoundEvent);
    }
}
