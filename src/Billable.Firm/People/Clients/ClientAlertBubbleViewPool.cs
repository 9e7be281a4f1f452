/*
 * Hands out bubbles from a pool per kind, which is created when that kind is first asked for and
 * found again on return through the bubble's own Kind.
 */
using Billable.Engine.Injection;
using Billable.Firm.Rooms.Markers;

namespace Billable.Firm.People.Clients;

/// <summary>Keeps clients' bubbles, one pool for each kind.</summary>
public sealed class ClientAlertBubbleViewPool(Injector injector)
{
    private readonly Dictionary<eClientAlert, KindPool> _pools = [];

    public ClientAlertBubbleView Spawn(eClientAlert kind)
    {
        if (!_pools.TryGetValue(kind, out var pool))
        {
            pool = injector.Inject(new KindPool(kind));
            _pools[kind] = pool;
        }

        return pool.Spawn();
    }

    /// <summary>
    /// Throws for a kind that was never spawned, as it has no pool yet.
    /// </summary>
    public void Despawn(ClientAlertBubbleView bubble) => _pools[bubble.Kind].Despawn(bubble);

    private sealed class KindPool(eClientAlert kind)
        : MarkerPool<ClientAlertBubbleView>($"{kind}ClientAlertBubbleViews", ClientAlertBubbleView.Of(kind));
}
