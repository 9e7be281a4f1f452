using Billable.Engine.Injection;
using Billable.Framework.Core.Tasks;

namespace Billable.Framework.Server;

/// <summary>Drops every pending server call.</summary>
public sealed class TaskStopWebCallEngine : InstantTask
{
    [Inject]
    private readonly IWebCallEngine _webEngine = null!;

    protected override void Run() => _webEngine.Stop();
}
