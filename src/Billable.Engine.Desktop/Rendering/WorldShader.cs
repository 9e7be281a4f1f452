using System.Numerics;
using Billable.Engine.Graphics;
using Silk.NET.OpenGL;

namespace Billable.Engine.Desktop.Rendering;

/// <summary>The lit, shadowed shading of meshes, with the pipeline states that go with it.</summary>
internal sealed class WorldShader(GL gl) : IDisposable
{
    // Two programs, because a software renderer pays for both sides of a branch.
    private readonly ShaderProgram _soft = new(gl, "world", "SOFT_SHADOWS");
    private readonly ShaderProgram _hard = new(gl, "world");
    private bool _softShadows;

    private ShaderProgram Current => _softShadows ? _soft : _hard;

    /// <summary>Undoes whatever the 2D painter, which shares the context, left behind.</summary>
    public static void ResetState(GL gl)
    {
        gl.Disable(EnableCap.ScissorTest);
        gl.Disable(EnableCap.StencilTest);
        gl.Disable(EnableCap.Blend);
        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
        gl.Enable(EnableCap.Multisample);
        gl.FrontFace(FrontFaceDirection.Ccw);
        gl.DepthFunc(DepthFunction.Lequal);
        gl.DepthMask(true);
        gl.ColorMask(true, true, true, true);
        gl.BlendEquation(BlendEquationModeEXT.FuncAdd);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindSampler(0, 0);
    }

    public void Begin(in Matrix4x4 viewProjection, Lighting lighting, float cyclePosition, ShadowMap shadows, bool softShadows)
    {
        _softShadows = softShadows;
        Current.Use();
        Current.Set("viewProjection", viewProjection);
        Current.Set("toSun", Vector3.Normalize(lighting.ToSun));
        Current.Set("sun", lighting.Sun);
        Current.Set("sky", lighting.Sky);
        Current.Set("ground", lighting.Ground);
        Current.Set("_CyclePosition", cyclePosition);
        Current.Set("toShadowMap", shadows.FromWorld);
        Current.Set("shadowTexel", shadows.TexelInMetres);
        Current.Set("shadowSpread", shadows.TexelInMap);
        gl.BindTexture(TextureTarget.Texture2D, shadows.Texture);
    }

    /// <summary>Puts every point at the sun's own depth, where nothing shades it.</summary>
    public void IgnoreShadows() => Current.Set("toShadowMap", default(Matrix4x4));

    /// <param name="markRough">Writes an alpha of 0, which asks the smoothing pass to treat the pixel.</param>
    public void BeginOpaque(bool markRough = false) => Current.Set("alphaScale", markRough ? 0f : 1f);

    /// <param name="keepMarks">Leaves the target's alpha alone, in place of adding coverage to it.</param>
    public void BeginTranslucent(bool keepMarks = true)
    {
        Current.Set("alphaScale", 1f);
        gl.Enable(EnableCap.Blend);
        gl.BlendFuncSeparate(
            BlendingFactor.SrcAlpha,
            BlendingFactor.OneMinusSrcAlpha,
            keepMarks ? BlendingFactor.Zero : BlendingFactor.One,
            keepMarks ? BlendingFactor.One : BlendingFactor.OneMinusSrcAlpha
        );
        gl.DepthMask(false);
    }

    public void EndTranslucent()
    {
        gl.Disable(EnableCap.Blend);
        gl.DepthMask(true);
    }

    public void Dispose()
    {
        _soft.Dispose();
        _hard.Dispose();
    }
}
