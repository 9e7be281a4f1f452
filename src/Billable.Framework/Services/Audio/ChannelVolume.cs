using Billable.Engine.Audio;
using Billable.Engine.Storage;

namespace Billable.Framework.Services.Audio;

/// <summary>Applies a volume to one channel of the mixer, and keeps the player's mute switch in the preferences.</summary>
public abstract class ChannelVolume : IVolumeControl
{
    private readonly Preferences _preferences;
    private readonly AudioChannel _channel;
    private readonly string _key;

    protected ChannelVolume(AudioMixer mixer, Preferences preferences, AudioChannel channel, string key)
    {
        Mixer = mixer;
        _preferences = preferences;
        _channel = channel;
        _key = key;
        Volume = SavedVolume;
    }

    public bool IsMuted
    {
        get => SavedVolume <= 0f;
        set
        {
            _preferences.SetFloat(_key, value ? 0f : 1f);
            Volume = SavedVolume;
        }
    }

    public bool IsSilenced
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    }

    public float Volume
    {
        get;
        set
        {
            field = IsMuted ? 0f : value;
            Apply();
        }
    }

    protected AudioMixer Mixer { get; }

    private float SavedVolume => _preferences.GetFloat(_key, 1f);

    /// <summary>In decibels. The natural logarithm is deliberate: it takes 0 all the way down to silence.</summary>
    public static float ConvertVolumeToAttenuation(float volume) =>
        20f * MathF.Log(float.Lerp(0.001f, 1f, Math.Clamp(volume, 0f, 1f)));

    private void Apply() => Mixer.SetAttenuation(_channel, ConvertVolumeToAttenuation(IsSilenced ? 0f : Volume));
}
