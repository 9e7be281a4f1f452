/*
 * Puts Kestrel in front of a GameServer. The constructor opens the game, then starts listening and
 * returns only once that has succeeded. Each request passes through ProcessRequestAsync to Answer,
 * which reads a posted form, or none for other methods, and writes the game's reply as JSON.
 * Unreadable bodies are answered here and never reach the game.
 */
using System.Net;
using System.Net.Sockets;
using System.Threading.Tasks;
using Billable.Engine.Diagnostics;
using Billable.Engine.Web;
using Billable.LocalServer.Protocol;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.AspNetCore.WebUtilities;
using Microsoft.Extensions.Logging.Abstractions;
using Microsoft.Extensions.Options;

namespace Billable.LocalServer.Hosting;

/// <summary>
/// A <see cref="GameServer"/> over HTTP. It runs the bare web server, which leaves the process's signals to its owner.
/// </summary>
internal sealed class HttpHost : IHttpApplication<HttpContext>, IDisposable
{
    /// <summary>
    /// 2 &lt;&lt; 20 is 2,097,152 bytes, or 2 MiB.
    /// </summary>
    private const int MaxBodyBytes = 2 << 20;

    // A body is in memory, about twice over, before its signature can be checked.
    private const int MaxConnections = 64;
    private const int MaxFormFields = 8;

    /// <summary>
    /// The log sink in force where the host is constructed, so an owner must set its own before
    /// that.
    /// </summary>
    private readonly ILogSink? _log = Log.Sink;
    private readonly GameServer _game;
    private readonly KestrelServer _web;

    /// <param name="options">The game server's.</param>
    /// <param name="urls">Where to listen.</param>
    /// <param name="bound">A socket that is already listening on the one address in <paramref name="urls"/>.</param>
    public HttpHost(ServerOptions options, IEnumerable<string> urls, Socket? bound = null)
    {
        _game = new GameServer(options);
        var sockets = new SocketTransportOptions();
        // Kestrel takes the listening socket as it is instead of binding one. The same socket is
        // returned for any address, which is why only one may be given.
        if (bound is not null)
            sockets.CreateBoundListenSocket = _ => bound;
        var settings = new KestrelServerOptions
        {
            AddServerHeader = false,
            Limits = { MaxRequestBodySize = MaxBodyBytes, MaxConcurrentConnections = MaxConnections },
        };
        _web = new KestrelServer(
            Options.Create(settings),
            new SocketTransportFactory(Options.Create(sockets), NullLoggerFactory.Instance),
            NullLoggerFactory.Instance
        );
        try
        {
            foreach (var url in urls)
                Addresses.Add(url);
            // Blocks, so that a failure such as a port in use is thrown to the constructor's
            // caller.
            _web.StartAsync(this, CancellationToken.None).GetAwaiter().GetResult();
        }
        catch
        {
            // The caller never receives the object when a constructor throws, so the open database
            // must be released here.
            Dispose();
            throw;
        }
    }

    /// <summary>
    /// Once started, these are the addresses really bound, with a port of 0 replaced by the one
    /// chosen.
    /// </summary>
    public ICollection<string> Addresses => _web.Features.GetRequiredFeature<IServerAddressesFeature>().Addresses;

    public void Dispose()
    {
        // The web server stops before the database that its requests use is closed.
        _web.Dispose();
        _game.Dispose();
    }

    HttpContext IHttpApplication<HttpContext>.CreateContext(IFeatureCollection features) => new DefaultHttpContext(features);

    void IHttpApplication<HttpContext>.DisposeContext(HttpContext context, Exception? exception) { }

    async Task IHttpApplication<HttpContext>.ProcessRequestAsync(HttpContext context)
    {
        // Requests do not run in the constructor's context, so each sets the owner's sink again.
        Log.Sink = _log;
        var reply = await Answer(context.Request);
        context.Response.StatusCode = reply.Status;
        context.Response.ContentType = "application/json; charset=utf-8";
        await context.Response.WriteAsync(reply.Text);
    }

    private async Task<WebReply> Answer(HttpRequest request)
    {
        var path = request.Path.Value ?? "";
        if (!HttpMethods.IsPost(request.Method))
            return _game.Answer(path, null);
        try
        {
            // A ninth field makes the reader throw InvalidDataException, which is answered below
            // as a bad request.
            var form = await new FormPipeReader(request.BodyReader) { ValueCountLimit = MaxFormFields }.ReadFormAsync();
            return _game.Answer(
                path,
                form.ToDictionary(field => field.Key, field => field.Value.ToString()),
                request.Headers[Engine.Web.WebRequest.IdempotencyHeader]
            );
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            // Kestrel's own exception carries a status, such as 413 for a body over the limit.
            // Broken connections and malformed forms become 400.
            var status =
                (error as Microsoft.AspNetCore.Http.BadHttpRequestException)?.StatusCode ?? (int)HttpStatusCode.BadRequest;
            return new WebReply(status, Refusal.ReplyWith(ReplyCode.BadParameters));
        }
    }
}
