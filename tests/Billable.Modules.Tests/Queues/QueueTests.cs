/*
 * Runs a QueueController with room for three and a time-out of 10 against a view with three
 * points. The guests append their callbacks to the shared `_seen` list, so its order is the order
 * in which the controller called them. Each keeps the z of its assigned point as `Place`. The
 * queue starts closed, so tests that need guests in line open it first, usually through Fill.
 */
using System.Numerics;
using Billable.Engine.Tree;
using Billable.Modules.Queues;

namespace Billable.Modules.Tests.Queues;

public sealed class QueueTests
{
    private readonly List<string> _seen = [];
    private readonly QueueView _view = new Node("Queue").Add<QueueView>();
    private readonly QueueController _queue;
    private readonly Guest _a;
    private readonly Guest _b;
    private readonly Guest _c;

    public QueueTests()
    {
        for (var i = 0; i < 3; i++)
            _view.AddPoint();
        _queue = new QueueController(new QueueModel(capacity: 3, timeOutDuration: 10), _view);
        _a = new Guest("a", _seen);
        _b = new Guest("b", _seen);
        _c = new Guest("c", _seen);
    }

    [Fact]
    public void AQueueRefusesWhenClosedFullOrAlreadyJoined()
    {
        Assert.False(_queue.Enqueue(_a));
        _queue.Open();
        Assert.Null(_queue.Dequeue());
        // The guests are enqueued in array order: a joins, a second try by a is refused, b and c
        // take the remaining room, and d finds the queue full.
        Assert.Equal([true, false, true, true, false], new[] { _a, _a, _b, _c, new Guest("d", _seen) }.Select(_queue.Enqueue));
    }

    [Fact]
    public void ElementsMoveUpOnlyWhenToldAndExtraOnesShareTheLastPlace()
    {
        Fill();
        // The last of the three points is the entry at z = 1, which leaves standing places at 0
        // and 0.5. The third guest therefore shares 0.5 with the second.
        Assert.Equal([0, 0.5f, 0.5f], new[] { _a.Place, _b.Place, _c.Place });
        Assert.Same(_a, _queue.Dequeue());
        Assert.Equal(["a finished"], _seen);
        Assert.Equal(0.5f, _b.Place);
        _queue.AdvanceQueue();
        Assert.Equal([0, 0.5f], new[] { _b.Place, _c.Place });
    }

    [Fact]
    public void EachTimesOutOnceAtItsOwnLimitAndMayLeaveFromTheCallback()
    {
        Fill();
        _c.Limit = 5;
        _a.OnTimeOut = () => _queue.Remove(_a);
        // Waiting times grow to 20 in steps of 5. The limit of 5 puts c ahead of a and b, who have
        // the default 10. Since a removes itself inside its callback, this also checks that b is
        // still reached, and nobody is reported twice although b goes on waiting.
        for (var i = 0; i < 4; i++)
            _queue.Tick(5);
        Assert.Equal(["c timed out", "a timed out", "b timed out"], _seen);
        Assert.Equal(QueueConstants.NO_TIME, _queue.GetTimeWaitingInQueue(_a));
        Assert.Equal(20, _queue.GetTimeWaitingInQueue(_b));
    }

    [Fact]
    public void ClosingSendsEverybodyAwayFromTheTail()
    {
        Fill();
        _queue.Close();
        Assert.Equal(["c closed", "b closed", "a closed"], _seen);
        Assert.Equal(0, _queue.QueueCount);
    }

    [Fact]
    public void TheLastChildIsTheEntry()
    {
        Assert.Equal(["01", "02", "Entry"], _view.Node.Children.Select(child => child.Name));
        Assert.Equal(Vector3.UnitZ, _queue.GetEntryPosition());
        _view.RemovePoint();
        _view.RemovePoint();
        // The one point left serves as the entry, so even index 0 has no standing place.
        Assert.Equal(Vector3.Zero, _queue.GetEntryPosition());
        Assert.Equal(QueueConstants.INVALID_QUEUE_POSITION, _queue.GetPosition(0));
    }

    private void Fill()
    {
        _queue.Open();
        Assert.All([_a, _b, _c], guest => Assert.True(_queue.Enqueue(guest)));
    }

    private sealed class Guest(string name, List<string> seen) : IQueueElement
    {
        public float Place { get; private set; }

        public float? Limit { get; set; }

        public Action? OnTimeOut { get; set; }

        public bool HasCustomTimeOut => Limit.HasValue;

        public float GetCustomTimeOut() => Limit!.Value;

        public void OnAssignQueuePosition(Vector3 worldPoint) => Place = worldPoint.Z;

        public void OnFinishQueue() => seen.Add($"{name} finished");

        public void OnCloseQueue() => seen.Add($"{name} closed");

        public void OnQueueWaitTimeOut()
        {
            seen.Add($"{name} timed out");
            OnTimeOut?.Invoke();
        }
    }
}
