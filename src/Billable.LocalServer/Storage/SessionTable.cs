using System.Security.Cryptography;
using Billable.LocalServer.Protocol;

namespace Billable.LocalServer.Storage;

/// <summary>
/// Each player's session and the one before it, which is kept to tell its holder why it ended. Only digests are stored.
/// </summary>
internal readonly struct SessionTable(Database database)
{
    private const int SessionLength = 48;

    public string Open(string user)
    {
        var session = RandomNumberGenerator.GetHexString(SessionLength, lowercase: true);
        database.Execute(
            """
            DELETE FROM sessions WHERE user = $1 AND NOT is_current;
            UPDATE sessions SET is_current = FALSE WHERE user = $1;
            INSERT INTO sessions (digest, user, is_current) VALUES ($2, $1, TRUE);
            """,
            user,
            Digest.Sha256(session)
        );
        return session;
    }

    public (string User, bool IsCurrent)? Find(string session) =>
        database.Query("SELECT user, is_current FROM sessions WHERE digest = $1", Digest.Sha256(session))
            is [string user, long current]
            ? (user, current != 0)
            : null;
}
