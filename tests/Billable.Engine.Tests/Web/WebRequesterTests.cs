using System.Net;
using System.Net.Sockets;
using Billable.Engine.Injection;
using Billable.Engine.Web;
using Billable.Testing;

namespace Billable.Engine.Tests.Web;

public sealed class WebRequesterTests
{
    [Theory]
    [InlineData("http://127.0.0.1:PORT/")]
    [InlineData("not an address")]
    public void A_server_that_never_answers_ends_as_a_network_error_on_a_later_frame(string url)
    {
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        silent.Start();
        using var http = new HttpTransport { ReplyTimeout = TimeSpan.FromMilliseconds(100) };
        using var stage = new TestStage(builder => builder.Instance<IWebTransport>(http));

        var reply = stage.Get<WebRequester>().Get(url.Replace("PORT", $"{((IPEndPoint)silent.LocalEndpoint).Port}"));
        Thread.Sleep(200);
        Assert.False(reply.IsDone);
        stage.RunUntil(() =>
        {
            Thread.Sleep(5);
            return reply.IsDone;
        });

        Assert.True(reply.Result.IsNetworkError);
    }
}
