using SkiaSharp;

namespace Billable.Engine.Desktop.Painting;

/// <summary>A picture cut into square tiles, which are counted along each row from the top left corner.</summary>
internal readonly record struct TileGrid(int Width, int Height)
{
    public const int Side = 32;

    public int Columns => (Width + Side - 1) / Side;

    public int Count => Columns * ((Height + Side - 1) / Side);

    /// <summary>Lists a tile, after those before it, as one area with the neighbour to its left.</summary>
    public void AddTo(List<SKRectI> areas, int tile)
    {
        var left = tile % Columns * Side;
        var top = tile / Columns * Side;
        var area = new SKRectI(left, top, Math.Min(left + Side, Width), Math.Min(top + Side, Height));
        if (areas is [.., var last] && last.Top == top && last.Right == left)
            areas[^1] = last with { Right = area.Right };
        else
            areas.Add(area);
    }
}
