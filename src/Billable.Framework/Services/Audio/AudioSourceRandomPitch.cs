using Billable.Engine.Audio;
using Billable.Engine.Timing;
using Billable.Engine.Tree;

namespace Billable.Framework.Services.Audio;

/// <summary>
/// Gives its node's audio source a pitch of its own, so that copies of one thing do not sound alike.
/// The game does not use it.
/// </summary>
public sealed class AudioSourceRandomPitch(float minPitch, float maxPitch) : Component
{
    protected override void OnStart() => Node.Require<AudioSource>().Pitch = Stage.Get<Dice>().Range(minPitch, maxPitch);
}
