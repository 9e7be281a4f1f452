using Billable.Engine.Audio;

namespace Billable.Framework.Services.Audio;

/// <summary>Plays the playlist, or a chosen song in its place, one song at a time.</summary>
public interface IMusicService : IVolumeControl
{
    /// <summary>Plays the playlist from its next song on.</summary>
    void PlayMusic();

    /// <summary>Plays a song once. A playlist that was running goes on afterwards.</summary>
    void PlayMusicOneShot(AudioClip song);

    /// <summary>Plays a song in place of the playlist. It repeats unless the music was stopped or paused.</summary>
    void PlayMusicLoop(AudioClip song);

    void PauseMusic();

    void ResumeMusic();

    void StopMusic();

    void Tick(float deltaTime);
}
