using Billable.Firm.People.Behaviours;
using Billable.Firm.Rooms.Receptions;

namespace Billable.Firm.People.Clients;

/// <summary>An action of a client.</summary>
public abstract class ClientStateMachineBaseAction : ZodPeopleStateMachineBaseAction
{
    protected ClientController Client => (ClientController)Person;
}

/// <summary>Sends "STATE_ICU" for a client who was saved on their way through the ICU, else "STATE_UNKNOWN".</summary>
public sealed class ClientCheckInitialState : ClientStateMachineBaseAction
{
    protected override void OnEnter() =>
        Send(Client.ClientModel.ProcessState == eClientProcessState.UNKNOWN ? "STATE_UNKNOWN" : "STATE_ICU");
}

/// <summary>Waits at a booth, and has it let the client go should its receptionist leave. It never finishes.</summary>
public sealed class ClientWatchReceptionBooth : ClientStateMachineBaseAction
{
    public string BoothId { get; set; } = "";

    protected override void OnEnter() => KeepRunning();

    protected override void OnUpdate(float deltaTime)
    {
        if (ZonesSystem.Find(BoothId) is ReceptionBoothController { IsReceptionistAvailable: false } booth)
            booth.MakeClientLeave();
    }
}

/// <summary>Shows what the client came for.</summary>
public sealed class ClientShowOfficeAlert : ClientStateMachineBaseAction
{
    protected override void OnEnter() => Client.ShowAlert(eClientAlert.PROCEDURE);
}

/// <summary>Shows why the client is giving up, and on which room.</summary>
public sealed class ClientShowAngry(IClientEventsListener listener) : ClientStateMachineBaseAction
{
    public eClientAlert Alert { get; set; }

    /// <summary>None for an office, which has the icon of its cases.</summary>
    public string? RoomIcon { get; set; }

    protected override void OnEnter()
    {
        Client.ShowAlert(Alert, RoomIcon);
        listener.OnClientLeftAngry(Client);
    }
}

/// <summary>Puts a spring in the step of a client whose case is won.</summary>
public sealed class ClientShowHappy : ClientStateMachineBaseAction
{
    protected override void OnEnter()
    {
        Client.HideAlerts();
        Client.SetHealed(true);
    }
}

/// <summary>Gives up the client's slot and room, but not their place in a queue. From then on they are not saved.</summary>
public sealed class ClientCleanUp : ClientStateMachineBaseAction
{
    protected override void OnEnter()
    {
        Client.Slot.FreeCurrentSlot();
        Client.AssociatedZone.FreeZone();
        Client.ClientModel.SetProcessState(eClientProcessState.LEAVING);
    }
}

/// <summary>Has the client removed after this tick.</summary>
public sealed class ClientDispose(ClientsSystem clients) : ClientStateMachineBaseAction
{
    protected override void OnEnter() => clients.RemoveClient(Client);
}
