/*
 * Checks that a reply from WebRequester is done only once a later frame has run, whether the
 * transport fails or answers at once. Each test registers its own IWebTransport in the stage and
 * then runs the frames by hand.
 */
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
    public void AServerThatNeverAnswersEndsAsANetworkErrorOnALaterFrame(string url)
    {
        // Port 0 lets the system choose a free port; nothing accepts or writes here, so only the
        // timeout can end the request.
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        silent.Start();
        using var http = new HttpTransport { ReplyTimeout = TimeSpan.FromMilliseconds(100) };
        using var stage = new TestStage(builder => builder.Instance<IWebTransport>(http));

        var reply = stage.Get<WebRequester>().Get(url.Replace("PORT", $"{((IPEndPoint)silent.LocalEndpoint).Port}"));
        // The 100 ms timeout is past after this, but no frame has run, so the reply must still be
        // open.
        Thread.Sleep(200);
        Assert.False(reply.IsDone);
        stage.RunUntil(() =>
        {
            Thread.Sleep(5);
            return reply.IsDone;
        });

        Assert.True(reply.Result.IsNetworkError);
    }

    [Fact]
    public void EvenAReplyThatIsThereAtOnceWaitsForTheNextFrame()
    {
        using var stage = new TestStage(builder => builder.Instance<IWebTransport>(new Parrot()));

        var reply = stage.Get<WebRequester>().Send(new("anywhere", [new("word", "hello")]));
        Assert.False(reply.IsDone);
        stage.Tick();

        Assert.Equal("hello", reply.Result.Text);
    }

    private sealed class Parrot : IWebTransport
    {
        /// <summary>
        /// Calls back before Send returns, the earliest a reply can come.
        /// </summary>
        public void Send(Billable.Engine.Web.WebRequest request, Action<WebReply> done) =>
            done(new WebReply(200, request.Form![0].Value));
    }
}
