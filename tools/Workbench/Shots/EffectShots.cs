/*
 * Takes one shot of a started firm whose world camera carries a shader that turns the picture
 * grey, so that an effect leaking onto the interface would show.
 */
using Billable.Engine.Graphics;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>A camera effect: the world turns grey, and the interface keeps its colours.</summary>
public sealed class EffectShots : IShotList
{
    /// <summary>
    /// The weights add up to 1, so white stays white and black stays black.
    /// </summary>
    private const string Grey = """
        vec4 effect(sampler2D picture, ivec2 pixel)
        {
            return vec4(vec3(dot(texelFetch(picture, pixel, 0).rgb, vec3(0.3, 0.59, 0.11))), 1);
        }
        """;

    public IEnumerable<Shot> Shots =>
        [
            new(
                "effect-grey",
                game =>
                    FirmDriver.Start(game).Get<RenderWorld>().Camera!.Node.Add(new CameraImageEffect { EffectMaterial = Grey })
            )
            {
                Sizes = Shot.OneSize,
            },
        ];
}
