using Billable.Engine.Content;
using Billable.LocalServer.Protocol;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Design;

/// <summary>The design tables as the client downloads them. Shared by every server in the process, so never changed.</summary>
public sealed class DesignBundle
{
    private DesignBundle(ContentFolder content)
    {
        Tables = DesignTables.Load(content);
        Assets = new AssetBundles(content);
        Assets.ListIn(Tables);
        Text = $$"""{"gameData":{{Tables.ToString(Formatting.None)}}}""";
        Crc = Digest.Md5(Text);
    }

    public JObject Tables { get; }

    public string Text { get; }

    public string Crc { get; }

    /// <summary>Changes with the content, so that no cache can serve an old bundle under it.</summary>
    public string Name => $"gamedata-{Crc}.json";

    internal AssetBundles Assets { get; }

    public static DesignBundle Of(ContentFolder content) => content.Shared(folder => new DesignBundle(folder));

    public IEnumerable<JObject> Rows(string table) => (Tables[table] as JObject)?.PropertyValues().Cast<JObject>() ?? [];

    public JObject? Find(string table, string id) => Tables[table]?[id] as JObject;
}
