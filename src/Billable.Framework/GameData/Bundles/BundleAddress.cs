namespace Billable.Framework.GameData.Bundles;

/// <summary>One version of a bundle.</summary>
/// <param name="Url">A whole address, or one within the server's static storage.</param>
/// <param name="Hash">Names the version; the cache keeps it under this.</param>
/// <param name="Crc">The CRC-32 of its text.</param>
public readonly record struct BundleAddress(string Url, UInt128 Hash, uint Crc);
