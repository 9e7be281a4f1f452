/*
 * Holds the person's room and writes every change to three places at once: the property here, the
 * id in the model and the state machine's global variable. Changes go through Set, which keeps
 * them in step.
 */
using Billable.Modules.Zones;

namespace Billable.Firm.People.InRooms;

/// <summary>The room that a person belongs to, kept alike in their model and in their behaviour.</summary>
public sealed class PeopleAssociatedZoneSubController(ZodPeopleController person)
{
    public const string ZoneIdVariable = "AssociatedZoneId";
    public const string AssociatedEvent = "ASSOCIATED_TO_ZONE";

    public ZoneController? AssociatedZone { get; private set; }

    public bool HasZone => AssociatedZone is not null;

    public void AssociateZone(ZoneController? zone, bool callAssociateEvent)
    {
        // A null zone leaves the present room as it is; only FreeZone takes a person out.
        if (zone is null)
            return;

        // Stored before the event is sent, so a state that reacts to it already reads the new id.
        Set(zone);
        if (callAssociateEvent)
            person.SendEvent(AssociatedEvent);
    }

    public void FreeZone()
    {
        if (HasZone)
            Set(null);
    }

    private void Set(ZoneController? zone)
    {
        AssociatedZone = zone;
        // No room is written as an empty id, never as null.
        person.ZodModel.AssociatedZoneId = zone?.Model.Id ?? "";
        person.Fsm?.SetGlobalString(ZoneIdVariable, person.ZodModel.AssociatedZoneId);
    }
}
