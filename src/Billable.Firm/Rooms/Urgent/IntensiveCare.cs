/*
 * Lets clients wait in a queue and moves them on as client slots come free. Each Tick tries to
 * dequeue before it advances the queue itself, and BindViewInternal ties the queue to the room's
 * view. The speed service adds a bonus, looked up by zone id, to the pace that its base class
 * works out.
 */
using Billable.Engine.Injection;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Rooms.Queues;
using Billable.Firm.Rooms.Staffing;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms.Urgent;

/// <summary>Queues seasonal clients for its beds.</summary>
public sealed class ICUZoneController : ZodZoneController, IQueueZone
{
    public ZoneQueueSubController Queue { get; } = new(new DefaultZoneQueueConditionsController());

    public ZoneQueueSubController GetZoneQueueSubController() => Queue;

    public override void Tick(float deltaTime)
    {
        base.Tick(deltaTime);
        // At most one attempt is made per tick, so several free slots take several ticks to fill.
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

/// <summary>The post of one intensive-care worker.</summary>
public sealed class ICUBoothController : VendrelEmployeeZoneController;

/// <summary>The pace of one treatment.</summary>
public sealed class ICUTimedJobSpeedFactorService(ZoneController booth) : ZodZoneTimedJobSpeedFactorService(booth)
{
    [Inject] private readonly ZodBonusesService _bonuses = null!;

    /// <summary>
    /// The bonus is added, not multiplied: a base of 1 and a bonus of 0.5 give 1.5.
    /// </summary>
    public override float GetSpeedFactor() => base.GetSpeedFactor() + _bonuses.GetTotalICUSpeedBonus(Zone.Model.Id);
}
