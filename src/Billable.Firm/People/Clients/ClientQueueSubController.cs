using System.Numerics;
using Billable.Firm.People.InRooms;
using Billable.Modules.Queues;

namespace Billable.Firm.People.Clients;

/// <summary>
/// A client in a queue where nobody sits down: they walk to each new place, and wait as long as the queue says.
/// The game does not use it.
/// </summary>
public sealed class ClientQueueSubController(ClientController client) : IQueueElement
{
    public bool HasCustomTimeOut => false;

    public float GetCustomTimeOut() => 0;

    public void OnAssignQueuePosition(Vector3 worldPoint)
    {
        client.Navigation.MoveTo(worldPoint);
        client.SendEvent(QueueFsmEvents.NewPosition);
    }

    public void OnCloseQueue() => client.SendEvent(QueueFsmEvents.Closed);

    public void OnFinishQueue() => client.SendEvent(QueueFsmEvents.Finished);

    public void OnQueueWaitTimeOut() => client.SendEvent(QueueFsmEvents.TimedOut);
}
