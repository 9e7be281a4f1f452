using Billable.LocalServer.Protocol;

namespace Billable.LocalServer.Accounts;

/// <summary>Counts the player's sessions, the first one included.</summary>
internal sealed class CountSession : ILoginStep
{
    public void Run(Request request) => request.Account.RaiseStatistic("NUM_SESSIONS");
}
