using Billable.Engine.StateMachines;
using Billable.Firm.People.Clients;
using Billable.Firm.People.Requests;
using Billable.Firm.Rooms.Offices;

namespace Billable.Firm.People.Behaviours;

/// <summary>An action of a lawyer, on their office and its client.</summary>
public abstract class LawyerStateMachineBaseAction : ZodPeopleStateMachineBaseAction
{
    protected OfficeRoomController? GetAssociatedOffice() => OwnRoom as OfficeRoomController;

    protected ClientController? GetAssociatedClient() => GetAssociatedOffice()?.Client;
}

/// <summary>Asks whether the office has all it needs for its procedure.</summary>
public sealed class LawyerCanStartJob : LawyerStateMachineBaseAction
{
    public MachineEvent Yes { get; set; }

    public MachineEvent No { get; set; }

    protected override void OnEnter() => Send(GetAssociatedOffice() is { CanStartProcedure: true } ? Yes : No);
}

/// <summary>Asks whether the office has a client.</summary>
public sealed class LawyerHasAssignedCase : PeopleQuestion
{
    protected override bool Answer => OwnRoom is OfficeRoomController { HasClient: true };
}

/// <summary>Ends the office's procedure, which pays the fee and lets the client go.</summary>
public sealed class LawyerProcessClient : LawyerStateMachineBaseAction
{
    protected override void OnEnter() => GetAssociatedOffice()?.ProcessClient();
}

/// <summary>Asks the office's client to play an animation. An earlier request stays open.</summary>
public sealed class LawyerRequestClientAnimation(PeopleRequestsService requests) : LawyerStateMachineBaseAction
{
    public required string AnimationName { get; set; }

    public bool IsOneShot { get; set; }

    public MachineEvent ClientNotFound { get; set; }

    protected override void OnEnter()
    {
        if (GetAssociatedClient() is { } client)
            requests.TrySendAnimationRequest(Person.Model.Id, client.Model.Id, AnimationName, IsOneShot);
        else
            Send(ClientNotFound);
    }
}
