namespace Billable.Framework.Services.Audio;

/// <summary>Plays effects by name, over each other.</summary>
public interface ISoundService : IVolumeControl
{
    void PlaySound(string soundName);
}
