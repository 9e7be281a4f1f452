using Billable.Engine.Tree;

namespace Billable.Engine.Audio;

/// <summary>A node's own sound, such as typing or a ticker. It stops when the node is deactivated.</summary>
public sealed class AudioSource : Component
{
    private Playback? _playback;

    /// <summary>The name of the clip that <see cref="Play"/> plays.</summary>
    public string? Clip { get; set; }

    public AudioChannel Channel { get; set; }

    public bool Loop { get; set; }

    /// <summary>Applies from the next play on, as does <see cref="Pitch"/>.</summary>
    public float Volume { get; set; } = 1f;

    public float Pitch { get; set; } = 1f;

    public bool IsPlaying => _playback?.IsPlaying ?? false;

    /// <summary>Plays <see cref="Clip"/> from its start.</summary>
    public void Play()
    {
        Stop();
        _playback = Clip is null ? null : Begin(Clip, Loop);
    }

    /// <summary>Plays a clip once, over whatever else is playing.</summary>
    public void PlayOneShot(string clip) => Begin(clip, loop: false);

    public void Stop() => _playback?.Stop();

    protected override void OnDisabled() => Stop();

    private Playback? Begin(string clip, bool loop) =>
        IsActive ? Stage.Get<AudioMixer>().Play(Stage.Get<AudioLibrary>()[clip], Channel, Volume, Pitch, loop) : null;
}
