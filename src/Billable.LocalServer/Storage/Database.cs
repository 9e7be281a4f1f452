using Billable.Engine.Diagnostics;
using Microsoft.Data.Sqlite;

namespace Billable.LocalServer.Storage;

/// <summary>The server's one SQLite file. Values reach SQL only as the parameters $1, $2 and so on.</summary>
internal sealed class Database : IDisposable
{
    private const string FileName = "server.db";

    /// <summary>
    /// The file's "user_version". Raise it with a change to the tables that the last release cannot live with, which then
    /// leaves them alone.
    /// </summary>
    private const int Layout = 1;

    /// <summary>More than there will ever be. A greater number comes from a spoilt header.</summary>
    private const int HighestLayout = 99;

    private const int UnknownSchema = 1;
    private const int ReadOnly = 8;
    private const int IoError = 10;
    private const int Corrupt = 11;
    private const int Full = 13;
    private const int CannotOpen = 14;
    private const int NotADatabase = 26;

    private const string Schema = """
        CREATE TABLE IF NOT EXISTS accounts (id TEXT PRIMARY KEY, state TEXT NOT NULL);
        CREATE TABLE IF NOT EXISTS sessions (digest TEXT PRIMARY KEY, user TEXT NOT NULL, is_current INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS links (platform_id TEXT PRIMARY KEY, user TEXT NOT NULL UNIQUE);
        CREATE TABLE IF NOT EXISTS saves (user TEXT, name TEXT, body TEXT NOT NULL, PRIMARY KEY (user, name));
        CREATE TABLE IF NOT EXISTS replies (user TEXT, call TEXT, result TEXT NOT NULL, PRIMARY KEY (user, call));
        """;

    private const string EveryColumn =
        "SELECT a.id, a.state, s.digest, s.user, s.is_current, l.platform_id, l.user, v.user, v.name, v.body, r.user, r.call, "
        + "r.result FROM accounts a, sessions s, links l, saves v, replies r LIMIT 0";

    private const string UnreadableAccount = "SELECT 1 FROM accounts WHERE NOT json_valid(state) OR state ->> 'id' IS NOT id";

    private const string NumberOutOfRange =
        "SELECT 1 FROM accounts, json_tree(state) n WHERE n.type IN ('integer', 'real') AND abs(n.atom) > $1";

    private readonly SqliteConnection _connection;

    private Database(string path, bool isDurable)
    {
        _connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        try
        {
            _connection.Open();
            var layout = (long)Query("PRAGMA user_version")![0];
            IsFromNewerRelease = layout is > Layout and <= HighestLayout;
            if (IsFromNewerRelease)
            {
                Log.Warning("The server's database is a newer release's, and is left alone.");
                return;
            }

            if (Query("PRAGMA integrity_check") is not ["ok"])
                throw new SqliteException("The database failed its check.", Corrupt);
            Execute(isDurable ? "PRAGMA synchronous = FULL" : "PRAGMA synchronous = OFF");
            Execute($"BEGIN; {Schema} COMMIT;");

            // That check looks at the pages, and passes a spoilt name or document.
            Execute(EveryColumn);
            if (Query(UnreadableAccount) is not null || Query(NumberOutOfRange, int.MaxValue) is not null)
                throw new SqliteException("An account cannot be read.", Corrupt);

            // A trial write, which a spoilt header forbids.
            Execute($"BEGIN; PRAGMA user_version = {Layout}; ROLLBACK;");
            if (layout != Layout)
                Execute($"PRAGMA user_version = {Layout}");
        }
        catch
        {
            _connection.Dispose();
            throw;
        }
    }

    /// <summary>Then its tables are unknown, and every command is refused.</summary>
    public bool IsFromNewerRelease { get; }

    public AccountTable Accounts => new(this);

    public SessionTable Sessions => new(this);

    public LinkTable Links => new(this);

    public SaveTable Saves => new(this);

    public ReplyTable Replies => new(this);

    public static Database Open(ServerOptions options)
    {
        var path = options.Data.PathOf(FileName);
        try
        {
            return new Database(path, options.IsDurable);
        }
        catch (SqliteException error) when (options.IsEmbedded && IsDamage(error, path))
        {
            var aside = FormattableString.Invariant($"{path}.damaged-{options.Clock.UtcNow:yyyyMMdd-HHmmss}");
            Log.Warning($"The local server's database is damaged and is set aside as {aside}.", error);
            File.Move(path, aside, overwrite: true);
            return new Database(path, options.IsDurable);
        }
    }

    /// <summary>Gives what the disk has refused as any other file's error, of which the player is told.</summary>
    public static Exception Explain(Exception error) =>
        error is SqliteException { SqliteErrorCode: ReadOnly or IoError or Full or CannotOpen }
            ? new IOException("The disk refuses the database.", error)
            : error;

    public SqliteTransaction BeginTransaction() => _connection.BeginTransaction();

    public void Execute(string sql, params ReadOnlySpan<object> values)
    {
        using var command = Prepare(sql, values);
        command.ExecuteNonQuery();
    }

    /// <summary>The columns of the first row, or null when there is none.</summary>
    public object[]? Query(string sql, params ReadOnlySpan<object> values)
    {
        using var command = Prepare(sql, values);
        using var rows = command.ExecuteReader();
        return rows.Read() ? [.. Enumerable.Range(0, rows.FieldCount).Select(rows.GetValue)] : null;
    }

    public void Dispose() => _connection.Dispose();

    private static bool IsDamage(SqliteException error, string path) =>
        error.SqliteErrorCode is UnknownSchema or Corrupt or NotADatabase
        || (error.SqliteExtendedErrorCode == ReadOnly && !new FileInfo(path).IsReadOnly);

    private SqliteCommand Prepare(string sql, ReadOnlySpan<object> values)
    {
        var command = _connection.CreateCommand();
        command.CommandText = sql;
        for (var i = 0; i < values.Length; i++)
            command.Parameters.AddWithValue($"${i + 1}", values[i]);
        return command;
    }
}
