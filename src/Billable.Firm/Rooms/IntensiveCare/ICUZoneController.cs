/*
 * Runs a client queue beside the ordinary room logic, letting the queue move on only when a client
 * slot is free.
 */
using Billable.Firm.Rooms.Queues;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms.IntensiveCare;

/// <summary>Queues seasonal clients for its beds.</summary>
public sealed class ICUZoneController : ZodZoneController, IQueueZone
{
    public ZoneQueueSubController Queue { get; } = new(new DefaultZoneQueueConditionsController());

    public ZoneQueueSubController GetZoneQueueSubController() => Queue;

    public override void Tick(float deltaTime)
    {
        base.Tick(deltaTime);
        // Tried before the queue's own tick, and at most once a tick, so several free beds fill
        // over several ticks.
        if (Queue.Length > 0 && HasFreeSlot(eSlotType.Client))
            Queue.TryToDequeue();
        Queue.Tick(deltaTime);
    }

    protected override void BindViewInternal(IZoneView baseView)
    {
        base.BindViewInternal(baseView);
        if (View is { } view)
            Queue.BindView(view, hasTimeOut: true);
        RefreshZoneLogic();
    }
}
