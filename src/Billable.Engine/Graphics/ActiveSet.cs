namespace Billable.Engine.Graphics;

/// <summary>
/// The active components of one kind, cheap to join, leave and walk by index. Leaving moves the last one into the gap.
/// </summary>
internal sealed class ActiveSet<T>
    where T : class
{
    private readonly List<T> _items = [];
    private readonly Dictionary<T, int> _places = [];

    public IReadOnlyList<T> Items => _items;

    public void Add(T item)
    {
        if (_places.TryAdd(item, _items.Count))
            _items.Add(item);
    }

    public void Remove(T item)
    {
        if (!_places.Remove(item, out var place))
            return;
        var last = _items[^1];
        _items.RemoveAt(_items.Count - 1);
        if (last == item)
            return;
        _items[place] = last;
        _places[last] = place;
    }
}
