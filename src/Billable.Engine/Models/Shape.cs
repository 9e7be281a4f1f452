namespace Billable.Engine.Models;

/// <summary>
/// What a part of a model is. Each stands on its base, centred on x and z, except the sphere, which is centred.
/// </summary>
internal enum Shape
{
    /// <summary>Another model, by name.</summary>
    Use,
    Box,
    Wedge,
    Cylinder,
    Cone,
    Sphere,
    Dome,

    /// <summary>A rectangle that faces up.</summary>
    Flat,

    /// <summary>A circle that faces up.</summary>
    Disc,

    /// <summary>A rectangle that faces +z.</summary>
    Panel,
}
