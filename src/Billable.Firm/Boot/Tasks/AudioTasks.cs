using Billable.Engine.Injection;
using Billable.Engine.Tweens;
using Billable.Framework.Core.Tasks;
using Billable.Framework.Services.Audio;

namespace Billable.Firm.Boot.Tasks;

/// <summary>Silences effects, so that restoring a building makes no noise.</summary>
public sealed class TaskLoadVolumeData : InstantTask
{
    [Inject]
    private readonly ISoundService _sounds = null!;

    protected override void Run() => _sounds.Volume = 0;
}

/// <summary>Starts the playlist afresh.</summary>
public sealed class TaskPlayOfficeMusic : InstantTask
{
    [Inject]
    private readonly IMusicService _music = null!;

    protected override void Run()
    {
        _music.StopMusic();
        _music.PlayMusic();
    }
}

/// <summary>Fades the effects back in, without holding up the start.</summary>
public sealed class TaskRestoreAudioVolume : InstantTask
{
    private const float Delay = 0.8f;
    private const float Duration = 1f;

    [Inject]
    private readonly ISoundService _sounds = null!;

    protected override void Run() =>
        Node.Tween(() => _sounds.Volume, 1f, Duration, volume => _sounds.Volume = volume).SetDelay(Delay);
}
