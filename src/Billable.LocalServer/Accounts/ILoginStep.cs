using Billable.LocalServer.Protocol;

namespace Billable.LocalServer.Accounts;

/// <summary>
/// Brings one feature's part of an account up to date at registration and at every login. Found like a command.
/// </summary>
internal interface ILoginStep
{
    void Run(Request request);
}

/// <summary>
/// Opens a balance for each resource that the server holds, also for one added to the design since the last login.
/// </summary>
internal sealed class OpenBalances : ILoginStep
{
    public void Run(Request request)
    {
        // A primary resource is earned and spent on the client, and lives in the save.
        foreach (var resource in request.Design.Rows("resources").Where(row => (bool?)row["is_primary"] != true))
        {
            var id = (string)resource["id"]!;
            if (!request.Account.Holds(id))
                request.Account.Grant(id, (int?)resource["initial"] ?? 0);
        }
    }
}

/// <summary>Counts the player's sessions, the first one included.</summary>
internal sealed class CountSession : ILoginStep
{
    public void Run(Request request) => request.Account.RaiseStatistic("NUM_SESSIONS");
}
