/*
 * Keeps save bodies under user and name together. Storing a known pair replaces its body and
 * leaves Count unchanged, which SaveData relies on when it counts after storing.
 */
namespace Billable.LocalServer.Storage;

/// <summary>The remote copies of saves, by player and name.</summary>
internal readonly struct SaveTable(Database database)
{
    public string? Find(string user, string name) =>
        (string?)database.Query("SELECT body FROM saves WHERE user = $1 AND name = $2", user, name)?[0];

    public long Count(string user) => (long)database.Query("SELECT COUNT(*) FROM saves WHERE user = $1", user)![0];

    public void Store(string user, string name, string body) =>
        database.Execute("INSERT OR REPLACE INTO saves (user, name, body) VALUES ($1, $2, $3)", user, name, body);
}
