using System.Numerics;

namespace Billable.Engine.Input;

/// <summary>The drawing area in pixels. Screen points start at its bottom left corner, y up.</summary>
public sealed class Screen
{
    private const float NominalDpi = 96f;

    public int Width { get; private set; } = 1280;

    public int Height { get; private set; } = 800;

    /// <summary>Pixels per desktop point: 1 on a plain monitor, 2 on a typical high-density one.</summary>
    public float Density { get; private set; } = 1f;

    public Vector2 Size => new(Width, Height);

    public float Aspect => (float)Width / Height;

    public float Dpi => NominalDpi * Density;

    /// <summary>How many pixels a pressed pointer may wander before the press becomes a drag.</summary>
    public float DragThreshold => 8f * Density;

    public void Resize(int width, int height, float density = 1f)
    {
        Width = Math.Max(width, 1);
        Height = Math.Max(height, 1);
        Density = density;
    }
}
