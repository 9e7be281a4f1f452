namespace Billable.Modules.Zones;

/// <summary>One concern of a zone, owned by its controller.</summary>
public abstract class ZoneSubController(ZoneController zone)
{
    public ZoneController Zone { get; } = zone;
}
