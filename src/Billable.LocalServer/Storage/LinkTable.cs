/*
 * Links platform ids to users. The schema makes both columns unique, so Store removes any row that
 * shares either one before inserting.
 */
namespace Billable.LocalServer.Storage;

/// <summary>Which player holds which platform account.</summary>
internal readonly struct LinkTable(Database database)
{
    public string? FindUser(string platformId) =>
        (string?)database.Query("SELECT user FROM links WHERE platform_id = $1", platformId)?[0];

    public void Store(string platformId, string user) =>
        database.Execute("INSERT OR REPLACE INTO links (platform_id, user) VALUES ($1, $2)", platformId, user);
}
