namespace Billable.Engine.Audio;

/// <summary>A group of sounds with one volume.</summary>
public enum AudioChannel
{
    Effects,
    Music,
}
