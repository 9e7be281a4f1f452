namespace Billable.Firm.Rooms.Offices;

/// <summary>What an office is paid in a minute of play, judged by the last one.</summary>
/// <param name="start">When the player came to the building. Nothing is known of the time before.</param>
internal sealed class RecentFees(double start)
{
    private const double Window = 60;

    // A first fee that came at once would otherwise promise a fortune.
    private const double ShortestWindow = 20;

    private readonly Queue<(double Time, double Fee)> _fees = [];

    public void Add(double now, double fee)
    {
        Forget(now);
        _fees.Enqueue((now, fee));
    }

    public double PerMinute(double now)
    {
        Forget(now);
        return _fees.Sum(static payment => payment.Fee) * Window / Math.Clamp(now - start, ShortestWindow, Window);
    }

    private void Forget(double now)
    {
        while (_fees.TryPeek(out var oldest) && oldest.Time <= now - Window)
            _fees.Dequeue();
    }
}
