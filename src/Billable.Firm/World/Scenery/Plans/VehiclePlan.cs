using System.Numerics;
using Billable.Engine.Content;

namespace Billable.Firm.World.Scenery.Plans;

/// <summary>The vehicle that stands at a kit's ambulance anchor.</summary>
public sealed class VehiclePlan
{
    /// <summary>Its animator.</summary>
    public required string Moves { get; init; }

    /// <summary>Whether it crosses the road, where the traffic then waits for it.</summary>
    public bool UsesRoad { get; init; }

    /// <summary>A model for each look of its bay.</summary>
    public required IReadOnlyList<Reference> Looks { get; init; }

    /// <summary>The model of what turns on its roof: a beacon's light or a rotor.</summary>
    public required Reference Spinner { get; init; }

    public required Vector3 SpinnerAt { get; init; }
}
