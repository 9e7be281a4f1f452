namespace Billable.Firm.Rooms.Queues;

/// <summary>How many seconds something usually takes with each client of a room.</summary>
internal sealed class UsualTime
{
    private const int ClientsRemembered = 10;

    // Even where couriers are short, hardly any client takes this much longer than the others.
    private const float Grace = 30;

    private readonly Queue<float> _times = [];

    private float _current;

    /// <summary>
    /// Over the last clients, without the one who is here. The longest time is left out, since a client who waited for the
    /// firm's first courier says nothing about the next.
    /// </summary>
    public float Average { get; private set; }

    /// <summary>In a room that is stuck no client ever leaves, so the one who is here counts once they have taken far longer.</summary>
    public float Seconds => Math.Max(Average, _current - Grace);

    public void Resume(float average)
    {
        Average = average;
        for (var client = 0; client < ClientsRemembered; client++)
            _times.Enqueue(average);
    }

    public void Add(float seconds) => _current += seconds;

    public void OnClientLeft()
    {
        if (_times.Count == ClientsRemembered)
            _times.Dequeue();
        _times.Enqueue(_current);
        Average = _times.Count > 1 ? (_times.Sum() - _times.Max()) / (_times.Count - 1) : _current;
        _current = 0;
    }
}
