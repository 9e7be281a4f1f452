namespace Billable.Framework.Server;

/// <summary>Which server the game talks to and how it signs, and the session of the current login.</summary>
public sealed class CoreServerSettings
{
    /// <summary>The base address of the game server; a missing final slash is added.</summary>
    public string Address { get; init => field = value.EndsWith('/') ? value : value + '/'; } = "http://127.0.0.1:5080/";

    /// <summary>The base address of the static storage, which holds the design bundle and the copies of saves.</summary>
    public string S3URL { get => field ?? $"{Address}storage/"; init; }

    public string GeoIpURL { get => field ?? $"{Address}geoip"; init; }

    public string EntryPoint { get; init; } = "index";

    public string ServerURL => $"{Address}{EntryPoint}.php/";

    /// <summary>The signing value, as <see cref="StringCipher.Encrypt"/> gives it; empty for a server that has none.</summary>
    public string EncipheredServerHash { get; init; } =
        "zi0SVTrKXTxmRQrPeJfj6MgVXaTcsyi+4/vJMLYpLnYmr4g9Wu0EEOedndZ/Y+uB"
        + "aeELBYaLZXDrBWNuR3GPW4Nfds6Uf23yxGt4AsQ1yw4DjUlWrcaHPFsG3OMQpbKC";

    public string CipherPassword { get; init; } = "t4Wm8QzK1fYs6JpB3xGe";

    /// <summary>The signing value, opened on first use unless it was given in the clear.</summary>
    public string ServerHash
    {
        get => field ??= EncipheredServerHash.Length == 0 ? "" : StringCipher.Decrypt(EncipheredServerHash, CipherPassword);
        init;
    }

    public bool IsDevelopmentBuild { get; init; }

    /// <summary>Leaves the platform account unlinked. Has no effect in a release build.</summary>
    public bool AvoidSocialLinking { get => field && IsDevelopmentBuild; init; }

    public string Session { get; set; } = "";
}
