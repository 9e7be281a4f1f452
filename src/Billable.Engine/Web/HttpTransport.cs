using System.Threading.Tasks;

namespace Billable.Engine.Web;

/// <summary>Real HTTP. A server that does not connect or answer in time counts as a network error.</summary>
public sealed class HttpTransport : IWebTransport, IDisposable
{
    private const int MaxReplyBytes = 32 << 20;

    private readonly Lazy<HttpClient> _client;

    public HttpTransport() => _client = new Lazy<HttpClient>(CreateClient);

    public TimeSpan ConnectTimeout { get; init; } = TimeSpan.FromSeconds(3);

    public TimeSpan ReplyTimeout { get; init; } = TimeSpan.FromSeconds(15);

    public void Send(WebRequest request, Action<WebReply> done) => Task.Run(async () => done(await Exchange(request)));

    public void Dispose()
    {
        if (_client.IsValueCreated)
            _client.Value.Dispose();
    }

    private HttpClient CreateClient() =>
        new(new SocketsHttpHandler { ConnectTimeout = ConnectTimeout, Proxy = new RemoteOnlyProxy(HttpClient.DefaultProxy) })
        {
            Timeout = ReplyTimeout,
            MaxResponseContentBufferSize = MaxReplyBytes,
        };

    private async Task<WebReply> Exchange(WebRequest request)
    {
        try
        {
            using var message = new HttpRequestMessage(request.Form is null ? HttpMethod.Get : HttpMethod.Post, request.Url);
            if (request.Form is not null)
                message.Content = new FormUrlEncodedContent(request.Form);
            if (request.IdempotencyKey is { } key)
                message.Headers.Add(WebRequest.IdempotencyHeader, key);
            using var response = await _client.Value.SendAsync(message);
            return new WebReply((int)response.StatusCode, await response.Content.ReadAsStringAsync());
        }
        catch (Exception error)
        {
            // Whatever went wrong, from a malformed address to a time-out, the sender must get its answer.
            return WebReply.Unreachable(error.Message);
        }
    }

    /// <summary>The machine's proxy, except for this machine's own addresses, which no proxy could reach.</summary>
    private sealed class RemoteOnlyProxy(System.Net.IWebProxy system) : System.Net.IWebProxy
    {
        public System.Net.ICredentials? Credentials { get; set; } = system.Credentials;

        public Uri? GetProxy(Uri destination) => system.GetProxy(destination);

        public bool IsBypassed(Uri host) => host.IsLoopback || system.IsBypassed(host);
    }
}
