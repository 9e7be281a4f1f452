/*
 * Holds distinct elements in list order and remembers, for each, when it was last updated and
 * whether it is still partial. An ordered dictionary maps the element to its Knowledge, so
 * look-ups by element and by position use the same store. Elements come in through Admit, which
 * refuses duplicates, and their state is read and changed through About, which refuses strangers.
 * Expiry is worked out from the time provider on demand, and the caller decides what to do about
 * it.
 */
using System.Collections;
using Billable.Framework.Server;

namespace Billable.Templates.Collections;

/// <summary>Knows when each element was last updated.</summary>
public interface IExpirableCollection<in T>
{
    bool IsExpired(T element);

    float LastUpdateTime(T element);

    void SetAsUpdated(T element);

    int CalculateTimeToExpire(T element);
}

/// <summary>Knows whether all of each element has been received, or only a summary.</summary>
public interface IPartialDataCollection<in T>
{
    bool IsComplete(T element);

    bool IsPartial(T element);

    void SetAsPartial(T element);

    void SetAsComplete(T element);
}

/// <summary>A list of distinct elements, each of which enters as partial and just updated. Nothing leaves by expiring.</summary>
public sealed class ExpirablePartialUniqueList<T>(ITimeProvider timeProvider, int expirationDuration)
    : IList<T>,
        IExpirableCollection<T>,
        IPartialDataCollection<T>
    where T : notnull
{
    private readonly OrderedDictionary<T, Knowledge> _elements = [];

    public int Count => _elements.Count;

    public bool IsReadOnly => false;

    public T this[int index]
    {
        get => _elements.GetAt(index).Key;
        set
        {
            // Writing an element to the place it already has changes nothing, so its time and
            // partial flag survive. An element held at another index makes Admit throw, and the
            // old one stays.
            if (IndexOf(value) != index)
                _elements.SetAt(index, value, Admit(value));
        }
    }

    public void Add(T item) => Insert(Count, item);

    public void Insert(int index, T item) => _elements.Insert(index, item, Admit(item));

    public bool Remove(T item) => _elements.Remove(item);

    public void RemoveAt(int index) => _elements.RemoveAt(index);

    public void Clear() => _elements.Clear();

    public bool Contains(T item) => _elements.ContainsKey(item);

    public int IndexOf(T item) => _elements.IndexOf(item);

    public void CopyTo(T[] array, int arrayIndex) => _elements.Keys.CopyTo(array, arrayIndex);

    public IEnumerator<T> GetEnumerator() => _elements.Keys.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// Zero counts as expired.
    /// </summary>
    public bool IsExpired(T element) => CalculateTimeToExpire(element) <= 0;

    public float LastUpdateTime(T element) => About(element).LastUpdateTime;

    public void SetAsUpdated(T element) => About(element).LastUpdateTime = timeProvider.Time;

    /// <summary>
    /// Goes negative once the time is past. With a duration of 60, an element updated at 100 has 30
    /// left at 130 and 0 at 160.
    /// </summary>
    public int CalculateTimeToExpire(T element) => About(element).LastUpdateTime + expirationDuration - timeProvider.Time;

    public bool IsComplete(T element) => !IsPartial(element);

    public bool IsPartial(T element) => About(element).IsPartial;

    public void SetAsPartial(T element) => About(element).IsPartial = true;

    public void SetAsComplete(T element) => About(element).IsPartial = false;

    /// <summary>
    /// Runs as an argument, so a duplicate throws before the dictionary is changed.
    /// </summary>
    private Knowledge Admit(T item) =>
        Contains(item)
            ? throw new DuplicateItemException($"Element {item} is already present in list.")
            : new Knowledge { LastUpdateTime = timeProvider.Time };

    /// <summary>
    /// Asking about an element that is not held throws; use Contains first when that is in doubt.
    /// </summary>
    private Knowledge About(T element) =>
        _elements.GetValueOrDefault(element)
        ?? throw new ItemNotFoundException($"Element {element} is not present in collection.");

    /// <summary>
    /// A class, so that the setters above change the stored entry in place. Removing an element
    /// drops it, and adding the element again starts afresh.
    /// </summary>
    private sealed class Knowledge
    {
        public bool IsPartial { get; set; } = true;

        public int LastUpdateTime { get; set; }
    }
}
