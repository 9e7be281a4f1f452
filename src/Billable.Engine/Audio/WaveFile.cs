using System.Runtime.InteropServices;

namespace Billable.Engine.Audio;

/// <summary>Writes a clip as a 16-bit mono WAV file, to be listened to outside the game.</summary>
public static class WaveFile
{
    public static void Write(AudioClip clip, Stream stream)
    {
        const int headerAfterSize = 36,
            formatSize = 16;
        const short pcm = 1,
            channels = 1,
            bytesPerSample = sizeof(short);

        var data = MemoryMarshal.AsBytes(clip.Samples.AsSpan());
        using var writer = new BinaryWriter(stream, System.Text.Encoding.ASCII, leaveOpen: true);
        writer.Write("RIFF"u8);
        writer.Write(headerAfterSize + data.Length);
        writer.Write("WAVEfmt "u8);
        writer.Write(formatSize);
        writer.Write(pcm);
        writer.Write(channels);
        writer.Write(AudioMixer.SampleRate);
        writer.Write(AudioMixer.SampleRate * bytesPerSample);
        writer.Write(bytesPerSample);
        writer.Write((short)(bytesPerSample * 8));
        writer.Write("data"u8);
        writer.Write(data.Length);
        writer.Write(data);
    }
}
