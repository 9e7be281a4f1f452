using Autofac;
using Billable.Engine.Injection;
using Billable.Engine.Web;

namespace Billable.Simulation;

/// <summary>Sits between the game and its server: records what is asked, and can answer in the server's place.</summary>
public sealed class Wire : IInstaller
{
    /// <summary>The network error of every request while <see cref="IsCut"/>.</summary>
    public const string CutReason = "the wire is cut";

    public bool IsCut { get; set; }

    public List<string> Urls { get; } = [];

    /// <summary>Null lets a request through.</summary>
    public Func<string, WebReply?> Answer { get; set; } = _ => null;

    public int Count(string part) => Urls.Count(url => url.Contains(part));

    public void Install(ContainerBuilder builder) =>
        builder.RegisterDecorator<IWebTransport>((_, _, server) => new Tap(this, server));

    private sealed class Tap(Wire wire, IWebTransport server) : IWebTransport
    {
        public void Send(WebRequest request, Action<WebReply> done)
        {
            wire.Urls.Add(request.Url);
            if ((wire.IsCut ? WebReply.Unreachable(CutReason) : wire.Answer(request.Url)) is { } reply)
                done(reply);
            else
                server.Send(request, done);
        }
    }
}
