/*
 * Reads and writes a whole account as one row keyed by its id: Find gives null for an unknown id,
 * and Store replaces the entire document, not single fields.
 */
using Billable.LocalServer.Accounts;
using Newtonsoft.Json;

namespace Billable.LocalServer.Storage;

/// <summary>Each account as one JSON document.</summary>
internal readonly struct AccountTable(Database database)
{
    public Account? Find(string id) =>
        database.Query("SELECT state FROM accounts WHERE id = $1", id) is [string state] ? PlainJson.Read<Account>(state) : null;

    public void Store(Account account) =>
        database.Execute(
            "INSERT OR REPLACE INTO accounts (id, state) VALUES ($1, $2)",
            account.Id,
            JsonConvert.SerializeObject(account)
        );
}
