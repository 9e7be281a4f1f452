namespace Billable.Firm.Rooms.Queues;

/// <summary>How many seconds something usually takes with each client of a room.</summary>
internal sealed class UsualTime
{
    private const int ClientsRemembered = 10;

    private int _clients;
    private float _current;

    /// <summary>Over the last clients, without the one who is here.</summary>
    public float Average { get; private set; }

    /// <summary>In a room that is stuck no client ever leaves, so the one who is here counts once they have taken longer.</summary>
    public float Seconds => Math.Max(Average, _current);

    public void Resume(float average)
    {
        Average = average;
        _clients = ClientsRemembered;
    }

    public void Add(float seconds) => _current += seconds;

    public void OnClientLeft()
    {
        _clients = Math.Min(_clients + 1, ClientsRemembered);
        Average += (_current - Average) / _clients;
        _current = 0;
    }
}
