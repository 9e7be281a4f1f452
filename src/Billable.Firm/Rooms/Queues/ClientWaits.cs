namespace Billable.Firm.Rooms.Queues;

/// <summary>How long it takes from a client's call until work on them can begin, in seconds.</summary>
internal sealed class ClientWaits
{
    private const int ClientsRemembered = 10;

    private int _clients;
    private float _current;
    private float _currentDelay;

    /// <summary>Over the last clients, without the one who is here.</summary>
    public float Average { get; private set; }

    /// <summary>The part of <see cref="Average"/> that need not be.</summary>
    public float AverageDelay { get; private set; }

    /// <summary>In a room that is stuck no client ever leaves, so the one who is here counts once they have waited longer.</summary>
    public float Usual => Math.Max(Average, _current);

    /// <summary>The part of <see cref="Usual"/> that need not be.</summary>
    public float UsualDelay => Math.Max(AverageDelay, _currentDelay);

    public void Resume(float average, float averageDelay)
    {
        Average = average;
        AverageDelay = averageDelay;
        _clients = average > 0 ? ClientsRemembered : 0;
    }

    public void Add(float seconds, bool isDelay = false)
    {
        _current += seconds;
        if (isDelay)
            _currentDelay += seconds;
    }

    public void OnClientLeft()
    {
        _clients = Math.Min(_clients + 1, ClientsRemembered);
        Average += (_current - Average) / _clients;
        AverageDelay += (_currentDelay - AverageDelay) / _clients;
        _current = 0;
        _currentDelay = 0;
    }
}
