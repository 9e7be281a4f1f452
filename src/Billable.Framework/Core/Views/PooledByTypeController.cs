/*
 * Routes each call to one of several pools by a type name that must match exactly. Calls that give
 * a type go through FindPool, which warns and yields null for an unknown one; FreeView without a
 * type tries the pools in list order.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;

namespace Billable.Framework.Core.Views;

/// <summary>Several pools of views, chosen by a type name. The game does not use it.</summary>
public sealed class PooledByTypeController : Component, IInitializable, IDisposable
{
    public IReadOnlyList<PoolByTypeNode> Pools { get; init; } = [];

    public void Initialize() => ForEachPool(pool => pool.Initialize());

    public void Dispose() => ForEachPool(pool => pool.Dispose());

    public void FreeAll() => ForEachPool(pool => pool.FreeAll());

    public GenericPooledController? FindPool(string type)
    {
        var pool = Pools.FirstOrDefault(node => node.Type == type)?.Pool;
        if (pool is null)
            Log.Warning($"Controller {Node.Name} does not support the type {type}");
        return pool;
    }

    public IUpdatableView? Show(string type, IModel? model)
    {
        // Prepares all the pools, not just the one asked for, and does so even when the type turns
        // out to be unknown.
        Initialize();
        return FindPool(type)?.Show(model);
    }

    /// <summary>
    /// An unknown type gives false even for a null view, whereas a known type gives true for it.
    /// </summary>
    public bool FreeView(string type, IUpdatableView? view) => FindPool(type)?.FreeView(view) ?? false;

    public bool FreeView(string type, IModel? model) => FindPool(type)?.FreeView(model) ?? false;

    /// <summary>
    /// Stops at the first pool that answers true. Null is therefore settled by the first pool, and
    /// gives false only when the list is empty.
    /// </summary>
    public bool FreeView(IUpdatableView? view) => Pools.Any(node => node.Pool.FreeView(view));

    public bool FreeView(IModel? model) => Pools.Any(node => node.Pool.FreeView(model));

    private void ForEachPool(Action<GenericPooledController> action)
    {
        foreach (var node in Pools)
            action(node.Pool);
    }
}

/// <summary>The pool that serves one type name.</summary>
public sealed record PoolByTypeNode(string Type, GenericPooledController Pool);
