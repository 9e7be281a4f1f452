/*
 * Exports the shipped audio library, effects first and then songs, as one WAV file per clip in the
 * folder given on the command line.
 */
using System.CommandLine;
using Billable.Engine.Audio;
using Billable.Engine.Content;

namespace Workbench.Sounds;

/// <summary>Writes every effect and tune as a WAV file, to be listened to without playing the game.</summary>
public sealed class SoundsTool : ITool
{
    public Command Describe()
    {
        var folder = new Argument<DirectoryInfo>("DIR");
        var command = new Command("sounds", "Writes every effect and tune as a WAV file.") { folder };
        command.SetAction(parsed => Write(parsed.GetRequiredValue(folder)));
        return command;
    }

    private static void Write(DirectoryInfo folder)
    {
        // Must come before the loop, since File.Create makes no missing folders; an existing
        // folder is left as it is.
        folder.Create();
        var library = new AudioLibrary(ContentFolder.Shipped);
        foreach (var clip in library.Effects.Concat(library.Songs))
        {
            // An existing file of that name is overwritten, and each file is closed before the
            // next clip starts.
            using var file = File.Create(Path.Combine(folder.FullName, $"{clip.Name}.wav"));
            WaveFile.Write(clip, file);
        }
    }
}
