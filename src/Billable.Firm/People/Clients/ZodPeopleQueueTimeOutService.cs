/*
 * Works out the waiting time from the room's template and the bonuses that apply to the room. Only
 * the first client of the session, during the intro tutorial, is exempt.
 */
using Billable.Engine.Diagnostics;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Rooms;
using Billable.Firm.Tutorials;

namespace Billable.Firm.People.Clients;

/// <summary>How many seconds a person waits in the queue of their room before giving up.</summary>
public interface IPeopleQueueTimeOutService
{
    float GetCustomTimeOut(ZodPeopleController person);
}

/// <inheritdoc/>
public sealed class ZodPeopleQueueTimeOutService(ZodTutorialsHelper tutorials, ZodBonusesService bonuses)
    : IPeopleQueueTimeOutService
{
    public float GetCustomTimeOut(ZodPeopleController person)
    {
        // Comes before the room is looked at, so this client waits practically for ever wherever
        // they are.
        if (
            person.Model is ClientModel { FirstClientOfSession: true }
            && tutorials.IsLockedByTutorial(eTutorialLock.FIRST_CLIENT_PROCEDURE)
        )
            return float.MaxValue;

        // Without a waiting room there is no template to read, so the wait is zero.
        if (!person.Queue.IsInWaitingRoom || person.AssociatedZone.AssociatedZone is not ZodZoneController room)
        {
            Log.Error("#TimeOutService# Associated zone is null");
            return 0;
        }

        var template = room.ZodModel.ZodStaticModel;
        // A template of 60 seconds with a multiplier of 1.5 gives 90 seconds.
        return template.TimeOutDuration
            * bonuses.GetTotalQueueTimeOutMultiplier(template.ProcedureType, room.Model.Id, room.ZoneType);
    }
}
