namespace Billable.Framework.GameData.Warehouses;

/// <summary>
/// Live models of one kind by id, in registration order. A model stays pending until its references to other models
/// resolve; the resolving methods answer whether everything they tried did.
/// </summary>
public interface IWarehouse<T> : IEnumerable<T> where T : class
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
