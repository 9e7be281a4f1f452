using Billable.Engine.Audio;
using Billable.Engine.Tree;

namespace Billable.Firm.World.Sound;

/// <summary>
/// Plays an animation's sounds on the first audio source below it, so each cuts the one before short.
/// The game does not use it.
/// </summary>
public sealed class AnimationSounds : AudioAnimatorEventsListener
{
    public override void PlaySound(string soundName)
    {
        if (Node.Find<AudioSource>() is not { } source)
            return;
        source.Clip = soundName;
        source.Loop = false;
        source.Play();
    }
}
