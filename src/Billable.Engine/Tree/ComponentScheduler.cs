/*
 * Keeps a list of components with frame hooks and a queue of nodes to end. Components join when
 * they become active and stay listed until RemoveDestroyed finds them inactive, so one switched
 * off and on between two sweeps keeps its place. IsScheduled mirrors membership and prevents
 * duplicates.
 */
using System.Collections.Concurrent;
using System.Reflection;
using Billable.Engine.Diagnostics;

namespace Billable.Engine.Tree;

/// <summary>Runs the per-frame hooks of active components, in the order they were enabled, and ends destroyed nodes.</summary>
internal sealed class ComponentScheduler
{
    private static readonly ConcurrentDictionary<Type, bool> HasFrameHooks = new();

    private readonly List<Component> _components = [];
    private readonly Queue<Node> _doomed = new();

    public void Add(Component component)
    {
        // Most components are only data; leaving them out keeps the frame's cost to what really moves.
        if (component.IsScheduled || !HasFrameHooks.GetOrAdd(component.GetType(), OverridesFrameHook))
            return;
        component.IsScheduled = true;
        _components.Add(component);
    }

    public void Doom(Node node) => _doomed.Enqueue(node);

    public void Update(float deltaTime)
    {
        // Count is read afresh on each turn, so a component enabled by an OnStart here still
        // starts in this loop.
        for (var i = 0; i < _components.Count; i++)
        {
            if (_components[i] is not { IsActive: true, HasStarted: false } component)
                continue;
            // Set before the call, so an OnStart that throws is not repeated every frame.
            component.HasStarted = true;
            Log.Guard(static c => c.Start(), component);
        }

        // The count is fixed beforehand, so components that an OnUpdate adds wait for the next
        // Update, which starts them first.
        for (int i = 0, count = _components.Count; i < count; i++)
        {
            if (_components[i] is { IsActive: true, HasStarted: true } component)
                Log.Guard(static call => call.component.Update(call.deltaTime), (component, deltaTime));
        }
    }

    public void LateUpdate()
    {
        for (int i = 0, count = _components.Count; i < count; i++)
        {
            if (_components[i] is { IsActive: true, HasStarted: true } component)
                Log.Guard(static c => c.LateUpdate(), component);
        }
    }

    public void RemoveDestroyed()
    {
        // Demolishing deactivates components, so it precedes the sweep; nodes doomed by its hooks
        // are taken in the same loop.
        while (_doomed.TryDequeue(out var node))
            node.Demolish();
        _components.RemoveAll(static component =>
        {
            component.IsScheduled = component.IsActive;
            return !component.IsScheduled;
        });
    }

    private static bool OverridesFrameHook(Type type) =>
        type.GetMethods(BindingFlags.Instance | BindingFlags.NonPublic)
            .Any(method => method.Name is "OnStart" or "OnUpdate" or "OnLateUpdate" && method.DeclaringType != typeof(Component));
}
