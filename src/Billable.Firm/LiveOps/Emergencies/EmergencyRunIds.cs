namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>Numbers the runs of all emergencies, so that latecomers of one never count for the next.</summary>
public sealed class EmergencyRunIds
{
    private int _next = 100;

    public int Take() => _next++;
}
