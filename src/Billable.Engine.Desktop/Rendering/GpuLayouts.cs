/*
 * Packs mesh vertices and instances into the compact form that the shaders read. The order and
 * size of the fields are the contract with the shaders: 24 bytes for a vertex and 80 for an
 * instance. Colours and normals go through Packing, four bytes to a uint.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Billable.Engine.Graphics;

namespace Billable.Engine.Desktop.Rendering;

/// <summary>A vertex as the shaders read it.</summary>
[StructLayout(LayoutKind.Sequential)]
internal readonly record struct GpuVertex(Vector3 Position, uint NormalAndGlow, uint Colour, uint Slot)
{
    /// <summary>
    /// The normal is stored as signed bytes, so its components have to lie within -1 to 1: -1
    /// becomes -127, or 0x81. The top byte holds 127 for a glowing vertex.
    /// </summary>
    public static GpuVertex From(in MeshVertex vertex) =>
        new(
            vertex.Position,
            Packing.Bytes(new Vector4(vertex.Normal, vertex.Glows ? 1 : 0) * sbyte.MaxValue),
            Packing.Colour(vertex.Colour),
            vertex.Slot
        );
}

/// <summary>One drawing of a mesh as the shaders read it: where, and in which colours.</summary>
[StructLayout(LayoutKind.Sequential)]
internal readonly struct GpuInstance
{
    private readonly Vector4 _row0;
    private readonly Vector4 _row1;
    private readonly Vector4 _row2;
    /// <summary>
    /// Entry 0 is the tint and the palette follows from 1, so there is room for seven slots at
    /// most.
    /// </summary>
    private readonly InlineArray8<uint> _colours;

    public GpuInstance(in Matrix4x4 placement, Rgba tint, Palette palette)
    {
        // Transposing moves the translation into the last component of the rows: a move of 5 along
        // x gives a first row of 1, 0, 0, 5. The fourth row is constant for such a placement and
        // is left out.
        var rows = Matrix4x4.Transpose(placement);
        _row0 = rows.X;
        _row1 = rows.Y;
        _row2 = rows.Z;
        _colours[0] = Packing.Colour(tint);
        for (var slot = 1; slot <= Palette.SlotCount; slot++)
            _colours[slot] = Packing.Colour(palette[slot]);
    }

    public static GpuInstance Plain { get; } = new(Matrix4x4.Identity, Rgba.White, Palette.Plain);
}

file static class Packing
{
    /// <summary>
    /// Clamped first, since a value above 1 would otherwise wrap round in its byte.
    /// </summary>
    public static uint Colour(Rgba colour) =>
        Bytes(Vector4.Clamp(new Vector4(colour.R, colour.G, colour.B, colour.A), Vector4.Zero, Vector4.One) * byte.MaxValue);

    public static uint Bytes(Vector4 values)
    {
        var v = Vector4.Round(values);
        // X lands in the lowest byte. The masks cut off the sign bits of negative values, which
        // would overwrite the bytes above.
        return (uint)(((int)v.X & 0xFF) | (((int)v.Y & 0xFF) << 8) | (((int)v.Z & 0xFF) << 16) | ((int)v.W << 24));
    }
}
