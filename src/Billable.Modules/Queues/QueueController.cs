/*
 * Runs a first-come line in which each element is wrapped in a stay that records its waiting time.
 * Enqueue adds at the tail, Dequeue takes the head, and AdvanceQueue must follow for the others to
 * move up. Tick ages the stays and reports timeouts, but removes nobody. Since callbacks may
 * change the line, the loops that make them walk a snapshot and check it against the live list.
 */
using System.Numerics;
using Billable.Engine.Diagnostics;

namespace Billable.Modules.Queues;

/// <summary>A waiting line. Elements may join or leave from inside any of their callbacks.</summary>
public sealed class QueueController(QueueModel model, IQueueView view)
{
    /// <summary>
    /// The model's own list, not a copy, so changes here, including the clearing in Dispose, are
    /// changes to the model.
    /// </summary>
    private readonly List<QueueStay> _stays = model.Stays;
    /// <summary>
    /// Tick's snapshot, reused between ticks. A callback must not call Tick, which would change
    /// this list in the middle of its loop.
    /// </summary>
    private readonly List<QueueStay> _ticking = [];

    public int QueueCount => _stays.Count;

    public int Capacity => model.Capacity;

    public bool IsOpen => model.IsOpen;

    public bool IsFull => QueueCount >= Capacity;

    public void Initialize() => view.Initialize();

    /// <summary>Empties the queue without telling anybody.</summary>
    public void Dispose()
    {
        view.Dispose();
        _stays.Clear();
    }

    public Vector3 GetEntryPosition() => view.GetEntryWorldPoint();

    public Quaternion GetEntryRotation() => view.GetEntryWorldRotation();

    public Vector3 GetPosition(int index) => view.GetQueueWorldPosition(index);

    public void Open() => model.IsOpen = true;

    /// <summary>Tells and removes everybody, from the tail to the head.</summary>
    public void Close()
    {
        // Closed before anybody is told, so an element that tries to rejoin from its callback is
        // refused.
        model.IsOpen = false;
        // The filter runs as the loop advances, so an element that an earlier callback removed is
        // not told. With A, B, C, if C's callback removes A, only C and B hear of it.
        foreach (var stay in Enumerable.Reverse(_stays).ToList().Where(_stays.Contains))
        {
            stay.Element.OnCloseQueue();
            _stays.Remove(stay);
        }
    }

    public void Tick(float deltaTime)
    {
        if (!model.HasTimeOut)
            return;
        _ticking.Clear();
        _ticking.AddRange(_stays);
        foreach (var stay in _ticking)
        {
            stay.TimeOnQueue += deltaTime;
            var limit = stay.Element.HasCustomTimeOut ? stay.Element.GetCustomTimeOut() : model.TimeOutDuration;
            // An earlier callback in this tick may have removed the stay. An element that left and
            // rejoined has a new stay, which starts at zero and is first aged on the next tick.
            if (stay.HasTimedOut || stay.TimeOnQueue < limit || !_stays.Contains(stay))
                continue;
            stay.HasTimedOut = true;
            stay.Element.OnQueueWaitTimeOut();
        }
    }

    public bool IsEnqueued(IQueueElement queueElement) => StayOf(queueElement) is not null;

    /// <summary>Whether one of the line's places has nobody in it, which never happens: the line closes its gaps.</summary>
    public bool IsSlotEmpty(int slotIndex) => slotIndex >= 0 && slotIndex < QueueCount && ElementAt(slotIndex) is null;

    public IQueueElement? ElementAt(int index) => index >= 0 && index < QueueCount ? _stays[index].Element : null;

    /// <summary>
    /// Stays at zero for a waiting element when the model has no timeout, because Tick then returns
    /// before it adds any time.
    /// </summary>
    public float GetTimeWaitingInQueue(IQueueElement queueElement) => StayOf(queueElement)?.TimeOnQueue ?? QueueConstants.NO_TIME;

    public bool Enqueue(IQueueElement queueElement)
    {
        // The first reason that applies is the one logged, so a duplicate in a full queue is
        // reported as full.
        var refusal =
            !IsOpen ? "Queue is closed, it must be openned first."
            : IsFull ? "Queue is full."
            : IsEnqueued(queueElement) ? "Element is already inside that queue."
            : null;
        if (refusal is not null)
        {
            Log.Warning($"Unable to enqueue new element in queue. {refusal}");
            return false;
        }

        _stays.Add(new QueueStay(queueElement));
        queueElement.OnAssignQueuePosition(GetPosition(QueueCount - 1));
        return true;
    }

    /// <summary>Takes out the head. The others stay where they stand until <see cref="AdvanceQueue"/>.</summary>
    public IQueueElement? Dequeue()
    {
        if (!IsOpen || ElementAt(0) is not { } head)
        {
            Log.Warning(
                IsOpen
                    ? "No queue element to dequeue. Queue is empty."
                    : "Unable to dequeue new element in queue. Queue is closed, it must be openned first."
            );
            return null;
        }

        // Removed before the callback, so the head can rejoin at the tail from inside it, even if
        // the queue was full.
        Remove(head);
        head.OnFinishQueue();
        return head;
    }

    /// <summary>Tells every element its present place.</summary>
    public void AdvanceQueue()
    {
        foreach (var stay in _stays.ToArray())
        {
            // The index is looked up afresh for each stay. With A, B, C, if A leaves in its
            // callback, B is told place 0 and C place 1.
            if (_stays.IndexOf(stay) is not QueueConstants.INVALID_INDEX and var index)
                stay.Element.OnAssignQueuePosition(GetPosition(index));
        }
    }

    /// <summary>Tells nobody and moves nobody up.</summary>
    public void Remove(IQueueElement queueElement)
    {
        if (StayOf(queueElement) is { } stay)
            _stays.Remove(stay);
    }

    private QueueStay? StayOf(IQueueElement element)
    {
        foreach (var stay in _stays)
        {
            if (stay.Element == element)
                return stay;
        }

        return null;
    }
}
