/*
 * Wraps a QueueController as a room's waiting line and tells listeners who comes and goes.
 * BindView or BindViewFromModel has to supply the queue first; until then, and again after
 * UnbindView, nobody can enter or be called. People join through TryToEnqueue and leave through
 * TryToDequeue, which also asks the room's conditions, or through ForceExit, which does not.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Billable.Firm.Rooms.Views;
using Billable.Modules.Queues;

namespace Billable.Firm.Rooms.Queues;

/// <summary>A room's waiting line. Until a view gives it places it is closed and empty.</summary>
public sealed class ZoneQueueSubController(IZoneQueueConditionsController conditions)
{
    private readonly List<IZoneQueueEventsListener> _listeners = [];
    private QueueController? _queue;

    public int Length => _queue?.QueueCount ?? 0;

    /// <summary>
    /// Without a queue the line counts as full, so a caller looking for a free place finds none.
    /// </summary>
    public bool IsFull => _queue?.IsFull ?? true;

    public Vector3 EntryPosition => _queue?.GetEntryPosition() ?? QueueConstants.INVALID_QUEUE_POSITION;

    public bool IsOpen => _queue?.IsOpen ?? false;

    /// <summary>Whether it stands on places of its own, rather than on borrowed ones or none.</summary>
    public bool HasQueue { get; private set; }

    public void BindView(ZodZoneView zoneView, bool hasTimeOut)
    {
        if (zoneView.QueueView is not { } places)
            return;
        places.Initialize();
        BindViewFromModel(new QueueModel(places.Capacity, hasTimeOut ? 0 : null), places);
        HasQueue = true;
        // Opens the queue itself rather than through Open, so listeners do not hear OnOpen for it.
        if (zoneView.QueueShouldStartOpen)
            _queue.Open();
    }

    /// <summary>
    /// Leaves HasQueue alone, so a line bound straight through here counts as standing on borrowed
    /// places.
    /// </summary>
    [MemberNotNull(nameof(_queue))]
    public void BindViewFromModel(QueueModel model, IQueueView queueView)
    {
        _queue = new QueueController(model, queueView);
        _queue.Initialize();
    }

    /// <summary>Sends everybody away without telling the listeners.</summary>
    public void UnbindView()
    {
        _queue?.Close();
        _queue?.Dispose();
        _queue = null;
        HasQueue = false;
    }

    public void AddZoneQueueListener(IZoneQueueEventsListener listener) => _listeners.Add(listener);

    public void RemoveZoneQueueListener(IZoneQueueEventsListener listener) => _listeners.Remove(listener);

    public void Tick(float deltaTime) => _queue?.Tick(deltaTime);

    public IQueueElement? ElementAt(int index) => _queue?.ElementAt(index);

    public bool IsEnqueued(IQueueElement person) => _queue?.IsEnqueued(person) ?? false;

    public void Open()
    {
        _queue?.Open();
        // The 0 is a filler that the callback ignores, since opening concerns no one person.
        Tell(0, static (listener, _) => listener.OnOpen());
    }

    public void Close()
    {
        _queue?.Close();
        Tell(0, static (listener, _) => listener.OnClose());
    }

    public bool TryToEnqueue(IQueueElement person)
    {
        // The queue may still refuse somebody when open and not full, and then no listener hears
        // of it.
        if (_queue is not { IsOpen: true, IsFull: false } || !_queue.Enqueue(person))
            return false;
        Tell(person, static (listener, entered) => listener.OnEnter(entered));
        return true;
    }

    public bool TryToDequeue()
    {
        // Dequeue comes last because it takes the person out; the checks before it must already
        // have passed.
        if (
            _queue is not { IsOpen: true, QueueCount: > 0 } queue
            || !conditions.ShouldDequeue
            || queue.Dequeue() is not { } person
        )
            return false;
        Tell(person, static (listener, first) => listener.OnDequeue(first));
        queue.AdvanceQueue();
        return true;
    }

    /// <summary>
    /// Works on a closed line too, and listeners are told even if the person was not in it.
    /// </summary>
    public void ForceExit(IQueueElement person)
    {
        _queue?.Remove(person);
        _queue?.AdvanceQueue();
        Tell(person, static (listener, gone) => listener.OnForceExit(gone));
    }

    private void Tell<T>(T subject, Action<IZoneQueueEventsListener, T> news)
    {
        // Goes through a copy, so a listener may add or remove listeners while being told. One
        // removed midway still hears this piece of news.
        foreach (var listener in _listeners.ToArray())
            news(listener, subject);
    }
}
