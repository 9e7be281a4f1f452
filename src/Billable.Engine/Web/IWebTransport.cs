namespace Billable.Engine.Web;

/// <summary>Carries requests to a server.</summary>
public interface IWebTransport
{
    /// <summary>Calls <paramref name="done"/> exactly once, on any thread, possibly before it returns. Never throws.</summary>
    void Send(WebRequest request, Action<WebReply> done);
}
