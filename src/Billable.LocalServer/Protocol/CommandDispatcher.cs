/*
 * Turns a named call and its form into reply text. The public Run checks the release and the
 * signature, finds the command and derives a call id. The private Run then opens a transaction,
 * authenticates where the command needs a session, runs it, stores the account and commits. Calls
 * with an id that may change something go through RunOnce, which answers a repeat from the stored
 * result. A Refusal becomes an error reply, and the changes go with the uncommitted transaction.
 */
using Billable.Engine.Timing;
using Billable.LocalServer.Accounts;
using Billable.LocalServer.Design;
using Billable.LocalServer.Storage;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Protocol;

/// <summary>Checks a call's signature and session, and runs its command once, in one transaction.</summary>
internal sealed class CommandDispatcher(ServerOptions options, DesignBundle design, Database database)
{
    private const int Accepted = 1;
    private const int Refused = 2;
    private static readonly string[] UserParameters = ["id_user", "idUser"];

    /// <summary>
    /// Names must be unique: a second command with the same name makes ToDictionary throw while the
    /// dispatcher is being built.
    /// </summary>
    private readonly Dictionary<string, ICommand> _commands = Discovery
        .CreateAll<ICommand>()
        .ToDictionary(command => command.Name);
    private readonly Dice _dice = new(options.Seed);

    public string Run(string name, IReadOnlyDictionary<string, string>? form, string? idempotencyKey)
    {
        try
        {
            if (database.IsFromNewerRelease)
                throw new Refusal(ReplyCode.ClientVersionRequireUpdate);
            var parameters = ReadSigned(form);
            var command = _commands.GetValueOrDefault(name) ?? throw new Refusal(ReplyCode.NotImplemented);

            // The header is not signed, so a key stands only for the very call that it came with.
            var callId = string.IsNullOrEmpty(idempotencyKey)
                ? null
                : Digest.Sha256($"{name}\n{idempotencyKey}\n{form!["data"]}");
            return Run(command, parameters, callId);
        }
        catch (Refusal refusal)
        {
            return Refusal.ReplyWith(refusal.Code);
        }
    }

    private Parameters ReadSigned(IReadOnlyDictionary<string, string>? form)
    {
        var data = form?.GetValueOrDefault("data") ?? throw new Refusal(ReplyCode.BadParameters);
        // The signature covers the raw text of "data" followed by the signing value, so it is
        // checked before anything is parsed.
        return Digest.Matches(Digest.Md5(data + options.SigningValue), form.GetValueOrDefault("data2", ""))
            ? Parameters.Parse(data)
            : throw new Refusal(ReplyCode.BadSign);
    }

    private string Run(ICommand command, Parameters parameters, string? callId)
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

        JObject reply;
        try
        {
            // Without a call id, a repeat runs the command again.
            reply =
                callId is not null && command is { NeedsSession: true, OnlyReads: false }
                    ? RunOnce(command, request, callId)
                    : command.Run(request);
        }
        catch (Refusal refusal) when (refusal.Code is ReplyCode.ClaimNotPossible or ReplyCode.SeasonPrizeAlreadyClaimed)
        {
            // The reply that paid this prize may never have arrived, so this one brings the balances.
            transaction.Rollback();
            // The account in memory may still hold what the command changed before it refused, so
            // it is read again after the rollback.
            request.Account = Authenticate(parameters);
            return Write(request.PlayerState(), Refused, refusal.Code);
        }

        // Asks HasAccount, not NeedsSession, because a login runs without a session and sets the
        // account itself.
        if (request.HasAccount)
            database.Accounts.Store(request.Account);
        transaction.Commit();
        return Write(reply, Accepted, ReplyCode.None);
    }

    /// <summary>A repeat gets the stored result. Balances are absolute, so the player's state in it is always the current one.</summary>
    private JObject RunOnce(ICommand command, Request request, string callId)
    {
        // Taken before the command runs; it serves a repeat as its reply and a first run as the
        // list of members not to store.
        var state = request.PlayerState();
        if (database.Replies.Find(request.Account.Id, callId) is { } stored)
        {
            state.Merge(stored);
            return state;
        }

        var reply = command.Run(request);
        // Drops player and dynamicData, which a repeat takes from the current account. Of a spin's
        // reply, just "prizes" is stored. A refusal throws before this point, so a refused call is
        // run afresh when repeated.
        var result = new JObject(reply.Properties().Where(member => !state.ContainsKey(member.Name)));
        database.Replies.Store(request.Account.Id, callId, result);
        return reply;
    }

    private static string Write(JObject reply, int result, ReplyCode code)
    {
        reply["result"] = result;
        reply["errorCode"] = (int)code;
        return reply.ToString(Formatting.None);
    }

    private Account Authenticate(Parameters parameters)
    {
        var (user, isCurrent) =
            database.Sessions.Find(parameters.OptionalText("session") ?? "") ?? throw new Refusal(ReplyCode.SessionNotFound);
        if (!isCurrent)
            throw new Refusal(ReplyCode.SessionAnotherDevice);
        // The user id is optional under either name, but one that is given must be the session's
        // user.
        if (UserParameters.Any(name => parameters.OptionalText(name) is { } named && named != user))
            throw new Refusal(ReplyCode.BadParameters);
        return database.Accounts.Find(user) ?? throw new Refusal(ReplyCode.UnableToLoadUser);
    }
}
