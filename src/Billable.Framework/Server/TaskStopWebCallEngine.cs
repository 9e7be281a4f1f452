using Billable.Engine.Injection;
using Billable.Framework.Core.Tasks;

namespace Billable.Framework.Server;

/// <summary>Drops every pending server call, also a login that is still downloading its design data.</summary>
public sealed class TaskStopWebCallEngine : InstantTask
{
    [Inject]
    private readonly IWebCallEngine _webEngine = null!;

    [Inject]
    private readonly IGenericDownloader _downloader = null!;

    protected override void Run()
    {
        _webEngine.Stop();
        _downloader.StopEngine();
    }
}
