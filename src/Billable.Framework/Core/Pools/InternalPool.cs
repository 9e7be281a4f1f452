using Billable.Engine.Injection;
using Billable.Engine.Tree;

namespace Billable.Framework.Core.Pools;

/// <summary>Lends out objects that are costly to make.</summary>
public interface IPool<T> : IDisposable
{
    T Spawn();

    void Despawn(T element);
}

/// <summary>Keeps inactive copies of a template under a container, and hands out their <typeparamref name="T"/>.</summary>
public sealed class InternalPool<T> : IPool<T>
    where T : Component
{
    private readonly List<PooledObject> _pooledObjects;
    private readonly Template _template;
    private readonly Node _container;
    private readonly Injector? _injector;

    /// <param name="template">Makes a node that carries a <typeparamref name="T"/>.</param>
    /// <param name="container">Where free copies rest. Those it already holds are adopted.</param>
    /// <param name="initialSize">How many copies there are at least from the start.</param>
    /// <param name="injector">Injects new copies; by default the container's own does.</param>
    public InternalPool(Template template, Node container, int initialSize = 0, Injector? injector = null)
    {
        _template = template;
        _container = container;
        _injector = injector;
        _pooledObjects = new List<PooledObject>(initialSize);
        foreach (var existing in container.FindAll<T>(includeInactive: true).ToList())
            Register(existing);
        while (Size < initialSize)
            Expand();
    }

    public int Size => _pooledObjects.Count;

    /// <summary>The first free copy, activated where it rests.</summary>
    public T Spawn()
    {
        var entry = _pooledObjects.Find(static entry => !entry.IsUsed && entry.SceneObject.IsAlive) ?? Expand();
        entry.IsUsed = true;
        entry.SceneObject.Node.Active = true;
        return entry.SceneObject;
    }

    /// <summary>Takes a copy back. Anything that is not one of this pool's is ignored.</summary>
    public void Despawn(T? element)
    {
        foreach (var entry in _pooledObjects)
        {
            if (entry.SceneObject != element || !element.IsAlive)
                continue;
            entry.IsUsed = false;
            element.Node.SetParent(_container, keepWorldPlacement: true);
            element.Node.Active = false;
            return;
        }
    }

    /// <summary>Destroys every copy, also those in use. The pool itself stays usable.</summary>
    public void Dispose()
    {
        foreach (var entry in _pooledObjects.Where(entry => entry.SceneObject.IsAlive).ToList())
        {
            entry.SceneObject.Node.Active = false;
            entry.SceneObject.Node.Destroy();
        }

        _pooledObjects.Clear();
    }

    private PooledObject Expand()
    {
        var copy = _template.Build();
        copy.Active = false;
        if (_injector is not null)
            copy.Injector = _injector;
        return Register(_container.AddChild(copy).Require<T>());
    }

    private PooledObject Register(T sceneObject)
    {
        sceneObject.Node.Active = false;
        var entry = new PooledObject(sceneObject);
        _pooledObjects.Add(entry);
        return entry;
    }

    private sealed class PooledObject(T sceneObject)
    {
        public T SceneObject => sceneObject;

        public bool IsUsed { get; set; }
    }
}
