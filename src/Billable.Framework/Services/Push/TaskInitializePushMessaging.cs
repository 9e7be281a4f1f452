using Billable.Engine.Injection;
using Billable.Framework.Core.Tasks;

namespace Billable.Framework.Services.Push;

/// <summary>Readies push messages. It must come before the login, which is what the controller waits for.</summary>
public sealed class TaskInitializePushMessaging : Task
{
    [Inject]
    private readonly PushMessagingController _controller = null!;

    protected override void DoStart() => _controller.Initialize(Complete);
}
