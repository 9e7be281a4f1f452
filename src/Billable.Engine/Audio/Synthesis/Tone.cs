/*
 * Renders one note as raw samples by adding decaying sine waves and optional filtered noise.
 * Render first works out the pitch at each sample, which AddPartial and AddNoise both follow, and
 * shapes the sum with Envelope last. Being a record struct, equal tones compare equal, which lets
 * Synthesiser group them and render each group once.
 */
namespace Billable.Engine.Audio.Synthesis;

/// <summary>One note of one instrument, held for a number of seconds.</summary>
internal readonly record struct Tone(Instrument Instrument, float Frequency, float Held)
{
    private const float SampleTime = 1f / AudioMixer.SampleRate;
    private const float HighestAudible = 14_000f;
    private const float TremoloRate = 4.6f;

    /// <summary>
    /// The release comes after the held time, so a tone sounds longer than its steps.
    /// </summary>
    public float Length => Held + Instrument.Release;

    public float[] Render()
    {
        var samples = new float[(int)(Length * AudioMixer.SampleRate)];
        var pitch = new float[samples.Length];
        for (var i = 0; i < pitch.Length; i++)
        {
            // The bend is in semitones and dies away towards Frequency: a bend of 12 starts an
            // octave high and is down to about 4.4 after BendTime seconds.
            var bend = Instrument.Bend == 0f ? 0f : Instrument.Bend * MathF.Exp(-i * SampleTime / Instrument.BendTime);
            pitch[i] = bend == 0f ? Frequency : Frequency * MathF.Pow(2f, bend / 12f);
        }

        foreach (var partial in Instrument.Partials)
        {
            if (Frequency * partial.X < HighestAudible)
                AddPartial(samples, pitch, partial.X, partial.Y, Fading(partial.Z));
        }

        if (Instrument.Noise > 0f)
            AddNoise(samples, pitch, Instrument.Noise, Fading(1f));
        for (var i = 0; i < samples.Length; i++)
            samples[i] *= Envelope(i * SampleTime);
        return samples;
    }

    private static void AddPartial(float[] samples, float[] pitch, float ratio, float gain, float fading)
    {
        // The phase is summed up sample by sample, so that a bending pitch causes no jumps in the
        // wave. Keeping only its fraction stops it from growing and losing precision.
        var phase = 0f;
        for (var i = 0; i < samples.Length && gain > 1e-5f; i++, gain *= fading)
        {
            samples[i] += gain * MathF.Sin(phase * MathF.Tau);
            phase += pitch[i] * ratio * SampleTime;
            phase -= MathF.Floor(phase);
        }
    }

    private static void AddNoise(float[] samples, float[] pitch, float gain, float fading)
    {
        // A generator of its own: making a sound must not use up the game's dice.
        var state = 0x9E3779B9u;
        float low = 0f,
            band = 0f;
        for (var i = 0; i < samples.Length && gain > 1e-5f; i++, gain *= fading)
        {
            state = (state * 1_664_525u) + 1_013_904_223u;
            // The two-pole band-pass below is stable only while this stays under about 1.2.
            var tuning = Math.Min(MathF.Tau * pitch[i] * SampleTime, 1f);
            low += tuning * band;
            // Uses the low value updated just above, so the order of these two lines matters.
            band += tuning * (((int)state / (float)int.MaxValue) - low - band);
            samples[i] += gain * band / MathF.Sqrt(tuning);
        }
    }

    /// <summary>
    /// The factor for one sample. At speed 1 the gain falls to about 37% after Decay seconds, and
    /// at speed 2 in half that time.
    /// </summary>
    private float Fading(float speed) => MathF.Exp(-speed * SampleTime / Instrument.Decay);

    private float Envelope(float time)
    {
        var attack = Math.Min(time / Instrument.Attack, 1f);
        // Stays at 1 until the held time is over. Halfway through the release it is 0.5, which
        // squared below leaves a quarter of the volume.
        var release = Math.Clamp((Length - time) / Instrument.Release, 0f, 1f);
        // Swings between 0 and Tremolo, starting at 0: a Tremolo of 0.4 moves the volume between 1
        // and 0.6.
        var tremolo = Instrument.Tremolo == 0f ? 0f : Instrument.Tremolo * (1f - MathF.Cos(time * TremoloRate * MathF.Tau)) / 2f;
        return attack * release * release * (1f - tremolo);
    }
}
