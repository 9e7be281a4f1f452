/*
 * Ties the waiting queue to the life of its room: it ticks after the room, is bound once the room
 * has a view, and is unbound on disposal.
 */
using Billable.Firm.Rooms.Queues;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms.Receptions;

/// <summary>Holds the queue that every new client joins. Its booths call them out of it.</summary>
public sealed class ReceptionController : ZodZoneController, IQueueZone
{
    public ZoneQueueSubController Queue { get; } = new(new DefaultZoneQueueConditionsController());

    public ZoneQueueSubController GetZoneQueueSubController() => Queue;

    public override void Dispose()
    {
        base.Dispose();
        Queue.UnbindView();
    }

    public override void Tick(float deltaTime)
    {
        base.Tick(deltaTime);
        Queue.Tick(deltaTime);
    }

    protected override void BindViewInternal(IZoneView baseView)
    {
        base.BindViewInternal(baseView);
        // View is read only after the base has bound it; if it is still null, the queue stays
        // unbound.
        if (View is { } view)
            Queue.BindView(view, hasTimeOut: true);
    }
}
