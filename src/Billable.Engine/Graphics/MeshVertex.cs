using System.Numerics;

namespace Billable.Engine.Graphics;

/// <summary>A corner of a triangle.</summary>
/// <param name="Slot">The <see cref="Palette"/> colour that multiplies <paramref name="Colour"/>; 0 for none.</param>
/// <param name="Glows">Whether the colour is shown as it is, whatever the light: screens, lamps, sparks.</param>
public readonly record struct MeshVertex(Vector3 Position, Vector3 Normal, Rgba Colour, byte Slot = 0, bool Glows = false);
