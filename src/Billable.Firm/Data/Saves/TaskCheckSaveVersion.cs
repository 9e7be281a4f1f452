using Billable.Engine.Injection;
using Billable.Framework.Core.Messaging;
using Billable.Framework.Core.Tasks;
using Billable.Framework.GameData.Saves;
using Billable.Framework.Server;
using Billable.Framework.Server.Accounts;

namespace Billable.Firm.Data.Saves;

/// <summary>
/// Ends the start when a newer release has saved the firm. It comes before the login, which would already change files.
/// </summary>
public sealed class TaskCheckSaveVersion : Task
{
    [Inject]
    private readonly LocalSaveFile _file = null!;

    [Inject]
    private readonly IMessageBusGlobalSubscriber _bus = null!;

    protected override void DoStart()
    {
        if (_file.IsFromNewerRelease())
            _bus.Notify(new LoginErrorEvent((int)CallBase.eResult.RESULT_FATAL_ERROR, ErrorCodes.ClientVersionRequireUpdate));
        else
            Complete();
    }
}
