/*
 * Writes the header fields in the fixed order of the WAV format and then the samples in one block,
 * leaving the stream open for the caller.
 */
using System.Runtime.InteropServices;

namespace Billable.Engine.Audio;

/// <summary>Writes a clip as a 16-bit mono WAV file, to be listened to outside the game.</summary>
public static class WaveFile
{
    public static void Write(AudioClip clip, Stream stream)
    {
        // Counts what follows the size field, without the samples: 4 bytes for WAVE, 24 for the
        // format chunk and 8 for the data chunk's header.
        const int HeaderAfterSize = 36;
        const int FormatSize = 16;
        // The types matter, as Write puts out two bytes for a short and four for an int.
        const short Pcm = 1;
        const short Channels = 1;
        const short BytesPerSample = sizeof(short);

        var data = MemoryMarshal.AsBytes(clip.Samples.AsSpan());
        using var writer = new BinaryWriter(stream, System.Text.Encoding.ASCII, leaveOpen: true);
        writer.Write("RIFF"u8);
        writer.Write(HeaderAfterSize + data.Length);
        writer.Write("WAVEfmt "u8);
        writer.Write(FormatSize);
        writer.Write(Pcm);
        writer.Write(Channels);
        writer.Write(AudioMixer.SampleRate);
        writer.Write(AudioMixer.SampleRate * BytesPerSample);
        writer.Write(BytesPerSample);
        writer.Write((short)(BytesPerSample * 8));
        writer.Write("data"u8);
        writer.Write(data.Length);
        writer.Write(data);
    }
}
