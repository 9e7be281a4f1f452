namespace Billable.Framework.GameData.Saves;

/// <summary>Where and how progress is kept. Changing the key or the salt makes existing files unreadable.</summary>
public sealed class SaveSettings
{
    /// <summary>The newest "version" of a save root that this release can read.</summary>
    public int NewestVersion { get; init; } = int.MaxValue;

    public int MinSecondsBetweenRemoteSaves { get; init; } = 120;

    /// <summary>Inside the data folder.</summary>
    public string LocalSaveFilePath { get; init; } = "/Save/LocalSave.json";

    /// <summary>The name of the copy on the server.</summary>
    public string RemoteSaveFilePath { get; init; } = "Save";

    public eSaveEncodeType EncodeType { get; init; } = eSaveEncodeType.AESEncryption;

    public string EncodeKey { get; init; } = "b7Hq2LxT9vRk4MzW6cNd";

    public ReadOnlyMemory<byte> Salt { get; init; } = "retainers"u8.ToArray();
}
