using System.Numerics;

namespace Billable.Engine.Graphics;

/// <summary>One warm sun and a cool ambient light. A sunlit floor shows very nearly its own colour.</summary>
public sealed record Lighting
{
    /// <summary>From the ground towards the sun; any length.</summary>
    public Vector3 ToSun { get; init; } = new(-0.3f, 1f, 0.62f);

    public Rgba Sun { get; init; } = new(0.40f, 0.35f, 0.25f);

    /// <summary>The ambient light on faces that look up.</summary>
    public Rgba Sky { get; init; } = new(0.69f, 0.72f, 0.80f);

    /// <summary>The ambient light on faces that look down.</summary>
    public Rgba Ground { get; init; } = new(0.76f, 0.72f, 0.72f);
}
