using Billable.Engine.Routines;

namespace Billable.Engine.Web;

/// <summary>The game's way onto the network. Every request ends, on the main thread and on a later frame.</summary>
public sealed class WebRequester(Stage stage, IWebTransport transport)
{
    public Future<WebReply> Get(string url) => Send(new WebRequest(url));

    public Future<WebReply> Send(WebRequest request)
    {
        var reply = new FutureSource<WebReply>();
        transport.Send(request, result => stage.Post(() => reply.Complete(result)));
        return reply.Future;
    }
}
