namespace Billable.Engine;

/// <summary>Facts about this build and the machine it runs on.</summary>
public sealed record ApplicationInfo
{
    public string Version { get; init; } = "0.0.0";

    public bool IsDevelopmentBuild { get; init; }

    /// <summary>The system's language as an IETF tag, such as "en-GB".</summary>
    public string SystemLanguage { get; init; } = "en";

    public string DeviceName { get; init; } = "Desktop";

    public string DeviceModel { get; init; } = "Desktop";
}
