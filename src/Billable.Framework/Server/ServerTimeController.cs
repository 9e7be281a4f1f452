using Billable.Engine;
using Billable.Engine.Timing;
using Billable.Framework.Core.Messaging;
using Billable.Framework.Core.Utilities;

namespace Billable.Framework.Server;

/// <summary>
/// The server's time: what the login said, plus what the machine's clock has run since. Before that, the machine's own.
/// </summary>
public sealed class ServerTimeController(IMessageBus bus, Clock clock) : ITimeProvider, IFrameSystem
{
    private int _localTimeAtReference;
    private float _timeElapsed;

    public int ServerReferenceTime
    {
        get;
        set
        {
            field = value;
            _localTimeAtReference = LocalTime;
        }
    }

    public int Time => GetServerTimestamp();

    FramePhase IFrameSystem.Phase => FramePhase.Input;

    private int LocalTime => clock.UtcNow.ToTimestamp();

    public int GetDelta() => LocalTime - _localTimeAtReference;

    public int GetServerTimestamp() => ServerReferenceTime + GetDelta();

    public DateTime GetServerTime() => GetServerTimestamp().ToDateTime();

    public int GetHoursDifferenceWithServer() => clock.ZoneOffset.Hours;

    void IFrameSystem.Step()
    {
        if (_timeElapsed < 1f)
        {
            _timeElapsed += clock.DeltaTime;
            return;
        }

        _timeElapsed -= 1f;
        bus.Notify(new SecondElapsedEvent(GetServerTimestamp()));
    }

    /// <summary>Published about once a second of game time, and never twice in a frame.</summary>
    public readonly record struct SecondElapsedEvent(int Time) : IMessageBusEvent;
}
