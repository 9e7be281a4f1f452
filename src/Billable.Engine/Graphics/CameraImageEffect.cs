using Billable.Engine.Tree;

namespace Billable.Engine.Graphics;

/// <summary>On a camera's node: passes all that the camera has drawn through an effect. The interface is drawn afterwards.</summary>
public sealed class CameraImageEffect : Component
{
    /// <summary>GLSL that defines <c>vec4 effect(sampler2D picture, ivec2 pixel)</c>.</summary>
    public required string EffectMaterial { get; set; }
}
