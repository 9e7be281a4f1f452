using Billable.Engine.Input;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Billable.Engine.Desktop.Rendering;

/// <summary>Takes the world's picture off screen, and draws it to the output through a camera's effect.</summary>
internal sealed class ImageEffectPass(GL gl) : IDisposable
{
    private readonly RenderTarget _picture = new(gl);
    private readonly PictureAreas _areas = new(gl);
    private readonly Dictionary<string, ShaderProgram> _programs = [];

    /// <summary>The framebuffer that the world is to be drawn into.</summary>
    public uint Begin(Screen screen)
    {
        _picture.Bind(screen.Width, screen.Height);
        return _picture.Framebuffer;
    }

    public void End(string effect, uint output)
    {
        if (!_programs.TryGetValue(effect, out var program))
        {
            program = new ShaderProgram(gl, "picture.vert", "effect.frag", effect);
            _programs[effect] = program;
        }

        gl.BindFramebuffer(FramebufferTarget.Framebuffer, output);
        gl.Disable(EnableCap.DepthTest);
        program.Use();
        gl.BindTexture(TextureTarget.Texture2D, _picture.Texture);
        _areas.Draw([new SKRectI(0, 0, _picture.Width, _picture.Height)]);
    }

    public void Dispose()
    {
        _picture.Dispose();
        _areas.Dispose();
        foreach (var program in _programs.Values)
            program.Dispose();
    }
}
