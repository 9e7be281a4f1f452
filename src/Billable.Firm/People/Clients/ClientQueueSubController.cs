using System.Numerics;
using Billable.Modules.Queues;

namespace Billable.Firm.People.Clients;

/// <summary>A client in a queue where nobody sits down: they walk to each new place, and wait as long as the queue says.</summary>
public sealed class ClientQueueSubController(ClientController client) : IQueueElement
{
    public bool HasCustomTimeOut => false;

    public float GetCustomTimeOut() => 0;

    public void OnAssignQueuePosition(Vector3 worldPoint)
    {
        client.Navigation.MoveTo(worldPoint);
        client.SendEvent("QUEUE_POSITION");
    }

    public void OnCloseQueue() => client.SendEvent("QUEUE_CLOSE");

    public void OnFinishQueue() => client.SendEvent("QUEUE_FINISH");

    public void OnQueueWaitTimeOut() => client.SendEvent("QUEUE_TIMEOUT");
}
