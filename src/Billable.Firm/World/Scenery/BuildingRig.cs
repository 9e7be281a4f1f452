using Billable.Engine.Tree;

namespace Billable.Firm.World.Scenery;

/// <summary>The nodes of a whole building. It sits on the root of the building's scene.</summary>
public sealed class BuildingRig : Component
{
    public required Building Building { get; init; }

    /// <summary>Each room followed by its stations.</summary>
    public required IReadOnlyList<ZoneRig> Zones { get; init; }

    /// <summary>Tagged so that the city finds it.</summary>
    public required Node CityView { get; init; }

    /// <summary>Where the camera first looks.</summary>
    public required Node ZoomPoint { get; init; }

    /// <summary>The planes that the camera stays within: left, right, bottom, top.</summary>
    public required IReadOnlyList<Transform> CameraLimits { get; init; }
}
