/*
 * Checks the sound library and the mixer without real hardware. Two clocks move a playback: the
 * stage's Run, which passes game time, and Mixer.Fill, which plays the part of the device and
 * consumes samples once Connect has been called. Clips made here render through a delegate when
 * Samples is read, so tests that fill a buffer read Samples beforehand.
 */
using Billable.Engine.Audio;
using Billable.Engine.Content;
using Billable.Testing;

namespace Billable.Engine.Tests.Audio;

public sealed class AudioTests : IDisposable
{
    private readonly TestStage _stage = new();

    private AudioMixer Mixer => _stage.Get<AudioMixer>();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void EveryShippedClipIsAudibleUnclippedAndEndsInSilence()
    {
        var library = _stage.Get<AudioLibrary>();

        Assert.NotEmpty(library.Songs);
        Assert.All(
            [.. library.Effects, .. library.Songs],
            clip =>
            {
                using var file = new MemoryStream();
                WaveFile.Write(clip, file);
                // Dividing first makes the sample a float, so Math.Abs cannot overflow on -32768.
                var levels = Array.ConvertAll(clip.Samples, sample => Math.Abs(sample / (float)short.MaxValue));

                // A 44-byte header and two bytes for each sample, as in 16-bit mono.
                Assert.Equal(44 + (2 * levels.Length), file.Length);
                Assert.Equal(clip.Length, levels.Length / (float)AudioMixer.SampleRate, tolerance: 0.001f);
                Assert.InRange(levels.Max(), 0.03f, 0.5f);
                Assert.True(levels.Average() > 0.002f, "Only a spike.");
                Assert.True(levels[0] < 0.005f, "Starts or ends with a click.");
                Assert.True(levels[^20..].Max() < 0.005f, "Starts or ends with a click.");
            }
        );
    }

    [Fact]
    public void WithoutADeviceAClipLastsItsLengthAndIsNeverRendered()
    {
        // Rendering would throw, so the clip has to be timed by its stated length.
        var clip = new AudioClip("tone", 1f, () => throw new InvalidOperationException("Rendered."));
        var playback = Mixer.Play(clip, AudioChannel.Music);

        _stage.Run(0.5);
        playback.IsPaused = true;
        _stage.Run(2);
        playback.IsPaused = false;
        // Paused time does not count: 0.9 s have been played after this run and 1.1 s after the
        // next.
        _stage.Run(0.4);
        Assert.True(playback.IsPlaying);

        _stage.Run(0.2);
        Assert.False(playback.IsPlaying);
        Assert.Empty(Mixer.Playing);
    }

    [Fact]
    public void ChannelsAreMixedAtTheirOwnVolumeAndAPileOfSoundsDoesNotClip()
    {
        var clip = new AudioClip("level", 1f, () => [.. Enumerable.Repeat((short)(short.MaxValue / 5), AudioMixer.SampleRate)]);
        var buffer = new float[512];
        _ = clip.Samples;
        Mixer.Connect();
        Mixer.SetAttenuation(AudioChannel.Music, -20f);

        var effect = Mixer.Play(clip, AudioChannel.Effects);
        Mixer.Play(clip, AudioChannel.Music);
        Mixer.Fill(buffer);
        // The effect's 0.2 plus the music at -20 dB, a tenth of 0.2. The last sample is read, once
        // the levels have settled.
        Assert.Equal(0.22f, buffer[^1], tolerance: 0.001f);

        effect.Stop();
        Mixer.Fill(buffer);
        Assert.Equal(0.02f, buffer[^1], tolerance: 0.001f);

        for (var i = 0; i < 20; i++)
            Mixer.Play(clip, AudioChannel.Effects);
        Mixer.Fill(buffer);
        // Twenty effects would add up to 4, so the mixer has to hold the sum below 1.
        Assert.InRange(buffer.Max(), 0.9f, 0.99f);
    }

    [Fact]
    public void ADeviceThatComesBackPlaysOnFromTheMomentAndNotWhatItMissed()
    {
        const int Second = AudioMixer.SampleRate;
        var level = Enumerable.Repeat((short)(short.MaxValue / 5), Second);
        var effect = new AudioClip("effect", 1f, () => [.. level]);
        // Two seconds of silence, then two at 0.2: the level tells which part of the song is
        // heard.
        var song = new AudioClip("song", 4f, () => [.. new short[2 * Second], .. level, .. level]);
        var buffer = new float[512];
        _ = (effect.Samples, song.Samples);
        Mixer.Connect();
        Mixer.Play(song, AudioChannel.Music);
        for (var i = 0; i < 20; i++)
            Mixer.Play(effect, AudioChannel.Effects);

        _stage.Run(3);
        Mixer.Connect();
        Mixer.Fill(buffer);

        // At 3 s the song is in its loud half and the effects are over, so the buffer rises from 0
        // to 0.2; resuming at the start would bring back the piled-up effects.
        Assert.Equal(0f, buffer[0], tolerance: 0.01f);
        Assert.Equal(0.2f, buffer[^1], tolerance: 0.001f);
    }

    [Fact]
    public void ASongHeardToItsEndIsOverThoughTheGameStoodStillMeanwhile()
    {
        var clip = new AudioClip("song", 1f, () => new short[AudioMixer.SampleRate]);
        _ = clip.Samples;
        Mixer.Connect();
        var song = Mixer.Play(clip, AudioChannel.Music);
        // One second of samples goes out while the stage stands still, so the device alone ends
        // the song.
        Mixer.Fill(new float[AudioMixer.SampleRate]);

        Assert.False(song.IsPlaying);
    }

    [Fact]
    public void ALoopingSourcePlaysUntilItsNodeIsDeactivated()
    {
        var source = _stage.Root.AddChild("Speech").Add(new AudioSource { Clip = "typing", Loop = true });
        source.Play();
        _stage.Run(3);
        Assert.True(source.IsPlaying);

        source.Node.Active = false;
        Assert.False(source.IsPlaying);
    }

    [Theory]
    [InlineData("{ instrument: kazoo, notes: C5 }", "unknown instrument 'kazoo'")]
    [InlineData("{ instrument: bell, notes: C5 H5 }", "'H5' is not a note")]
    [InlineData("{ instrument: bell, notes: C5:0 }", "'0' is not a number of steps")]
    public void AMistakeInARecipeNamesItsLine(string track, string problem)
    {
        using var folder = new ScratchFolder();
        Directory.CreateDirectory(Path.Combine(folder.Path, "audio", "effects"));
        File.WriteAllText(Path.Combine(folder.Path, "audio", "instruments.yaml"), "bell: { partials: [[1, 1, 1]] }");
        // The track is on the third line, which the message must name; bell is defined so that the
        // other two cases get as far as their notes.
        File.WriteAllText(Path.Combine(folder.Path, "audio", "effects", "a.yaml"), $"ding:\n  tracks:\n    - {track}");

        var error = Assert.Throws<ContentException>(() => new AudioLibrary(new ContentFolder(folder.Path)).Find("ding"));

        Assert.Contains($"a.yaml:3: {problem}", error.Message);
    }
}
