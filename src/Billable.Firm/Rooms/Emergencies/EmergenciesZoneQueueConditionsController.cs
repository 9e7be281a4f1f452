using Billable.Firm.Rooms.Queues;

namespace Billable.Firm.Rooms.Emergencies;

/// <summary>Lets the first paramedic in only once they have reached the door.</summary>
public sealed class EmergenciesZoneQueueConditionsController : IZoneQueueConditionsController
{
    private ZoneQueueSubController? _queue;

    public bool ShouldDequeue => _queue?.ElementAt(0) is IPatientCarrier { IsMoving: false };

    public void SetQueue(ZoneQueueSubController queue) => _queue = queue;
}
