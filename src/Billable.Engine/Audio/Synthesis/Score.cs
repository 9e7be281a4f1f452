/*
 * Lays the tracks of a recipe out in time as one flat list of notes, each with a tone, a start in
 * seconds and a gain. The constructor does all the work: Read walks through the words of a track,
 * and Steps and Frequency turn their parts into numbers or an error at the line of the notes.
 * Synthesiser then mixes the list into a buffer sized by Length.
 */
using System.Globalization;
using Billable.Engine.Content;

namespace Billable.Engine.Audio.Synthesis;

/// <summary>A recipe read into timed notes.</summary>
internal sealed class Score
{
    private const float RoomTail = 0.5f;

    /// <summary>Each note's place in it is its distance from C, in semitones.</summary>
    private const string Scale = "C D EF G A B";

    public Score(Recipe recipe, IReadOnlyDictionary<string, Instrument> instruments)
    {
        // Set before any track is read, since Read takes Step and Swing from it.
        Recipe = recipe;
        foreach (var track in recipe.Tracks)
            Read(track, track.Instrument.Resolve(instruments, "instrument"));
        // Checked before Max, which throws on an empty list without naming a file.
        if (Notes.Count == 0)
            throw recipe.Origin.Error("there is no note to play");
        Length = Notes.Max(note => note.Start + note.Tone.Length) + (recipe.Room > 0f ? RoomTail : 0f);
    }

    public Recipe Recipe { get; }

    public List<(Tone Tone, float Start, float Gain)> Notes { get; } = [];

    public float Length { get; }

    private static float Frequency(string name, Reference line)
    {
        if (name is not ([>= 'A' and <= 'G', >= '0' and <= '9'] or [>= 'A' and <= 'G', '#' or 'b', >= '0' and <= '9']))
            throw line.Origin.Error($"'{name}' is not a note such as C5 or Bb3");
        var accidental = name[1] switch
        {
            '#' => 1,
            'b' => -1,
            _ => 0,
        };
        // C5 gives 0 + 0 + 12 - 9 = 3, about 523 Hz; Bb3 gives 11 - 1 - 12 - 9 = -11, about 233
        // Hz.
        var semitonesAboveA4 = Scale.IndexOf(name[0]) + accidental + (12 * (name[^1] - '4')) - Scale.IndexOf('A');
        return 440f * MathF.Pow(2f, semitonesAboveA4 / 12f);
    }

    private static float Steps(string text, Reference line) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var steps) && steps > 0f
            ? steps
            : throw line.Origin.Error($"'{text}' is not a number of steps");

    private void Read(Recipe.Track track, Instrument instrument)
    {
        // Bar lines are only for the reader.
        var words = track.Notes.Name.Split([' ', '\n', '|'], StringSplitOptions.RemoveEmptyEntries);
        var position = track.Start;
        // The position runs on from one pass to the next, so repeats follow each other.
        foreach (var word in Enumerable.Repeat(words, track.Repeat).SelectMany(pass => pass))
        {
            var parts = word.Split(':', 2);
            var steps = parts.Length == 2 ? Steps(parts[1], track.Notes) : 1f;
            // Swing delays only notes on odd whole positions and leaves the position itself alone:
            // with Swing 0.5 and Step 0.2, position 1 starts at 0.3 s and position 2 still at 0.4
            // s.
            var start = (position + (position % 2f == 1f ? Recipe.Swing : 0f)) * Recipe.Step;
            position += steps;
            if (parts[0] == "-")
                continue;
            foreach (var name in parts[0].Split('+'))
                Notes.Add((new Tone(instrument, Frequency(name, track.Notes), steps * Recipe.Step), start, track.Gain));
        }
    }
}
