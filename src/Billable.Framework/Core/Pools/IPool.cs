namespace Billable.Framework.Core.Pools;

/// <summary>Lends out objects that are costly to make.</summary>
public interface IPool<T> : IDisposable
{
    T Spawn();

    void Despawn(T element);
}
