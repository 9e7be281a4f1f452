namespace Billable.Firm.Rooms.Offices;

/// <summary>What an office was paid in the last minute of play.</summary>
/// <param name="start">When the player came to the building. Nothing is known of the time before.</param>
internal sealed class RecentFees(double start)
{
    private const double Window = 60;

    private readonly Queue<(double Time, double Fee)> _fees = [];

    public void Add(double now, double fee)
    {
        Forget(now);
        _fees.Enqueue((now, fee));
    }

    /// <summary>None in the first minute, of which a part would look poor beside a minute's salaries.</summary>
    public double? OfLastMinute(double now)
    {
        Forget(now);
        return now - start < Window ? null : _fees.Sum(static payment => payment.Fee);
    }

    private void Forget(double now)
    {
        while (_fees.TryPeek(out var oldest) && oldest.Time <= now - Window)
            _fees.Dequeue();
    }
}
