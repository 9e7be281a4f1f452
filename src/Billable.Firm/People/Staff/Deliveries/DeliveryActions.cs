using Billable.Engine.StateMachines;
using Billable.Firm.People.Behaviours;
using Billable.Modules.Zones;

namespace Billable.Firm.People.Staff.Deliveries;

/// <summary>The sub-machines of a courier.</summary>
public enum eDeliveryState
{
    Selector,
    CheckGoRetrieve,
    Retrieving,
    Delivery,
}

/// <inheritdoc/>
public sealed class DeliveryFsm : PeopleFsm<eDeliveryState>;

/// <inheritdoc/>
public sealed class DeliveryGoToSubState : PeopleGoToSubStateBase<eDeliveryState>;

/// <summary>An action in a courier's graph.</summary>
public abstract class DeliveryStateMachineBaseAction : ZodPeopleStateMachineBaseAction
{
    protected DeliveryWorkerController Delivery => (DeliveryWorkerController)Person;
}

/// <summary>Plans, and says whether there is anything to set out for.</summary>
public sealed class DeliveryShouldGoRetrieve : DeliveryStateMachineBaseAction
{
    public MachineEvent Yes { get; set; }
    public MachineEvent No { get; set; }

    protected override void OnEnter()
    {
        Delivery.CreateAssignment();
        Send(Delivery.HasPendingAssignment ? Yes : No);
    }
}

/// <summary>Adds what is needed now to the courier's plan.</summary>
public sealed class DeliveryCreateAssignment : DeliveryStateMachineBaseAction
{
    protected override void OnEnter() => Delivery.CreateAssignment();
}

/// <summary>Names the next storage room of the plan, or says that none is left.</summary>
public sealed class DeliveryAssignStorageToGo : DeliveryStateMachineBaseAction
{
    public required Variable<string> StorageIdOutput { get; set; }
    public MachineEvent Success { get; set; }
    public MachineEvent NoMoreToRetrieve { get; set; }

    protected override void OnEnter()
    {
        var isFound = Delivery.AssignmentSubController.TryGetNextStorageToGo(out var storageId);
        StorageIdOutput.Value = storageId ?? "";
        Send(isFound ? Success : NoMoreToRetrieve);
    }
}

/// <summary>Loads documents at the next storage room, and answers once they have flown over.</summary>
public sealed class DeliveryGetDocumentsFromStorage : DeliveryStateMachineBaseAction
{
    public MachineEvent Success { get; set; }
    public MachineEvent IsFull { get; set; }
    public MachineEvent StorageNotFound { get; set; }

    protected override void OnEnter()
    {
        KeepRunning();
        Delivery.StartAnimationGetDocumentsFromStorage(result =>
            Send(
                result switch
                {
                    eGetDocumentsResult.SUCCESS => Success,
                    eGetDocumentsResult.IS_FULL => IsFull,
                    _ => StorageNotFound,
                }
            )
        );
    }
}

/// <summary>Names the next office of the plan, or says that none is left.</summary>
public sealed class DeliveryAssignOfficeToGo : DeliveryStateMachineBaseAction
{
    public required Variable<string> OfficeIdOutput { get; set; }
    public MachineEvent Success { get; set; }
    public MachineEvent Empty { get; set; }

    protected override void OnEnter()
    {
        var isFound = Delivery.AssignmentSubController.TryGetNextOfficeToGo(out var officeId);
        OfficeIdOutput.Value = officeId ?? "";
        Send(isFound ? Success : Empty);
    }
}

/// <summary>Starts the hand-over. "DELIVERY_FINISHED" follows.</summary>
public sealed class DeliveryGiveDocumentsToOffice : DeliveryStateMachineBaseAction
{
    protected override void OnEnter() => Delivery.StartAnimationGiveDocumentsToOffice();
}

/// <summary>Puts the load back on the shelves, and drops the plan.</summary>
public sealed class DeliveryReturnDocumentsToStorages : DeliveryStateMachineBaseAction
{
    protected override void OnEnter() => Delivery.ReturnDocumentsToStorages();
}

/// <summary>Drops the load without returning it. The game does not use it.</summary>
public sealed class DeliveryClearAssociatedStorage : DeliveryStateMachineBaseAction
{
    protected override void OnEnter() => Delivery.ClearAssociatedStorage();
}

/// <summary>Notes that the courier is back in the booth, or has set out with the trolley.</summary>
public sealed class DeliverySetBoothTrolleyActive : DeliveryStateMachineBaseAction
{
    public bool Active { get; set; }

    protected override void OnEnter() => Delivery.SetDeliveryBoothTrolleyActive(Active);
}

/// <summary>Answers "YES" or "NO".</summary>
public sealed class IsTemporaryWorker : DeliveryStateMachineBaseAction
{
    protected override void OnEnter() => Delivery.SendEvent(Delivery.ZodModel.Temporary ? YesEventName : NoEventName);
}

/// <summary>Places the courier on a slot of their booth where no other stands. Temporary booths all share their places.</summary>
public sealed class DeliveryTeleportToUnoccupiedSlot(EmployeesSystem employees) : PeopleTeleportToSlotBase
{
    protected override bool IsValidSlot(SlotController slot) =>
        base.IsValidSlot(slot)
        && employees
            .Find<DeliveryWorkerController>(other => other != Person, includeTemporaryWorkers: true)
            .TrueForAll(other => other.View?.Position != slot.View?.Position);
}
