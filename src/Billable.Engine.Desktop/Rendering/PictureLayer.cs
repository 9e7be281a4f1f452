using System.Runtime.InteropServices;
using Billable.Engine.Desktop.Painting;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Billable.Engine.Desktop.Rendering;

/// <summary>
/// The interface as a <see cref="UiPicture"/> in a texture. This suits software OpenGL, which then only has to blend
/// pixels, and compiles no shader for each kind of shape.
/// </summary>
internal sealed unsafe class PictureLayer : IUiLayer
{
    private const TextureTarget Flat = TextureTarget.Texture2D;

    private readonly GL _gl;
    private readonly UiPicture _picture;
    private readonly ShaderProgram _program;
    private readonly uint _texture;
    private readonly PictureAreas _areas;
    private (uint Width, uint Height) _size;

    public PictureLayer(GL gl, Stage stage)
    {
        _gl = gl;
        _picture = new UiPicture(stage);
        _program = new ShaderProgram(gl, "picture");
        _texture = gl.GenTexture();
        gl.BindTexture(Flat, _texture);
        gl.TexParameter(Flat, TextureParameterName.TextureMinFilter, (int)GLEnum.Nearest);
        _areas = new PictureAreas(gl);
    }

    public void Draw(uint framebuffer)
    {
        // Lets the other cores fill the world in while this one paints.
        _gl.Flush();
        _picture.Repaint();
        Upload();

        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        _gl.Viewport(0, 0, _size.Width, _size.Height);
        _gl.Disable(EnableCap.DepthTest);
        _gl.Enable(EnableCap.Blend);
        _gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        _program.Use();
        _areas.Draw(CollectionsMarshal.AsSpan(_picture.Covered));
    }

    public T Interrupt<T>(Func<T> drawing) => drawing();

    public void Dispose()
    {
        _areas.Dispose();
        _gl.DeleteTexture(_texture);
        _program.Dispose();
        _picture.Dispose();
    }

    // The channels go up in the order they are in, which is a plain copy; the shader puts them right.
    private void Upload()
    {
        var pixels = _picture.Pixels;
        _gl.BindTexture(Flat, _texture);
        if (_size != (pixels.Width, pixels.Height))
        {
            _size = ((uint)pixels.Width, (uint)pixels.Height);
            _gl.TexImage2D(
                Flat,
                0,
                InternalFormat.Rgba8,
                _size.Width,
                _size.Height,
                0,
                PixelFormat.Rgba,
                PixelType.UnsignedByte,
                null
            );
        }

        _gl.PixelStore(PixelStoreParameter.UnpackRowLength, pixels.Width);
        foreach (var area in _picture.Changed)
        {
            _gl.TexSubImage2D(
                Flat,
                0,
                area.Left,
                area.Top,
                (uint)area.Width,
                (uint)area.Height,
                PixelFormat.Rgba,
                PixelType.UnsignedByte,
                (void*)pixels.GetAddress(area.Left, area.Top)
            );
        }

        _gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
    }
}
