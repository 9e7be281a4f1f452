/*
 * Fetches a bundle from the data folder if a good copy is there, and from the network otherwise.
 * Both ways end in Unpack, which checks the CRC over the raw bytes before it parses them as a JSON
 * map from file name to text. Its failures are IOExceptions: OpenCached turns them into null,
 * which makes Fetch download again, while Download lets them reach the caller.
 */
using System.IO.Hashing;
using System.Text;
using Billable.Engine.Content;
using Billable.Engine.Diagnostics;
using Billable.Engine.Routines;
using Billable.Engine.Storage;
using Billable.Engine.Web;
using Billable.Framework.Server;
using Newtonsoft.Json;

namespace Billable.Framework.GameData.Bundles;

/// <summary>Downloads each version of a bundle once, into the data folder. Nothing is read unless its CRC is right.</summary>
public sealed class BundleDownloader(WebRequester web, CoreServerSettings server, DataFolder folder, ContentFolder content)
    : IAssetBundleSource
{
    public bool IsReady => true;

    public async Future<AssetBundle> Fetch(BundleAddress address, Action<float>? onProgress = null)
    {
        var bundle = OpenCached(address) ?? await Download(address);
        // Progress is reported once, at the end, and not at all when the download fails.
        onProgress?.Invoke(1f);
        return bundle;
    }

    public AssetBundle? OpenCached(BundleAddress address)
    {
        try
        {
            return folder.Read(CacheName(address)) is { } bytes ? Unpack(bytes, address) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The cached copy of {address.Url} cannot be used.", error);
            return null;
        }
    }

    /// <summary>
    /// The hash becomes 32 lower-case hex digits padded with zeros: 255 gives thirty zeros and then
    /// ff.
    /// </summary>
    private static string CacheName(BundleAddress address) => $"Bundles/{address.Hash:x32}";

    private async Future<AssetBundle> Download(BundleAddress address)
    {
        // A relative address is joined to S3URL as it stands, with no slash added between them.
        var reply = await web.Get(address.Url.Contains("://") ? address.Url : server.S3URL + address.Url);
        if (reply.Error is { } error)
            throw new IOException(error);

        var bytes = Encoding.UTF8.GetBytes(reply.Text);
        // Unpacked before it is written, so a text with the wrong CRC throws here and never
        // replaces the cached file.
        var bundle = Unpack(bytes, address);
        Log.Guard(() => folder.Write(CacheName(address), bytes));
        return bundle;
    }

    private AssetBundle Unpack(byte[] bytes, BundleAddress address)
    {
        if (Crc32.HashToUInt32(bytes) != address.Crc)
            throw new IOException("CRC mismatch");

        try
        {
            var files = JsonConvert.DeserializeObject<OrderedDictionary<string, string>>(Encoding.UTF8.GetString(bytes));
            // The JSON text "null" deserializes to null and gives an empty bundle, not an error.
            return new AssetBundle(address.Hash, files ?? [], content);
        }
        catch (Exception error) when (error is JsonException or ContentException)
        {
            throw new IOException(error.Message, error);
        }
    }
}
