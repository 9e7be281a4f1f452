namespace Billable.Templates.Collections;

/// <summary>Items that come out in the order of a comparison. Equal ones come out in no particular order.</summary>
public sealed class PriorityQueue<T>(Comparison<T> compareFunction, int size) : IDisposable
{
    private readonly PriorityQueue<T, T> _heap = new(size, Comparer<T>.Create(compareFunction));

    public int Length => _heap.Count;

    public bool IsEmpty() => _heap.Count == 0;

    public PriorityQueue<T> Enqueue(T item)
    {
        _heap.Enqueue(item, item);
        return this;
    }

    public PriorityQueue<T> EnqueueArray(IEnumerable<T> items)
    {
        _heap.EnqueueRange(items.Select(item => (item, item)));
        return this;
    }

    public T? Dequeue() => _heap.TryDequeue(out var item, out _) ? item : default;

    public T Peek() => _heap.Peek();

    public PriorityQueue<T> Clone() => new PriorityQueue<T>(compareFunction, _heap.Capacity).EnqueueArray(ToArray());

    /// <summary>In the order in which they would come out.</summary>
    public T[] ToArray() => [.. _heap.UnorderedItems.Select(entry => entry.Element).Order(_heap.Comparer)];

    public override string ToString() => $"[{string.Join(',', ToArray())}]";

    public void Clear() => _heap.Clear();

    public void Dispose() => Clear();
}
