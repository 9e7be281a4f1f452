using Billable.Engine.Audio;
using Billable.Engine.Injection;
using Billable.Engine.Tree;

namespace Billable.Framework.Services.Audio;

/// <summary>Starts music when its scene starts. The game does not use it.</summary>
public sealed class PlayMusic : Component
{
    [Inject]
    private readonly IMusicService _musicService = null!;

    /// <summary>Played once in place of the playlist.</summary>
    public AudioClip? Song { get; init; }

    protected override void OnStart()
    {
        if (Song is null)
            _musicService.PlayMusic();
        else
            _musicService.PlayMusicOneShot(Song);
    }
}
