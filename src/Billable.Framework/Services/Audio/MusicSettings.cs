namespace Billable.Framework.Services.Audio;

/// <summary>What the music service plays.</summary>
public sealed record MusicSettings
{
    /// <summary>The playlist, in order, by clip name.</summary>
    public IReadOnlyList<string> Songs { get; init; } = ["small_print", "long_lunch", "after_hours"];
}
