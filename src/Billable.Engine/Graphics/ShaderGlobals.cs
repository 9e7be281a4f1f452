using System.Numerics;

namespace Billable.Engine.Graphics;

/// <summary>Values that a scene publishes by name for any shader that wants them.</summary>
public sealed class ShaderGlobals
{
    public const float Noon = 0.5f;

    private const string CyclePositionName = "_CyclePosition";

    public Dictionary<string, float> Floats { get; } = [];

    /// <summary>The time of day that the world is lit for, from 0 at midnight to 1. It stays noon until someone sets it.</summary>
    public float CyclePosition
    {
        get => Floats.GetValueOrDefault(CyclePositionName, Noon);
        set => Floats[CyclePositionName] = value;
    }

    public Dictionary<string, Vector4> Vectors { get; } = [];
}
