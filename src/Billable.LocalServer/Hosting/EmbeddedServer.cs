using System.Net;
using System.Net.Sockets;
using System.Threading.Tasks;
using Billable.Engine.Diagnostics;

namespace Billable.LocalServer.Hosting;

/// <summary>
/// The server inside the game's process, on a free loopback port. The port listens at once and the server starts in the
/// background, so the window does not wait for it; an early call simply waits its turn.
/// </summary>
public sealed class EmbeddedServer : IDisposable
{
    private readonly Socket _socket = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
    private readonly Task<HttpHost?> _host;

    public EmbeddedServer(ServerOptions options)
    {
        _socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        _socket.Listen();
        Address = $"http://{_socket.LocalEndPoint}";
        _host = Task.Run(() => Start(options));
    }

    public string Address { get; }

    public void Dispose()
    {
        _host.Result?.Dispose();
        _socket.Dispose();
    }

    private HttpHost? Start(ServerOptions options)
    {
        try
        {
            return new HttpHost(options, [Address], _socket);
        }
        catch (Exception error)
        {
            // With the port closed, the login fails at once and the player is told.
            Log.Error("The local server could not start.", error);
            _socket.Dispose();
            return null;
        }
    }
}
