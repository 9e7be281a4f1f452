using Billable.Engine.Diagnostics;
using Billable.Engine.Web;
using Billable.LocalServer.Design;
using Billable.LocalServer.Protocol;
using Billable.LocalServer.Storage;

namespace Billable.LocalServer;

/// <summary>The game server, its static storage and its geo-IP service, apart from any transport. Safe from any thread.</summary>
public sealed class GameServer : IDisposable
{
    private const string CommandPrefix = "/index.php/";

    /// <summary>The server looks nobody up, so it gives the country as unknown.</summary>
    private const string GeoIpReply = """
        {"geoplugin_status":"200","geoplugin_countryCode":"ND","geoplugin_continentCode":"ND","geoplugin_countryName":"No disp"}
        """;

    private readonly Lock _gate = new();
    private readonly DesignBundle _design;
    private readonly Database _database;
    private readonly CommandDispatcher _commands;

    public GameServer(ServerOptions options)
    {
        _design = DesignBundle.Of(options.Content);
        _database = Database.Open(options);
        _commands = new CommandDispatcher(options, _design, _database);
    }

    /// <summary>Always answers, and never throws.</summary>
    /// <param name="path">The address without host or query, unescaped.</param>
    /// <param name="form">The posted fields; null for a GET.</param>
    /// <param name="idempotencyKey">The same on every attempt at one call.</param>
    public WebReply Answer(string path, IReadOnlyDictionary<string, string>? form, string? idempotencyKey = null)
    {
        try
        {
            lock (_gate)
            {
                return path.StartsWith(CommandPrefix, StringComparison.Ordinal)
                    ? new WebReply(200, _commands.Run(path[CommandPrefix.Length..], form, idempotencyKey))
                    : Fetch(path);
            }
        }
        catch (Exception error)
        {
            Log.Error("The local server failed on a request.", Database.Explain(error));
            return new WebReply(500, Refusal.ReplyWith(ReplyCode.UnexpectedException));
        }
    }

    public void Dispose()
    {
        lock (_gate)
            _database.Dispose();
    }

    private WebReply Fetch(string path)
    {
        var text = path.Split('/') switch
        {
            ["", "geoip"] => GeoIpReply,
            ["", "storage", var name] when name == _design.Name => _design.Text,
            ["", "storage", AssetBundles.Folder, var name] => _design.Assets.Find(name),
            ["", "storage", "index", "user_data" or "test_user_data", _, _, _, _, var user, var name] => _database.Saves.Find(
                user,
                name
            ),
            _ => null,
        };
        return text is null ? new WebReply(404, Refusal.ReplyWith(ReplyCode.BadParameters)) : new WebReply(200, text);
    }
}
