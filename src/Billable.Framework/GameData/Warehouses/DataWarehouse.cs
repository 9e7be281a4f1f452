/*
 * Keeps models in a dictionary by id, and queues those whose references are still unresolved.
 * Register adds a model to both. A resolving pass tries each queued model once through
 * ResolveReferences(T), which a derived class overrides, and puts back those that fail.
 */
using System.Collections;
using Billable.Engine.Diagnostics;
using Billable.Framework.Core.Pools;

namespace Billable.Framework.GameData.Warehouses;

/// <summary>
/// Live models of one kind by id, in registration order. A model stays pending until its references to other models
/// resolve; the resolving methods answer whether everything they tried did.
/// </summary>
public interface IWarehouse<T> : IEnumerable<T>
    where T : class
{
    void Register(string id, T model);

    void Unregister(string id);

    void RegisterAndResolve(string id, T model);

    T? Find(string? id);

    IEnumerable<T> Find(Func<T, bool> filter);

    void Clear();

    bool ResolveReferences(string id);

    bool ResolveReferences(T model);

    bool ResolveAllReferences();

    /// <summary>Up to two passes over the pending models.</summary>
    bool ResolvePending();

    /// <summary>One pass over the pending models.</summary>
    bool ResolveFailed();
}

/// <summary>A warehouse whose models always resolve. Derive to link them to others.</summary>
public class DataWarehouse<T> : IWarehouse<T>
    where T : class
{
    private readonly OrderedDictionary<string, T> _models = [];

    public LinkedQueue<T> FailedElements { get; } = new();

    /// <summary>
    /// On a duplicate id the first model stays, and the new one is neither stored nor queued.
    /// </summary>
    public virtual void Register(string id, T model)
    {
        if (_models.TryAdd(id, model))
            FailedElements.Enqueue(model);
        else
            Log.Warning($"#Warehouse# Model element with id {id} is already in warehouse {GetType().Name}");
    }

    public void Unregister(string id)
    {
        if (_models.Remove(id, out var model))
            FailedElements.Remove(model);
        else
            Log.Warning($"#Warehouse# Model elemen with id {id} is not registered in the warehouse {GetType().Name}");
    }

    public void RegisterAndResolve(string id, T model)
    {
        Register(id, model);
        // Goes by id, so after a duplicate this resolves the model already held, not the one
        // passed in.
        ResolveReferences(id);
    }

    public T? Find(string? id) => id is null ? null : _models.GetValueOrDefault(id);

    public IEnumerable<T> Find(Func<T, bool> filter) => _models.Values.Where(filter);

    public void Clear()
    {
        _models.Clear();
        FailedElements.Clear();
    }

    public bool ResolveReferences(string id)
    {
        // An unknown id or a failed model still retries the queue, and the answer is then whether
        // the queue ended up empty.
        if (Find(id) is not { } model || !ResolveReferences(model))
            return ResolveFailed();
        // Leaves the queue first, so the pass below doesn't resolve it again; that pass retries
        // models that may have waited for this one.
        FailedElements.Remove(model);
        ResolveFailed();
        return true;
    }

    public virtual bool ResolveReferences(T model) => true;

    public bool ResolveAllReferences()
    {
        // Emptied first, so that a model already pending isn't queued twice.
        FailedElements.Clear();
        foreach (var model in _models.Values)
            FailedElements.Enqueue(model);
        return ResolvePending();
    }

    /// <summary>
    /// The second pass runs only when the first leaves something, such as a model that waited for
    /// one resolved after it.
    /// </summary>
    public bool ResolvePending() => ResolveFailed() || ResolveFailed();

    public bool ResolveFailed()
    {
        // The count is fixed before the loop, so a model put back waits for the next pass instead
        // of being retried endlessly.
        for (var left = FailedElements.Count; left > 0; left--)
        {
            var model = FailedElements.Dequeue();
            if (!ResolveReferences(model))
                FailedElements.Enqueue(model);
        }

        return FailedElements.Count == 0;
    }

    public IEnumerator<T> GetEnumerator() => _models.Values.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
