using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Storage;

/// <summary>The results of each player's latest calls, kept for a client that never got the reply and asks again.</summary>
internal readonly struct ReplyTable(Database database)
{
    /// <summary>A retry comes within seconds, behind at most the few calls that were queued meanwhile.</summary>
    private const int KeptPerPlayer = 100;

    public JObject? Find(string user, string call) =>
        database.Query("SELECT result FROM replies WHERE user = $1 AND call = $2", user, call) is [string result]
            ? PlainJson.Read<JObject>(result)
            : null;

    public void Store(string user, string call, JObject result) =>
        database.Execute(
            """
            INSERT INTO replies (user, call, result) VALUES ($1, $2, $3);
            DELETE FROM replies WHERE user = $1
                AND rowid NOT IN (SELECT rowid FROM replies WHERE user = $1 ORDER BY rowid DESC LIMIT $4);
            """,
            user,
            call,
            result.ToString(Formatting.None),
            KeptPerPlayer
        );
}
