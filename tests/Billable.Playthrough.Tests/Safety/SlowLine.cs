using Autofac;
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Web;

namespace Billable.Playthrough.Tests.Safety;

/// <summary>How far a call has come.</summary>
public enum Flight
{
    NotSent,
    OnItsWay,

    /// <summary>The server has acted, and the game does not know yet.</summary>
    Returning,
    Answered,
}

/// <summary>A line to the server on which one command takes time in each direction, and may be lost in either.</summary>
internal sealed class SlowLine : IInstaller
{
    private const double SecondsOut = 0.7;

    /// <summary>With none, every call is as quick as ever.</summary>
    public string? Command { get; set; }

    public double SecondsBack { get; set; } = SecondsOut;

    public int RequestsToLose { get; set; }

    public int RepliesToLose { get; set; }

    public Flight Flight { get; private set; }

    public void Install(ContainerBuilder builder) =>
        builder.RegisterDecorator<IWebTransport>(
            (services, _, server) => new Carrier(this, server, services.Resolve<RoutineRunner>())
        );

    private sealed class Carrier(SlowLine line, IWebTransport server, RoutineRunner routines) : IWebTransport
    {
        private static readonly WebReply Lost = WebReply.Unreachable("lost on the way");

        public void Send(WebRequest request, Action<WebReply> done)
        {
            if (line.Command is { } command && request.Url.EndsWith(command, StringComparison.Ordinal))
                Carry(request, done).Forget();
            else
                server.Send(request, done);
        }

        private async Future Carry(WebRequest request, Action<WebReply> done)
        {
            line.Flight = Flight.OnItsWay;
            await routines.Delay(SecondsOut);
            var reply = Lost;
            if (line.RequestsToLose-- <= 0)
                server.Send(request, answer => reply = line.RepliesToLose-- > 0 ? Lost : answer);

            line.Flight = Flight.Returning;
            await routines.Delay(line.SecondsBack);
            done(reply);
            await routines.NextFrame();
            line.Flight = Flight.Answered;
        }
    }
}
