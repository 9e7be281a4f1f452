using Billable.Engine.Content;

namespace Billable.Engine.Audio.Synthesis;

/// <summary>A sound effect or a tune as it is authored: tracks of notes on a common grid of steps.</summary>
internal sealed class Recipe
{
    public ContentOrigin Origin { get; init; }

    /// <summary>Seconds per step.</summary>
    public float Step { get; init; } = 0.06f;

    /// <summary>How late every second step falls, as a share of a step.</summary>
    public float Swing { get; init; }

    /// <summary>The loudest sample of the finished clip, from 0 to 1.</summary>
    public float Level { get; init; } = 0.3f;

    /// <summary>How much reverberation is added.</summary>
    public float Room { get; init; }

    public required Track[] Tracks { get; init; }

    /// <summary>One instrument's line.</summary>
    internal sealed class Track
    {
        public required Reference Instrument { get; init; }

        /// <summary>
        /// Notes such as <c>C5</c>, chords such as <c>C4+E4+Bb4</c> and rests (<c>-</c>); <c>:3</c> holds one for three
        /// steps.
        /// </summary>
        public required Reference Notes { get; init; }

        public float Gain { get; init; } = 1f;

        /// <summary>The step on which the line begins.</summary>
        public float Start { get; init; }

        public int Repeat { get; init; } = 1;
    }
}
