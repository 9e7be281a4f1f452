using System.Numerics;
using Billable.Engine.Desktop.Painting;
using Billable.Engine.Graphics;
using SkiaSharp;

namespace Billable.Engine.Desktop.Rendering;

/// <summary>Tells the tiles of a picture that may show something of certain boxes from those that do not.</summary>
public sealed class RoughTiles
{
    private bool[] _isRough = [];

    /// <summary>Measured from the picture's top left corner, as are the <see cref="Smooth"/> ones.</summary>
    public List<SKRectI> Rough { get; } = [];

    public List<SKRectI> Smooth { get; } = [];

    public void Find(ReadOnlySpan<Bounds> boxes, in Matrix4x4 viewProjection, int width, int height)
    {
        var grid = new TileGrid(width, height);
        if (_isRough.Length != grid.Count)
            _isRough = new bool[grid.Count];
        Array.Clear(_isRough);
        var toPixels = viewProjection * Matrix4x4.CreateViewport(0, 0, width, height, 0, 1);
        foreach (ref readonly var box in boxes)
            Mark(box, toPixels, grid);

        Rough.Clear();
        Smooth.Clear();
        for (var tile = 0; tile < grid.Count; tile++)
            grid.AddTo(_isRough[tile] ? Rough : Smooth, tile);
    }

    private void Mark(in Bounds box, in Matrix4x4 toPixels, TileGrid grid)
    {
        var min = new Vector2(float.MaxValue);
        var max = new Vector2(float.MinValue);
        for (var corner = 0; corner < 8; corner++)
        {
            var side = new Vector3(corner & 1, (corner >> 1) & 1, corner >> 2);
            var point = Vector4.Transform(box.Min + (box.Size * side), toPixels);
            if (point.W <= 0)
            {
                // A box that reaches behind the camera may show anywhere.
                Array.Fill(_isRough, true);
                return;
            }

            min = Vector2.Min(min, point.AsVector2() / point.W);
            max = Vector2.Max(max, point.AsVector2() / point.W);
        }

        // With a margin for rounding.
        var size = new Vector2(grid.Width, grid.Height);
        min = Vector2.Clamp(min - Vector2.One, Vector2.Zero, size);
        max = Vector2.Clamp(max + Vector2.One, Vector2.Zero, size);
        for (var row = (int)min.Y / TileGrid.Side; row * TileGrid.Side < max.Y; row++)
        {
            for (var column = (int)min.X / TileGrid.Side; column * TileGrid.Side < max.X; column++)
                _isRough[(row * grid.Columns) + column] = true;
        }
    }
}
