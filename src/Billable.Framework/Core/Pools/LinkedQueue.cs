namespace Billable.Framework.Core.Pools;

/// <summary>A first-in, first-out queue from which any element can also be removed.</summary>
public sealed class LinkedQueue<T>
{
    private readonly LinkedList<T> _list = [];

    public int Count => _list.Count;

    public void Enqueue(T element) => _list.AddLast(element);

    public T Peek() => (_list.First ?? throw new InvalidOperationException("The queue is empty.")).Value;

    public T Dequeue()
    {
        var first = Peek();
        _list.RemoveFirst();
        return first;
    }

    public bool Remove(T element) => _list.Remove(element);

    public void Clear() => _list.Clear();
}
