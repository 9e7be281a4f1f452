using Billable.LocalServer.Protocol;

namespace Billable.LocalServer.Accounts;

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
