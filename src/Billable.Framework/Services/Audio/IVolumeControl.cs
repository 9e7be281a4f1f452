namespace Billable.Framework.Services.Audio;

/// <summary>The loudness of one kind of audio.</summary>
public interface IVolumeControl
{
    /// <summary>The player's switch, remembered across restarts.</summary>
    bool IsMuted { get; set; }

    /// <summary>
    /// Silence that the game asks for, such as during a video. Never saved, so a crash cannot leave the game mute.
    /// </summary>
    bool IsSilenced { get; set; }

    /// <summary>From 0 to 1. Stays 0 while muted.</summary>
    float Volume { get; set; }
}
