namespace Billable.Framework.Server;

/// <summary>Which server the game talks to and how it signs, and the session of the current login.</summary>
public sealed class CoreServerSettings
{
    public const string DefaultAddress = "http://127.0.0.1:5080/";

    /// <summary>The base address of the game server; a missing final slash is added.</summary>
    public string Address
    {
        get;
        init => field = value.EndsWith('/') ? value : value + '/';
    } = DefaultAddress;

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
        field ??=
            SigningValue ?? (EncipheredServerHash.Length == 0 ? "" : StringCipher.Decrypt(EncipheredServerHash, CipherPassword));

    public bool IsDevelopmentBuild { get; init; }

    /// <summary>Leaves the platform account unlinked. Has no effect in a release build.</summary>
    public bool AvoidSocialLinking
    {
        get => field && IsDevelopmentBuild;
        init;
    }

    public string Session { get; set; } = "";
}
