namespace Billable.Firm.Rooms.Offices;

/// <summary>What an office has been paid within the last minute of play.</summary>
internal sealed class RecentFees
{
    private const double Window = 60;

    private readonly Queue<(double Time, double Fee)> _fees = [];

    public void Add(double now, double fee)
    {
        Forget(now);
        _fees.Enqueue((now, fee));
    }

    public double Sum(double now)
    {
        Forget(now);
        return _fees.Sum(static payment => payment.Fee);
    }

    private void Forget(double now)
    {
        while (_fees.TryPeek(out var oldest) && oldest.Time <= now - Window)
            _fees.Dequeue();
    }
}
