using Billable.Engine.Timing;
using Billable.LocalServer.Accounts;
using Billable.LocalServer.Design;
using Billable.LocalServer.Storage;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Protocol;

/// <summary>A call whose signature has been checked, and all that a command may use to answer it.</summary>
internal sealed class Request
{
    public required Parameters Parameters { get; init; }

    /// <summary>Server time in Unix seconds.</summary>
    public required int Now { get; init; }

    public required Dice Dice { get; init; }

    public required DesignBundle Design { get; init; }

    public required Database Database { get; init; }

    public required bool IsEmbedded { get; init; }

    /// <summary>The session's account, or the one that a login has opened. It is stored when the command succeeds.</summary>
    public Account Account
    {
        get => field ?? throw new InvalidOperationException("This command has no session.");
        set
        {
            field = value;
            HasAccount = true;
        }
    }

    public bool HasAccount { get; private set; }

    /// <summary>The usual reply: the account, with absolute balances, and its dynamic data.</summary>
    public JObject PlayerState() => new() { ["player"] = Account.ToPlayer(), ["dynamicData"] = Account.DynamicData.DeepClone() };
}
