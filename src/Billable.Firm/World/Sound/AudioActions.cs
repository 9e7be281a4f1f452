using Billable.Engine.Audio;
using Billable.Engine.StateMachines;
using Billable.Framework.Services.Audio;

namespace Billable.Firm.World.Sound;

/// <summary>Cuts whatever is playing and starts the playlist. The game does not use it.</summary>
public sealed class PlayMusicPlaylist(IMusicService musicService) : StateAction
{
    protected override void OnEnter()
    {
        musicService.StopMusic();
        musicService.PlayMusic();
    }
}

/// <summary>Plays a song by name, once or in a loop. The game does not use it.</summary>
public sealed class PlaySong(IMusicService musicService, AudioLibrary library) : StateAction
{
    public required string Song { get; set; }

    public bool Loop { get; set; }

    protected override void OnEnter()
    {
        if (Loop)
            musicService.PlayMusicLoop(library[Song]);
        else
            musicService.PlayMusicOneShot(library[Song]);
    }
}
