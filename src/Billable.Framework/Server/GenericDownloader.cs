using Billable.Engine.Diagnostics;
using Billable.Engine.Routines;
using Billable.Engine.Web;

namespace Billable.Framework.Server;

/// <summary>Fetches texts, trying again after a network error.</summary>
public interface IGenericDownloader
{
    /// <summary>Abandons every running download; none calls back.</summary>
    void StopEngine();

    /// <summary>Any answer counts as success, an error page too. <paramref name="onFail"/> gets the last status.</summary>
    void DownloadText(string url, int retries, Action<string> onOk, Action<int> onFail);
}

/// <inheritdoc/>
public sealed class GenericDownloader(WebRequester web) : IGenericDownloader
{
    private int _stops;

    public void StopEngine() => _stops++;

    public void DownloadText(string url, int retries, Action<string> onOk, Action<int> onFail) =>
        Download(url, retries, onOk, onFail).Forget();

    private async Future Download(string url, int retries, Action<string> onOk, Action<int> onFail)
    {
        var stopsBefore = _stops;
        for (var left = retries; left > 0; left--)
        {
            var reply = await web.Get(url);
            if (_stops != stopsBefore)
                return;
            if (!reply.IsNetworkError)
            {
                onOk(reply.Text);
                return;
            }

            Log.Warning($"ERROR DOWNLOADING {url} Pending retries: {left}");
            if (left == 1)
                onFail(reply.Status);
        }
    }
}
