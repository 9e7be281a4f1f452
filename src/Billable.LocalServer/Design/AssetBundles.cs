using System.IO.Hashing;
using System.Text;
using Billable.Engine.Content;
using Billable.LocalServer.Protocol;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Design;

/// <summary>Packs each folder of <c>content/bundles</c> for download: one JSON object, from file name to text.</summary>
internal sealed class AssetBundles
{
    /// <summary>Both the folder in the content and the one in the static storage.</summary>
    public const string Folder = "bundles";

    private readonly OrderedDictionary<string, string> _texts = [];

    public AssetBundles(ContentFolder content)
    {
        foreach (var bundle in content.List(Folder, "*").GroupBy(path => path.Split('/')[1]))
        {
            var files = bundle.ToDictionary(path => Path.GetFileName(path), content.ReadText);
            _texts[bundle.Key] = JsonConvert.SerializeObject(files);
        }
    }

    public string? Find(string name) => _texts.GetValueOrDefault(name);

    /// <summary>Tells the client of each bundle, in the design table "bundles".</summary>
    public void ListIn(JObject tables)
    {
        foreach (var (name, text) in _texts)
        {
            var bytes = Encoding.UTF8.GetBytes(text);
            var table = tables["bundles"] ??= new JObject();
            table[name] = new JObject
            {
                ["name"] = name,
                ["url"] = Folder,
                ["hash"] = Digest.Md5(text),
                ["crc"] = $"{Crc32.HashToUInt32(bytes)}",
                ["size"] = bytes.Length,
            };
        }
    }
}
