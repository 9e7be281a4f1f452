/*
 * Checks sound effects, the playlist, forced songs and the saved mute state against a real mixer
 * on a test stage. Listen is the clock of these tests: it advances the music service and the stage
 * frame by frame and names each playback that starts, so times are simulated seconds. Volume and
 * muting are judged by the mixer's attenuation per channel, where 0 is full volume.
 */
using System.Reflection;
using Billable.Engine.Audio;
using Billable.Engine.Injection;
using Billable.Framework.Services.Audio;
using Billable.Testing;

namespace Billable.Framework.Tests.Services.Audio;

public sealed class AudioServiceTests : IDisposable
{
    /// <summary>
    /// The attenuation of a muted or silenced channel, compared with a tolerance of 0.01.
    /// </summary>
    private const float Silence = -138.16f;

    private static readonly string[] Playlist = ["ui_get_star", "bus_horn", "skill_casted"];
    /// <summary>
    /// Both songs last three seconds, and the listening times below are chosen around that length.
    /// </summary>
    private static readonly AudioClip LongSong = new("long", 3f, () => []);
    private static readonly AudioClip OtherSong = new("other", 3f, () => []);

    private readonly TestStage _stage = new(builder =>
        builder.Install(new AudioInstaller { MusicSettings = new() { Songs = Playlist } })
    );

    private IMusicService Music => _stage.Get<IMusicService>();

    private ISoundService Sound => _stage.Get<ISoundService>();

    private AudioMixer Mixer => _stage.Get<AudioMixer>();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void EveryNamedEffectPlaysAndAnUnknownOneIsAnError()
    {
        // Reads the names by reflection, so a constant added to Sounds is tested without a change
        // here. Each must be a non-null string.
        var names = typeof(Sounds).GetFields(BindingFlags.Public | BindingFlags.Static);
        foreach (var name in names)
            Sound.PlaySound((string)name.GetValue(null)!);
        Sound.PlaySound("gong");

        // The unknown name adds no playback; it only logs an error.
        Assert.Equal(names.Length, Mixer.Playing.Count);
        Assert.Contains("No audio clip with name gong", Assert.Single(_stage.Log.TakeErrors()));
    }

    [Fact]
    public void ThePlaylistGoesRoundInOrder()
    {
        Music.PlayMusic();
        var heard = Listen(12);

        // The first song is not assumed. If it is skill_casted, index 2, the next is (2 + 1) % 3 =
        // 0, ui_get_star. Hearing more than three songs proves the wrap.
        var first = Array.IndexOf(Playlist, heard[0]);
        Assert.True(heard.Count > Playlist.Length);
        Assert.Equal(heard.Select((_, i) => Playlist[(first + i) % Playlist.Length]), heard);
    }

    [Fact]
    public void AForcedSongFadesInAfterTheOldOneAndRepeatsOnlyWhileMusicShouldPlay()
    {
        Music.PlayMusicLoop(LongSong);
        // Seven seconds would hold the song twice, but music has not been asked to play yet, so it
        // ends after one round. After ResumeMusic it does repeat.
        Assert.Equal(["long"], Listen(7));

        Music.PlayMusicOneShot(OtherSong);
        Music.ResumeMusic();
        Music.PlayMusicLoop(LongSong);
        Assert.Equal(["other"], Listen(0.9));
        // At 0.9 seconds the old song has almost faded out and the new one has not begun.
        Assert.InRange(Music.Volume, 0f, 0.05f);
        Assert.Equal(["other", "long", "long"], Listen(5));
        Assert.Equal(1f, Music.Volume);
    }

    [Fact]
    public void StoppingDuringACrossfadeStaysStopped()
    {
        Music.PlayMusicOneShot(LongSong);
        Music.PlayMusicOneShot(OtherSong);
        // Half a second lies inside the fade, when one song is leaving and the next is pending;
        // neither may return after the stop.
        Listen(0.5);
        Music.StopMusic();

        Assert.Empty(Listen(2));
    }

    [Fact]
    public void MutingSurvivesARestartAndHoldsAgainstAnyVolume()
    {
        Sound.IsMuted = true;
        _stage.Restart();
        Assert.Equal(Silence, Mixer.GetAttenuation(AudioChannel.Effects), tolerance: 0.01f);

        Music.Volume = 0.5f;
        Sound.Volume = 0.5f;
        Assert.Equal(Silence, Mixer.GetAttenuation(AudioChannel.Effects), tolerance: 0.01f);
        // The music channel follows its own volume, so the mute applies to effects alone.
        Assert.Equal(-13.84f, Mixer.GetAttenuation(AudioChannel.Music), tolerance: 0.01f);
    }

    [Fact]
    public void SilencingHoldsThroughSongChangesAndIsNotSaved()
    {
        Music.IsSilenced = true;
        Music.PlayMusicOneShot(LongSong);
        Music.PlayMusicOneShot(OtherSong);
        // Long enough for the change of song to finish, so the fade's volume changes cannot undo
        // the silence.
        Listen(2.5);
        Assert.Equal(Silence, Mixer.GetAttenuation(AudioChannel.Music), tolerance: 0.01f);

        Music.IsSilenced = false;
        Assert.Equal(0f, Mixer.GetAttenuation(AudioChannel.Music));

        Music.IsSilenced = true;
        _stage.Restart();
        Assert.False(Music.IsMuted);
        Assert.Equal(0f, Mixer.GetAttenuation(AudioChannel.Music));
    }

    [Fact]
    public void ASceneStartsItsOwnSongAndDrawsASourcesPitch()
    {
        var source = _stage.Root.AddChild("Jukebox").Add<AudioSource>();
        source.Node.Add(new AudioSourceRandomPitch(2, 3));
        source.Node.Add(new PlayMusic { Song = LongSong });

        // The song starts from the scene's component alone, with no call to the music service.
        Assert.Equal([LongSong.Name], Listen(2.5));
        Assert.InRange(source.Pitch, 2, 3);
    }

    /// <summary>
    /// Returns the clip names in order of first hearing. Playbacks are compared, not clips, so a
    /// repeated song is listed again; the list starts empty on each call, so a song still sounding
    /// from before comes first.
    /// </summary>
    private List<string> Listen(double seconds)
    {
        var heard = new List<Playback>();
        for (var time = 0.0; time < seconds; time += TestStage.FrameTime)
        {
            Music.Tick(TestStage.FrameTime);
            _stage.Tick();
            // The query reads the same list it feeds, so it is run to its end before the list
            // changes.
            heard.AddRange([.. Mixer.Playing.Where(playback => playback.IsPlaying).Except(heard)]);
        }

        return heard.ConvertAll(playback => playback.Clip.Name);
    }
}
