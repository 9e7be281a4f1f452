using Billable.Engine.Animation;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Framework.Services.Audio;

namespace Billable.Firm.World.Sound;

/// <summary>Plays the effect named by each clip event of the form <c>sound:NAME</c> from its node's animator.</summary>
public class AudioAnimatorEventsListener : Component
{
    private const string EventPrefix = "sound:";

    [Inject]
    private readonly ISoundService _soundService = null!;

    public virtual void PlaySound(string soundName) => _soundService.PlaySound(soundName);

    protected override void OnCreated() => Node.Get<Animator>()?.ClipEvent += OnClipEvent;

    private void OnClipEvent(string name)
    {
        if (name.StartsWith(EventPrefix, StringComparison.Ordinal))
            PlaySound(name[EventPrefix.Length..]);
    }
}
