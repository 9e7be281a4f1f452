namespace Billable.Engine.Audio;

/// <summary>
/// One playing of a clip. It ends by the clock, so the game behaves the same with or without an audio device, but at the latest
/// when it has been heard to its end.
/// </summary>
public sealed class Playback
{
    // Starting, pausing or stopping in a single sample would click.
    private const float RampPerSample = 1f / (0.004f * AudioMixer.SampleRate);

    private readonly bool _loop;
    private readonly float _volume;
    private readonly float _pitch;
    private float _time;
    private double _cursor;
    private float _ramp = 1f;
    private volatile bool _stopped;
    private volatile bool _paused;

    internal Playback(AudioClip clip, AudioChannel channel, float volume, float pitch, bool loop)
    {
        Clip = clip;
        Channel = channel;
        _volume = volume;
        _pitch = Math.Max(pitch, 0.01f);
        _loop = loop;
    }

    public AudioClip Clip { get; }

    public AudioChannel Channel { get; }

    public bool IsPaused
    {
        get => _paused;
        set => _paused = value;
    }

    public bool IsPlaying => !IsOver && !_paused;

    internal bool IsOver => _stopped || (!_loop && _time >= Clip.Length);

    public void Stop() => _stopped = true;

    internal void Advance(float seconds)
    {
        if (!_paused)
            _time += seconds * _pitch;
    }

    /// <summary>Goes on from where the clock is, after a time in which nothing was heard.</summary>
    internal void CatchUp()
    {
        _cursor = _time * AudioMixer.SampleRate;
        _ramp = 0f;
    }

    /// <summary>Adds the next samples to a buffer, on the audio thread. False once nothing is left to hear.</summary>
    internal bool MixInto(Span<float> buffer, float channelGain)
    {
        if (!Clip.IsReady)
            return !_stopped;

        var samples = Clip.Samples;
        var gain = channelGain * _volume / short.MaxValue;
        var rampStep = _stopped || _paused ? -RampPerSample : RampPerSample;
        for (var i = 0; i < buffer.Length; i++)
        {
            _ramp = Math.Clamp(_ramp + rampStep, 0f, 1f);
            if (_ramp == 0f)
                return !_stopped;
            if (_cursor >= samples.Length - 1)
            {
                if (!_loop || samples.Length < 2)
                {
                    // A device plays on through a standstill that the clock leaves out.
                    _stopped = true;
                    return false;
                }

                _cursor = 0;
            }

            var index = (int)_cursor;
            buffer[i] += float.Lerp(samples[index], samples[index + 1], (float)(_cursor - index)) * gain * _ramp;
            _cursor += _pitch;
        }

        return true;
    }
}
