/*
 * Completes at once when no leave is pending, and otherwise waits for the server's reply and
 * perhaps for the player.
 */
using Billable.Engine.Injection;
using Billable.Framework.Server;
using Billable.Framework.Server.Accounts;
using Task = Billable.Framework.Core.Tasks.Task;

namespace Billable.Framework.Services.Tracking;

/// <summary>Where leave to track advertising is pending, asks the server whether and how to request it.</summary>
public sealed class TaskIDFATracking : Task
{
    [Inject]
    private readonly IdfaSystem _idfaSystem = null!;

    [Inject]
    private readonly CallFactory _callFactory = null!;

    protected override void DoStart()
    {
        if (!_idfaSystem.ShouldShowMenu())
        {
            Complete();
            return;
        }

        // A failed call completes the task too, or it would stay open.
        _callFactory.Create<CallAdvertisingTrackingRequest>().Call(OnReply, _ => Complete());
    }

    private void OnReply(CallAdvertisingTrackingRequest reply)
    {
        // ShowMenu runs Complete immediately if there is nothing to show, otherwise when the
        // player confirms.
        if (reply.IsEnabled)
            _idfaSystem.ShowMenu(reply.ShowPrevious, Complete);
        else
            Complete();
    }
}
