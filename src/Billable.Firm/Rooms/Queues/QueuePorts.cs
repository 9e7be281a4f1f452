using Billable.Modules.Queues;

namespace Billable.Firm.Rooms.Queues;

/// <summary>A room where people wait in line.</summary>
public interface IQueueZone
{
    ZoneQueueSubController GetZoneQueueSubController();
}

/// <summary>Says whether the first in line may come through.</summary>
public interface IZoneQueueConditionsController
{
    bool ShouldDequeue { get; }
}

/// <summary>Lets everybody through.</summary>
public sealed class DefaultZoneQueueConditionsController : IZoneQueueConditionsController
{
    public bool ShouldDequeue => true;
}

/// <summary>Hears what happens in a room's queue.</summary>
public interface IZoneQueueEventsListener
{
    void OnEnter(IQueueElement element) { }

    /// <summary>Before those behind move up.</summary>
    void OnDequeue(IQueueElement element) { }

    void OnForceExit(IQueueElement element) { }

    void OnOpen() { }

    void OnClose() { }
}
