using Billable.Engine.Audio;
using Billable.Engine.Diagnostics;
using Billable.Engine.Storage;
using Billable.Engine.Timing;
using Billable.Engine.Tweens;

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

/// <summary>
/// Goes round the playlist from a random song. A song that cuts another short waits for it to fade out, then fades in.
/// </summary>
public sealed class MusicService(
    MusicSettings settings,
    AudioMixer mixer,
    AudioLibrary library,
    Preferences preferences,
    Tweener tweener,
    Dice dice
) : ChannelVolume(mixer, preferences, AudioChannel.Music, VOLUME_ATTRIBUTE), IMusicService
{
    public const string VOLUME_ATTRIBUTE = "MusicVolume";

    private const float FadeDuration = 1f;

    private int _songIndex = dice.Range(0, settings.Songs.Count);
    private bool _shouldBePlaying;
    private AudioClip? _forcedSong;
    private Playback? _playback;
    private Sequence? _crossfade;

    private bool IsPlaying => _playback is { IsPlaying: true };

    public void PlayMusic()
    {
        _shouldBePlaying = true;
        _forcedSong = null;
        PlayNextSong();
    }

    public void PlayMusicOneShot(AudioClip song)
    {
        _forcedSong = null;
        ChangeTo(song);
    }

    public void PlayMusicLoop(AudioClip song)
    {
        _forcedSong = song;
        ChangeTo(song);
    }

    public void PauseMusic()
    {
        Halt();
        _playback?.IsPaused = true;
    }

    public void ResumeMusic()
    {
        _shouldBePlaying = true;
        _playback?.IsPaused = false;
    }

    public void StopMusic()
    {
        Halt();
        _playback?.Stop();
    }

    public void Tick(float deltaTime)
    {
        // A song that ends while it fades out already has its successor.
        if (_shouldBePlaying && !IsPlaying && _crossfade is not { IsActive: true })
            PlayNextSong();
    }

    private void Halt()
    {
        _shouldBePlaying = false;
        // Left running, the crossfade would start its song after the music was halted.
        _crossfade?.Complete();
    }

    private void PlayNextSong()
    {
        if (_forcedSong is { } forced)
        {
            ChangeTo(forced);
        }
        else if (settings.Songs.Count > 0)
        {
            _songIndex = (_songIndex + 1) % settings.Songs.Count;
            ChangeTo(library[settings.Songs[_songIndex]]);
        }
    }

    private void ChangeTo(AudioClip song)
    {
        _crossfade?.Kill();
        if (!IsPlaying)
        {
            Play(song);
            return;
        }

        Log.Info($"#Audio# Music is already playing. Crossfading to play {song.Name}");
        _crossfade = tweener.Sequence().Append(Fade(1f, 0f)).AppendCallback(() => Play(song)).Append(Fade(0f, 1f));
    }

    private ValueTween Fade(float from, float to) => tweener.Value(from, to, FadeDuration, volume => Volume = volume);

    private void Play(AudioClip song)
    {
        Log.Info($"#Audio# Playing {song.Name}");
        _playback?.Stop();
        _playback = Mixer.Play(song, AudioChannel.Music);
        Volume = 1f;
    }
}
