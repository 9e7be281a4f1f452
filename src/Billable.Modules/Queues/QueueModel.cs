namespace Billable.Modules.Queues;

/// <summary>A queue's limits and who is waiting in it. It starts closed.</summary>
/// <param name="capacity">The most elements it holds.</param>
/// <param name="timeOutDuration">Seconds. Without one nobody times out, not even an element with a limit of its own.</param>
public sealed class QueueModel(int capacity, float? timeOutDuration = null)
{
    public int Capacity => capacity;

    public bool HasTimeOut => timeOutDuration.HasValue;

    public float TimeOutDuration => timeOutDuration ?? 0;

    public bool IsOpen { get; internal set; }

    /// <summary>The head first.</summary>
    internal List<QueueStay> Stays { get; } = [];
}

/// <summary>One element's wait in a queue.</summary>
internal sealed class QueueStay(IQueueElement element)
{
    public IQueueElement Element => element;

    public float TimeOnQueue { get; set; }

    public bool HasTimedOut { get; set; }
}
