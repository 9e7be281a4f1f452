using Billable.Engine.Timing;

namespace Billable.Engine.Audio;

/// <summary>
/// Plays clips on two channels. The game calls it on the main thread; a host calls <see cref="Connect"/> whenever it has
/// opened a device, and then <see cref="Fill"/> from its audio thread.
/// </summary>
public sealed class AudioMixer(Clock clock, AudioLibrary library) : IFrameSystem
{
    public const int SampleRate = 44_100;

    private const int MaxVoices = 32;
    private const float LimiterKnee = 0.7f;

    private readonly float[] _decibels = new float[2];
    private readonly List<Playback> _playing = [];
    private readonly List<Playback> _voices = [];
    private readonly Lock _voicesLock = new();
    private bool _connected;

    FramePhase IFrameSystem.Phase => FramePhase.Simulation;

    /// <summary>Everything that has been started and has neither ended nor been stopped by the last frame.</summary>
    public IReadOnlyList<Playback> Playing => _playing;

    /// <summary>In decibels; 0 is full volume.</summary>
    public float GetAttenuation(AudioChannel channel) => _decibels[(int)channel];

    public void SetAttenuation(AudioChannel channel, float decibels) => _decibels[(int)channel] = decibels;

    public Playback Play(AudioClip clip, AudioChannel channel, float volume = 1f, float pitch = 1f, bool loop = false)
    {
        var playback = new Playback(clip, channel, volume, pitch, loop);
        _playing.Add(playback);
        if (_connected)
            Voice(playback);
        return playback;
    }

    /// <summary>Reports that a device is listening, or listens again. Until the first time no sample is ever made.</summary>
    public void Connect()
    {
        _connected = true;
        lock (_voicesLock)
            _voices.Clear();
        foreach (var playback in _playing)
        {
            playback.CatchUp();
            Voice(playback);
        }

        foreach (var clip in library.Effects)
            clip.Prepare();
    }

    /// <summary>Writes the next mono samples, each between -1 and 1.</summary>
    public void Fill(Span<float> buffer)
    {
        buffer.Clear();
        lock (_voicesLock)
        {
            for (var i = _voices.Count - 1; i >= 0; i--)
            {
                if (!_voices[i].MixInto(buffer, MathF.Pow(10f, GetAttenuation(_voices[i].Channel) / 20f)))
                    _voices.RemoveAt(i);
            }
        }

        foreach (ref var sample in buffer)
            sample = Limit(sample);
    }

    void IFrameSystem.Step()
    {
        foreach (var playback in _playing)
            playback.Advance(clock.RealDeltaTime);
        _playing.RemoveAll(static playback => playback.IsOver);
    }

    // Untouched below the knee; above it the wave bends towards full scale and never reaches it.
    private static float Limit(float sample)
    {
        const float Room = 0.98f - LimiterKnee;
        var excess = Math.Abs(sample) - LimiterKnee;
        return excess <= 0f ? sample : MathF.CopySign(LimiterKnee + (Room * MathF.Tanh(excess / Room)), sample);
    }

    private void Voice(Playback playback)
    {
        playback.Clip.Prepare();
        lock (_voicesLock)
        {
            if (_voices.Count < MaxVoices || playback.Channel == AudioChannel.Music)
                _voices.Add(playback);
        }
    }
}
