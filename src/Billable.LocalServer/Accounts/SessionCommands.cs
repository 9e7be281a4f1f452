/*
 * Logs a player in, on a fresh account or on one looked up by id. SessionCommand.Run is the shared
 * path: the subclass supplies the account through FindAccount, the login steps act on it, and the
 * reply is built last from the state they leave. The account goes onto the request first, because
 * login steps such as SessionCount read it from there.
 */
using System.Security.Cryptography;
using Billable.LocalServer.Protocol;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Accounts;

/// <summary>A command that finds an account and opens a session on it, ending the one before.</summary>
internal abstract class SessionCommand : ICommand
{
    private const int SecondsPerHour = 3600;
    private const int SecondsPerDay = 24 * SecondsPerHour;
    private const int MaxZoneHours = 23;

    /// <summary>
    /// The same step objects serve each request this command runs, so a step must keep its findings
    /// in the account, not in itself.
    /// </summary>
    private readonly ILoginStep[] _steps = Discovery.CreateAll<ILoginStep>();

    public abstract string Name { get; }

    public bool NeedsSession => false;

    public JObject Run(Request request)
    {
        var account = request.Account = FindAccount(request);
        foreach (var step in _steps)
            step.Run(request);

        var zoneHours = request.Parameters.NumberOr("time_zone_diff", 0, -MaxZoneHours, MaxZoneHours);
        // Counts days on the player's clock: with Now at 82800 and a zone of 2, (82800 + 7200) /
        // 86400 gives day 1 instead of 0.
        var today = (request.Now + (zoneHours * SecondsPerHour)) / SecondsPerDay;
        var reply = request.PlayerState();
        reply["session"] = request.Database.Sessions.Open(account.Id);
        reply["time_reference"] = request.Now;
        // A new account has no stored day, and null differs from any number, so its first login
        // counts. The comparison must come before the new day is stored below.
        reply["first_session_of_day"] = (int?)account.Private["last_login_day"] != today;
        reply["gameDataBundle"] = new JObject { ["bundleName"] = request.Design.Name, ["crc"] = request.Design.Crc };
        account.Private["last_login_day"] = today;
        return reply;
    }

    protected static Account NewAccount(string id, Request request) => new()
    {
        Id = id,
        Player = { ["first_session"] = request.Now, ["data_save_time"] = 0, ["nick"] = "" },
    };

    protected abstract Account FindAccount(Request request);
}

internal sealed class Register : SessionCommand
{
    /// <summary>The id alone logs a player in, so it must be as hard to guess as a key.</summary>
    private const int IdLength = 40;

    public override string Name => "User/Register";

    protected override Account FindAccount(Request request)
    {
        // Forty hex digits of four bits each make 160 random bits.
        var account = NewAccount(RandomNumberGenerator.GetHexString(IdLength, lowercase: true), request);
        account.Player["device"] = request.Parameters.OptionalText("device") ?? "";
        if (request.Parameters.OptionalText("socialNetworkId") is { Length: > 0 } platformId)
            Links.TryLink(request, account, platformId);
        return account;
    }
}

internal sealed class Login : SessionCommand
{
    public override string Name => "User/Login";

    protected override Account FindAccount(Request request)
    {
        var id = request.Parameters.Identifier("id_user");
        // An embedded server opens a new account under an id it does not know, while any other
        // server refuses it.
        return request.Database.Accounts.Find(id)
            ?? (request.IsEmbedded ? NewAccount(id, request) : throw new Refusal(ReplyCode.UnableToLoadUser));
    }
}
