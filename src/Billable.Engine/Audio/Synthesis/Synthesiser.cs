namespace Billable.Engine.Audio.Synthesis;

/// <summary>Turns a score into samples. It shares nothing, so it may run on any thread.</summary>
internal static class Synthesiser
{
    private const float EchoFeedback = 0.68f;
    private const float EchoDamping = 0.35f;

    // Lengths in samples with no common factor, so that the echoes blur instead of ringing.
    private static ReadOnlySpan<int> EchoDelays => [1_279, 1_637, 1_949, 2_311];

    public static short[] Render(Score score)
    {
        var mix = new float[(int)(score.Length * AudioMixer.SampleRate) + 2];
        // A tune plays the same few tones many times over.
        foreach (var notes in score.Notes.GroupBy(note => note.Tone))
        {
            var tone = notes.Key.Render();
            foreach (var (_, start, gain) in notes)
            {
                var target = mix.AsSpan((int)(start * AudioMixer.SampleRate));
                for (var i = 0; i < tone.Length && i < target.Length; i++)
                    target[i] += tone[i] * gain;
            }
        }

        if (score.Recipe.Room > 0f)
            Reverberate(mix, score.Recipe.Room);
        return Normalise(mix, score.Recipe.Level);
    }

    private static void Reverberate(float[] mix, float amount)
    {
        var dry = (float[])mix.Clone();
        var share = amount / EchoDelays.Length;
        foreach (var delay in EchoDelays)
        {
            var line = new float[delay];
            var dulled = 0f;
            for (var i = 0; i < mix.Length; i++)
            {
                dulled = float.Lerp(line[i % delay], dulled, EchoDamping);
                line[i % delay] = dry[i] + (dulled * EchoFeedback);
                mix[i] += dulled * share;
            }
        }
    }

    private static short[] Normalise(float[] mix, float level)
    {
        var peak = float.Epsilon;
        foreach (var sample in mix)
            peak = Math.Max(peak, Math.Abs(sample));
        var scale = Math.Clamp(level, 0f, 1f) * short.MaxValue;
        return Array.ConvertAll(mix, sample => (short)(sample / peak * scale));
    }
}
