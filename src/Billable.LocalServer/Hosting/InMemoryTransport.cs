using Billable.Engine.Diagnostics;
using Billable.Engine.Web;

namespace Billable.LocalServer.Hosting;

/// <summary>A server that answers inside the call, whatever the host name, so that every reply comes on the next frame.</summary>
public sealed class InMemoryTransport(ServerOptions options) : IWebTransport, IDisposable
{
    private GameServer? _server;

    public void Send(WebRequest request, Action<WebReply> done)
    {
        // Started on first use: many runs never call it.
        Log.Guard(() => _server ??= new GameServer(options));
        var path = Uri.UnescapeDataString(new Uri(request.Url).AbsolutePath);
        done(
            _server?.Answer(path, request.Form?.ToDictionary(), request.IdempotencyKey)
                ?? WebReply.Unreachable("The local server did not start.")
        );
    }

    public void Dispose() => _server?.Dispose();
}
