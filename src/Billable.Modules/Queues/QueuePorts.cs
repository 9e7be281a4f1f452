using System.Numerics;

namespace Billable.Modules.Queues;

/// <summary>Anything that can wait in a queue.</summary>
public interface IQueueElement
{
    bool HasCustomTimeOut { get; }

    void OnAssignQueuePosition(Vector3 worldPoint);

    /// <summary>It has been taken out at the head.</summary>
    void OnFinishQueue();

    /// <summary>The queue is closing with the element still in it.</summary>
    void OnCloseQueue();

    /// <summary>Once for each stay. The element keeps its place until it is removed.</summary>
    void OnQueueWaitTimeOut();

    /// <summary>In seconds; asked again on every tick.</summary>
    float GetCustomTimeOut();
}
