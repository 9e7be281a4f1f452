using System.Numerics;

namespace Billable.Engine.Graphics;

/// <summary>What a <see cref="ParticleEmitter"/> throws, and how. The defaults give a puff of confetti.</summary>
public sealed record ParticleStyle
{
    private static readonly Mesh Chip = new MeshBuilder()
        .AddBox(Bounds.Around(Vector3.Zero, new Vector3(1, 0.3f, 1)), Rgba.White, glows: true)
        .Build();

    public Mesh Mesh { get; init; } = Chip;

    /// <summary>Tints, taken in turn.</summary>
    public IReadOnlyList<Rgba> Colours { get; init; } = [Rgba.White];

    /// <summary>How many leave at once when the emitter starts.</summary>
    public int Burst { get; init; } = 12;

    /// <summary>How many more leave each second, until the emitter is stopped.</summary>
    public float Rate { get; init; }

    public float Lifetime { get; init; } = 1f;

    public float Size { get; init; } = 0.12f;

    /// <summary>How far from the node, along each axis, a particle may start.</summary>
    public Vector3 Area { get; init; }

    public Vector3 Velocity { get; init; } = new(0, 3, 0);

    /// <summary>The most that chance adds to the velocity along each axis, either way.</summary>
    public Vector3 Scatter { get; init; } = new(1.2f, 0.8f, 1.2f);

    public float Gravity { get; init; } = 6f;

    /// <summary>Degrees a second, about an axis of the particle's own.</summary>
    public float Spin { get; init; } = 360f;
}
