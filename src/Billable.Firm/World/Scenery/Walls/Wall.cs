using System.Numerics;
using Billable.Engine.Models;
using Billable.Firm.World.Scenery.Plans;

namespace Billable.Firm.World.Scenery.Walls;

/// <summary>A straight stretch of wall with the same neighbours all along. Its front is the side that the camera sees.</summary>
internal sealed record Wall(Vector2 From, Vector2 To, Space? Behind, Space? InFront)
{
    public const float Thickness = 0.2f;
    public const float LowHeight = 0.62f;
    public const float BackHeight = 2.1f;
    public const float OuterHeight = 2.6f;

    // A short return in the outer wall would stand alone like a pillar.
    private const float LongestStub = 2f;

    public bool RunsAlongX => From.Y == To.Y;

    public Vector2 Direction => RunsAlongX ? Vector2.UnitX : Vector2.UnitY;

    /// <summary>Out of its front.</summary>
    public Vector2 Facing => RunsAlongX ? Vector2.UnitY : Vector2.UnitX;

    public float Length => Vector2.Distance(From, To);

    /// <summary>Tall where it hides nobody, or backs a room; cut away everywhere else.</summary>
    public float Height =>
        this switch
        {
            { Behind: null, Length: > LongestStub } => OuterHeight,
            { RunsAlongX: true, InFront.Room: not null } => BackHeight,
            _ => LowHeight,
        };

    public Footprint Footprint => new(From - new Vector2(Thickness / 2), To + new Vector2(Thickness / 2));

    /// <summary>What is left on either side of a door, given as x, z and width.</summary>
    public IEnumerable<Wall> Without(Vector3 door)
    {
        var offset = new Vector2(door.X, door.Y) - From;
        var start = Vector2.Dot(offset, Direction) - (door.Z / 2);
        var end = Vector2.Dot(offset, Direction) + (door.Z / 2);
        if (MathF.Abs(Vector2.Dot(offset, Facing)) > 0.01f || end <= 0 || start >= Length)
            return [this];
        return
        [
            .. start > 0 ? [this with { To = From + (Direction * start) }] : Array.Empty<Wall>(),
            .. end < Length ? [this with { From = From + (Direction * end) }] : Array.Empty<Wall>(),
        ];
    }
}

/// <summary>Somewhere indoors: a room, or with none the halls.</summary>
internal sealed record Space(ZonePlan? Room);
