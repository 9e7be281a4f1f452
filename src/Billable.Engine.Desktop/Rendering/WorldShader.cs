using System.Numerics;
using Billable.Engine.Graphics;
using Silk.NET.OpenGL;

namespace Billable.Engine.Desktop.Rendering;

/// <summary>The lit, shadowed shading of meshes, with the pipeline states that go with it.</summary>
internal sealed class WorldShader(GL gl) : IDisposable
{
    private readonly ShaderProgram _program = new(gl, "world");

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

    public void Begin(in Matrix4x4 viewProjection, Lighting lighting, ShadowMap shadows, bool softShadows)
    {
        _program.Use();
        _program.Set("viewProjection", viewProjection);
        _program.Set("toSun", Vector3.Normalize(lighting.ToSun));
        _program.Set("sun", lighting.Sun);
        _program.Set("sky", lighting.Sky);
        _program.Set("ground", lighting.Ground);
        _program.Set("toShadowMap", shadows.FromWorld);
        _program.Set("shadowTexel", shadows.TexelInMetres);
        _program.Set("shadowSpread", softShadows ? shadows.TexelInMap : 0);
        gl.BindTexture(TextureTarget.Texture2D, shadows.Texture);
    }

    /// <summary>Puts every point at the sun's own depth, where nothing shades it.</summary>
    public void IgnoreShadows() => _program.Set("toShadowMap", default(Matrix4x4));

    /// <param name="markRough">Writes an alpha of 0, which asks the smoothing pass to treat the pixel.</param>
    public void BeginOpaque(bool markRough = false) => _program.Set("alphaScale", markRough ? 0f : 1f);

    /// <param name="keepMarks">Leaves the target's alpha alone, in place of adding coverage to it.</param>
    public void BeginTranslucent(bool keepMarks = true)
    {
        _program.Set("alphaScale", 1f);
        gl.Enable(EnableCap.Blend);
        gl.BlendFuncSeparate(
            BlendingFactor.SrcAlpha,
            BlendingFactor.OneMinusSrcAlpha,
            keepMarks ? BlendingFactor.Zero : BlendingFactor.One,
            keepMarks ? BlendingFactor.One : BlendingFactor.OneMinusSrcAlpha);
        gl.DepthMask(false);
    }

    public void EndTranslucent()
    {
        gl.Disable(EnableCap.Blend);
        gl.DepthMask(true);
    }

    public void Dispose() => _program.Dispose();
}
