/*
 * Supplies the room ids, staff checks and graph variables shared by the lessons on paralegals and
 * couriers. Derived lessons combine the checks to decide when to start and complete. SetVariables
 * is sealed: it lets the derived class set its staff flags, then sets the two room flags itself.
 */
using Billable.Firm.Rooms;
using Billable.Modules.Behaviours;
using Billable.Modules.Tutorials;

namespace Billable.Firm.Tutorials.Catalogue;

/// <summary>What the three ways into the lesson on paralegals and couriers have in common.</summary>
public abstract class DocumentsTutorialController(ITutorialView view) : ZodTutorialController(view)
{
    protected const string PARALEGALROOM_ID = ZodZonesConstants.MEDICATION_SUPPLIES_ID;
    protected const string DELIVERYROOM_ID = ZodZonesConstants.DELIVERY_ROOM_ID;

    private const string PARALEGAL_TYPE = "PARALEGAL";
    private const string DELIVERY_TYPE = "DELIVERY";

    protected bool IsFirstBuilding => !IsNextVendrelUnlocked(FIRST_VENDREL_LEVEL);

    protected bool IsParalegalHired => AreThereHiredEmployees(PARALEGAL_TYPE);

    protected bool IsDeliveryHired => AreThereHiredEmployees(DELIVERY_TYPE);

    public sealed override void SetVariables(IFsm controller)
    {
        // Once the next building is unlocked, no variable is written and the graph keeps the
        // values it has.
        if (!IsFirstBuilding)
            return;
        SetStaffVariables(controller);
        SetBoolReference(controller, "ParalegalRoomBuilt", IsZoneBuilt(PARALEGALROOM_ID));
        SetBoolReference(controller, "DeliveryRoomBuilt", IsZoneBuilt(DELIVERYROOM_ID));
    }

    protected abstract void SetStaffVariables(IFsm controller);
}
