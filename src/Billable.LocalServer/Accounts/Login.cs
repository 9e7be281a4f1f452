using Billable.LocalServer.Protocol;

namespace Billable.LocalServer.Accounts;

/// <summary>Opens a session on an existing account. The built-in server makes one that it does not know.</summary>
internal sealed class Login : SessionCommand
{
    public override string Name => "User/Login";

    protected override Account FindAccount(Request request)
    {
        var id = request.Parameters.Identifier("id_user");
        return request.Database.Accounts.Find(id)
            ?? (request.IsEmbedded ? NewAccount(id, request) : throw new Refusal(ReplyCode.UnableToLoadUser));
    }
}
