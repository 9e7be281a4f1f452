/*
 * Wraps the accounts, sessions, links and saves tables in structs that work through the Database
 * they are given. Lookups go through Query, whose null for no row becomes their own null, and
 * writes go through Execute. The inserts name no columns, so their values must keep the order in
 * which the schema declares them.
 */
using System.Security.Cryptography;
using Billable.LocalServer.Accounts;
using Billable.LocalServer.Protocol;
using Newtonsoft.Json;

namespace Billable.LocalServer.Storage;

/// <summary>Each account as one JSON document.</summary>
internal readonly struct AccountTable(Database database)
{
    /// <summary>
    /// By default Newtonsoft turns date-like strings in untyped JSON into dates, and the next Store
    /// could then write them differently.
    /// </summary>
    private static readonly JsonSerializerSettings TextStaysText = new() { DateParseHandling = DateParseHandling.None };

    public Account? Find(string id) =>
        database.Query("SELECT state FROM accounts WHERE id = $1", id) is [string state]
            ? JsonConvert.DeserializeObject<Account>(state, TextStaysText)
            : null;

    public void Store(Account account) =>
        database.Execute("INSERT OR REPLACE INTO accounts VALUES ($1, $2)", account.Id, JsonConvert.SerializeObject(account));
}

/// <summary>
/// Each player's session and the one before it, which is kept to tell its holder why it ended. Only digests are stored.
/// </summary>
internal readonly struct SessionTable(Database database)
{
    private const int SessionLength = 48;

    public string Open(string user)
    {
        var session = RandomNumberGenerator.GetHexString(SessionLength, lowercase: true);
        // The order matters. With A ended and B current, A is deleted, B is marked as ended and
        // the new session becomes current; marking B first would delete it along with A.
        database.Execute(
            """
            DELETE FROM sessions WHERE user = $1 AND NOT is_current;
            UPDATE sessions SET is_current = FALSE WHERE user = $1;
            INSERT INTO sessions VALUES ($2, $1, TRUE);
            """,
            user,
            Digest.Sha256(session));
        return session;
    }

    /// <summary>
    /// Hashes the session to match the stored digest. Null means an unknown session, while a false
    /// IsCurrent means that a newer one has replaced it.
    /// </summary>
    public (string User, bool IsCurrent)? Find(string session) =>
        database.Query("SELECT user, is_current FROM sessions WHERE digest = $1", Digest.Sha256(session))
            is [string user, long current]
            ? (user, current != 0)
            : null;
}

/// <summary>Which player holds which platform account.</summary>
internal readonly struct LinkTable(Database database)
{
    public string? FindUser(string platformId) =>
        (string?)database.Query("SELECT user FROM links WHERE platform_id = $1", platformId)?[0];

    /// <summary>
    /// As user is unique too, this also drops the user's link to another platform id.
    /// </summary>
    public void Store(string platformId, string user) =>
        database.Execute("INSERT OR REPLACE INTO links VALUES ($1, $2)", platformId, user);
}

/// <summary>The remote copies of saves, by player and name.</summary>
internal readonly struct SaveTable(Database database)
{
    public string? Find(string user, string name) =>
        (string?)database.Query("SELECT body FROM saves WHERE user = $1 AND name = $2", user, name)?[0];

    public long Count(string user) => (long)database.Query("SELECT COUNT(*) FROM saves WHERE user = $1", user)![0];

    public void Store(string user, string name, string body) =>
        database.Execute("INSERT OR REPLACE INTO saves VALUES ($1, $2, $3)", user, name, body);
}
