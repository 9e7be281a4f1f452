using Billable.LocalServer.Accounts;
using Billable.LocalServer.Protocol;

namespace Billable.LocalServer.Saves;

/// <summary>
/// An embedded server shares the player's clock. When that is set back, the server's copy would look newer than all
/// progress made since and replace it, so the copy is marked as older than any file: still there if the file is lost.
/// </summary>
internal sealed class DemoteSaveFromTheFuture : ILoginStep
{
    private const int OldestSaveTime = 1;

    public void Run(Request request)
    {
        if (request.IsEmbedded && (int?)request.Account.Player["data_save_time"] > request.Now)
            request.Account.Player["data_save_time"] = OldestSaveTime;
    }
}
