using System.Numerics;

namespace Billable.Engine.Audio.Synthesis;

/// <summary>A timbre: sine partials and tuned noise under one envelope. Times are in seconds.</summary>
internal sealed class Instrument
{
    /// <summary>
    /// Each is a multiple of the note's frequency, a gain, and how many times faster than the note it dies away.
    /// </summary>
    public Vector3[] Partials { get; init; } = [];

    /// <summary>The gain of a band of noise centred on the note.</summary>
    public float Noise { get; init; }

    public float Attack { get; init; } = 0.003f;

    /// <summary>The time in which a held note falls to about a third.</summary>
    public float Decay { get; init; } = 0.3f;

    /// <summary>How long the note rings after it is let go.</summary>
    public float Release { get; init; } = 0.1f;

    /// <summary>How many semitones off the note starts; it settles within about <see cref="BendTime"/>.</summary>
    public float Bend { get; init; }

    public float BendTime { get; init; } = 0.05f;

    /// <summary>The depth of a slow wavering of the volume, from 0 to 1.</summary>
    public float Tremolo { get; init; }
}
