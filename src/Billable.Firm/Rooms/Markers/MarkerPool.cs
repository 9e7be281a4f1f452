using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Framework.Core.Pools;

namespace Billable.Firm.Rooms.Markers;

/// <summary>Keeps one kind of marker under a node of the game scene, where it outlasts travel.</summary>
public abstract class MarkerPool<T>(string name, Template template, int initialSize = 2)
    where T : Component
{
    [Inject]
    private readonly SceneLoader _scenes = null!;

    private InternalPool<T>? _pool;

    public virtual T Spawn()
    {
        _pool ??= new InternalPool<T>(template, _scenes.Main!.Node.AddChild(name), initialSize);
        return _pool.Spawn();
    }

    public virtual void Despawn(T? marker) => _pool?.Despawn(marker);
}
