using System.Numerics;

namespace Billable.Engine.Graphics;

/// <summary>Values that a scene publishes by name for any shader that wants them.</summary>
public sealed class ShaderGlobals
{
    public Dictionary<string, float> Floats { get; } = [];

    public Dictionary<string, Vector4> Vectors { get; } = [];
}
