/*
 * Describes one bundle as the design data's JSON gives it. Hash and CRC stay text and are parsed
 * at each read, so a malformed one fails when Address is asked for, not when the JSON is loaded.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Billable.Framework.GameData.Bundles;

/// <summary>Where a bundle of assets lives and how its download is verified.</summary>
public class BundleModel
{
    [JsonProperty("name")]
    public string Name { get; init; } = "";

    [JsonProperty("url")]
    public string Folder { get; init; } = "";

    [JsonProperty("hash")]
    public string HashText { get; init; } = "";

    [JsonProperty("crc")]
    public string CrcText { get; init; } = "";

    [JsonProperty("gameVersion")]
    public string? GameVersion { get; init; }

    [JsonProperty("size")]
    public int Size { get; init; }

    [JsonProperty("priority")]
    public int Priority { get; init; }

    [JsonIgnore]
    public string URL => $"{Folder}/{Name}";

    /// <summary>
    /// Hex digits without a 0x prefix: "ff" gives 255. An empty text throws a FormatException.
    /// </summary>
    [JsonIgnore]
    public UInt128 HASH => UInt128.Parse(HashText, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture);

    /// <summary>
    /// Decimal, unlike the hash. A value below 0 or above 4294967295 throws an OverflowException.
    /// </summary>
    [JsonIgnore]
    public uint CRC => uint.Parse(CrcText, CultureInfo.InvariantCulture);

    [JsonIgnore]
    public BundleAddress Address => new(URL, HASH, CRC);
}
