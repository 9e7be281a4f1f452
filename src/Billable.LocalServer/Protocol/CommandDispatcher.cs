using Billable.Engine.Timing;
using Billable.LocalServer.Accounts;
using Billable.LocalServer.Design;
using Billable.LocalServer.Storage;
using Newtonsoft.Json;

namespace Billable.LocalServer.Protocol;

/// <summary>Checks a call's signature and session, and runs its command in one transaction.</summary>
internal sealed class CommandDispatcher(ServerOptions options, DesignBundle design, Database database)
{
    private static readonly string[] UserParameters = ["id_user", "idUser"];

    private readonly Dictionary<string, ICommand> _commands = Discovery
        .CreateAll<ICommand>()
        .ToDictionary(command => command.Name);
    private readonly Dice _dice = new(options.Seed);

    public string Run(string name, IReadOnlyDictionary<string, string>? form)
    {
        try
        {
            var parameters = ReadSigned(form);
            return Run(_commands.GetValueOrDefault(name) ?? throw new Refusal(ReplyCode.NotImplemented), parameters);
        }
        catch (Refusal refusal)
        {
            return Refusal.ReplyWith(refusal.Code);
        }
    }

    private Parameters ReadSigned(IReadOnlyDictionary<string, string>? form)
    {
        var data = form?.GetValueOrDefault("data") ?? throw new Refusal(ReplyCode.BadParameters);
        return Digest.Matches(Digest.Md5(data + options.SigningValue), form.GetValueOrDefault("data2", ""))
            ? Parameters.Parse(data)
            : throw new Refusal(ReplyCode.BadSign);
    }

    private string Run(ICommand command, Parameters parameters)
    {
        using var transaction = database.BeginTransaction();
        var request = new Request
        {
            Parameters = parameters,
            Now = (int)(options.Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds,
            Dice = _dice,
            Design = design,
            Database = database,
            IsEmbedded = options.IsEmbedded,
        };
        if (command.NeedsSession)
        {
            request.Account = Authenticate(parameters);
            SessionCount.AddHoursSinceLogin(request);
        }

        var reply = command.Run(request);
        if (request.HasAccount)
            database.Accounts.Store(request.Account);
        transaction.Commit();
        reply["result"] = 1;
        reply["errorCode"] = (int)ReplyCode.None;
        return reply.ToString(Formatting.None);
    }

    private Account Authenticate(Parameters parameters)
    {
        var (user, isCurrent) =
            database.Sessions.Find(parameters.OptionalText("session") ?? "") ?? throw new Refusal(ReplyCode.SessionNotFound);
        if (!isCurrent)
            throw new Refusal(ReplyCode.SessionAnotherDevice);
        if (UserParameters.Any(name => parameters.OptionalText(name) is { } named && named != user))
            throw new Refusal(ReplyCode.BadParameters);
        return database.Accounts.Find(user) ?? throw new Refusal(ReplyCode.UnableToLoadUser);
    }
}
