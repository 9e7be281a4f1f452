using System.Security.Cryptography;
using Billable.LocalServer.Protocol;

namespace Billable.LocalServer.Accounts;

/// <summary>Makes an account under a random id, and opens a session on it.</summary>
internal sealed class Register : SessionCommand
{
    /// <summary>The id alone logs a player in, so it must be as hard to guess as a key.</summary>
    private const int IdLength = 40;

    public override string Name => "User/Register";

    protected override Account FindAccount(Request request)
    {
        var account = NewAccount(RandomNumberGenerator.GetHexString(IdLength, lowercase: true), request);
        account.Player["device"] = request.Parameters.OptionalText("device") ?? "";
        if (request.Parameters.OptionalText("socialNetworkId") is { Length: > 0 } platformId)
            Links.TryLink(request, account, platformId);
        return account;
    }
}
