using Billable.Engine.Routines;
using Billable.Firm.Tutorials;

namespace Billable.Firm.Dialogs.Commands;

/// <summary>Listens for one gameplay event, from when it is made until it is disposed.</summary>
internal sealed class AwaitedEvent : IGameplaySecondaryListener, IDisposable
{
    private readonly IGameplayEventsListener _events;
    private readonly string _name;
    private bool _hasArrived;

    public AwaitedEvent(IGameplayEventsListener events, string name)
    {
        _events = events;
        _name = name;
        events.AddSecondaryListener(this);
    }

    /// <summary>Called inside the event, a frame before <see cref="Arrival"/> is over.</summary>
    public Action? OnArrived { get; init; }

    public Wait Arrival => Wait.Until(() => _hasArrived);

    // A script's event is read in capitals, while an id inside an event's name may have small letters.
    public void OnGameplayEvent(string eventName)
    {
        if (!eventName.Equals(_name, StringComparison.OrdinalIgnoreCase))
            return;
        _hasArrived = true;
        OnArrived?.Invoke();
    }

    public void Dispose() => _events.RemoveSecondaryListener(this);
}
