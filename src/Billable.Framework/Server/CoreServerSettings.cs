namespace Billable.Framework.Server;

/// <summary>Which server the game talks to and how it signs, and the session of the current login.</summary>
public sealed class CoreServerSettings
{
    public const string DefaultAddress = "http://127.0.0.1:5080/";

    private string? _decryptedServerHash;

    /// <summary>The servers that a build may be pointed at.</summary>
    public enum eSelectedServer
    {
        local,
        development,
        production,
        localhost,
    }

    /// <summary>The base address of each server, ending in a slash. This game has only the one on the player's machine.</summary>
    public IReadOnlyDictionary<eSelectedServer, string> ServerList { get; init; } =
        Enum.GetValues<eSelectedServer>().ToDictionary(server => server, _ => DefaultAddress);

    /// <summary>The server of a development build.</summary>
    public eSelectedServer SelectedServer { get; init; } = eSelectedServer.localhost;

    /// <summary>The server of a release build.</summary>
    public eSelectedServer ProductionServer { get; init; } = eSelectedServer.production;

    /// <summary>The base address in force. One that is given overrides the list, and gets a missing final slash.</summary>
    public string Address
    {
        get => field ?? ServerList[IsDevelopmentBuild ? SelectedServer : ProductionServer];
        init => field = value.EndsWith('/') ? value : value + '/';
    }

    /// <summary>The base address of the static storage, which holds the design bundle and the copies of saves.</summary>
    public string S3URL
    {
        get => field ?? $"{Address}storage/";
        init;
    }

    public string GeoIpURL
    {
        get => field ?? $"{Address}geoip";
        init;
    }

    public string EntryPoint { get; init; } = "index";

    public string ServerURL => $"{Address}{EntryPoint}.php/";

    /// <summary>The signing value, as <see cref="StringCipher.Encrypt"/> gives it; empty for a server that has none.</summary>
    public string EncipheredServerHash { get; init; } =
        "zi0SVTrKXTxmRQrPeJfj6MgVXaTcsyi+4/vJMLYpLnYmr4g9Wu0EEOedndZ/Y+uB"
        + "aeELBYaLZXDrBWNuR3GPW4Nfds6Uf23yxGt4AsQ1yw4DjUlWrcaHPFsG3OMQpbKC";

    public string CipherPassword { get; init; } = "t4Wm8QzK1fYs6JpB3xGe";

    /// <summary>A signing value in the clear, used in place of the enciphered one.</summary>
    public string? SigningValue { get; init; }

    /// <summary>The signing value in force, opened on first use.</summary>
    public string ServerHash =>
        _decryptedServerHash ??=
            SigningValue ?? (EncipheredServerHash.Length == 0 ? "" : StringCipher.Decrypt(EncipheredServerHash, CipherPassword));

    public bool IsDevelopmentBuild { get; init; }

    /// <summary>For development tools that have more to show about the server.</summary>
    public bool IsCoreDebug { get; init; }

    /// <summary>Leaves the platform account unlinked. Has no effect in a release build.</summary>
    public bool AvoidSocialLinking
    {
        get => field && IsDevelopmentBuild;
        init;
    }

    /// <summary>A player to log in as during development, while <see cref="ForceUserId"/> holds.</summary>
    public string UserId { get; init; } = "FAKE-ID";

    /// <summary>Off in every build, like the two switches below: no setting may stand in for a real login.</summary>
    public bool ForceUserId { get; }

    public bool ForceRegister { get; }

    public bool ForceLoadFromLogin { get; }

    public string Session { get; set; } = "";

    /// <summary>Forgets the opened signing value, until it is next needed.</summary>
    public void ClearDecryptedData() => _decryptedServerHash = null;
}
