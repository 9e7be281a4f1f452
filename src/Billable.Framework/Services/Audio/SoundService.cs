/*
 * Plays a named effect by looking the name up in the audio library and handing the clip to the
 * mixer's effects channel. The ChannelVolume base supplies the volume and mute members.
 */
using Billable.Engine.Audio;
using Billable.Engine.Diagnostics;
using Billable.Engine.Storage;

namespace Billable.Framework.Services.Audio;

/// <summary>Plays effects by name, over each other.</summary>
public interface ISoundService : IVolumeControl
{
    void PlaySound(string soundName);
}

/// <summary>Plays the library's clips on the effects channel.</summary>
public sealed class SoundService(AudioMixer mixer, AudioLibrary library, Preferences preferences)
    : ChannelVolume(mixer, preferences, AudioChannel.Effects, VOLUME_ATTRIBUTE),
        ISoundService
{
    public const string VOLUME_ATTRIBUTE = "EffectsVolume";

    public void PlaySound(string soundName)
    {
        // A lookup that gives null ends in a logged error, so callers need not test a name first.
        if (library.Find(soundName) is { } clip)
            Mixer.Play(clip, AudioChannel.Effects);
        else
            Log.Error($"#Audio# No audio clip with name {soundName} found in sound settings. Ignoring play operation.");
    }
}
