using Billable.LocalServer.Protocol;

namespace Billable.LocalServer.Accounts;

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
