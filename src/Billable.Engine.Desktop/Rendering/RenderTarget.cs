/*
 * Wraps a framebuffer whose colours lie in a texture, or in a multisampled renderbuffer if samples
 * are asked for. Bind comes first, as it allocates the storage whenever the size differs from the
 * last and sets the viewport to match. The picture can then be cleared and drawn to, copied to
 * another framebuffer, or read back as bytes. These methods change the framebuffer bindings and do
 * not restore them.
 */
using System.Runtime.InteropServices;
using Billable.Engine.Ui;
using Silk.NET.OpenGL;

namespace Billable.Engine.Desktop.Rendering;

/// <summary>
/// An off-screen picture with depth and stencil. Its storage is made on first use and follows the size asked for.
/// </summary>
internal sealed unsafe class RenderTarget(GL gl, int samples = 0) : IDisposable
{
    /// <summary>
    /// Binding to this target sets the framebuffer for both drawing and reading.
    /// </summary>
    private const FramebufferTarget Both = FramebufferTarget.Framebuffer;

    private readonly uint _colourBuffer = gl.GenRenderbuffer();
    private readonly uint _depthBuffer = gl.GenRenderbuffer();
    /// <summary>
    /// Zero until the first Bind, and from then on the size of the allocated storage.
    /// </summary>
    private uint _width;
    private uint _height;

    public uint Framebuffer { get; } = gl.GenFramebuffer();

    /// <summary>The colours of a target that is not multisampled.</summary>
    public uint Texture { get; } = gl.GenTexture();

    public int Width => (int)_width;

    public int Height => (int)_height;

    /// <summary>Directs drawing here.</summary>
    public void Bind(int width, int height)
    {
        // Comes before the allocation, which attaches its storage to whichever framebuffer is
        // bound.
        gl.BindFramebuffer(Both, Framebuffer);
        if ((width, height) != (_width, _height))
            Allocate((uint)width, (uint)height);
        gl.Viewport(0, 0, _width, _height);
    }

    public void Clear(Rgba colour)
    {
        // Acts on the framebuffer bound at the moment, so Bind has to come before it.
        gl.ClearColor(colour.R, colour.G, colour.B, colour.A);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit);
    }

    /// <summary>Copies into another target, resolving any samples, and leaves that one bound.</summary>
    public void CopyTo(RenderTarget other, bool withDepth = false)
    {
        // Gives the other target the same size, since samples can only be resolved without
        // scaling.
        other.Bind(Width, Height);
        CopyTo(other.Framebuffer, withDepth);
    }

    /// <param name="bottom">The row of the other picture at which this one begins.</param>
    public void CopyTo(uint framebuffer, bool withDepth = false, int bottom = 0)
    {
        // Copying depth and stencil needs the same depth format on both sides.
        var depth = withDepth ? ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit : 0;
        gl.BindFramebuffer(Both, framebuffer);
        // Replaces only the reading half of the binding above, so the destination stays bound for
        // drawing.
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Framebuffer);
        // Rows count from the bottom: a picture 600 high with bottom at 120 fills rows 120 to 720.
        // Depth and stencil allow no filter but Nearest.
        gl.BlitFramebuffer(
            0,
            0,
            Width,
            Height,
            0,
            bottom,
            Width,
            bottom + Height,
            ClearBufferMask.ColorBufferBit | depth,
            BlitFramebufferFilter.Nearest
        );
    }

    public SpritePixels Read()
    {
        var pixels = new byte[_width * _height * 4];
        ReadInto(pixels);
        return new SpritePixels((int)_width, (int)_height, pixels);
    }

    /// <summary>Fills a buffer of exactly the target's size, top row first.</summary>
    public void ReadInto(Span<byte> pixels)
    {
        // Pixels cannot be read straight from a multisampled framebuffer, so such a target has to
        // be copied to a plain one first.
        gl.BindFramebuffer(Both, Framebuffer);
        // Zero means rows as long as the picture is wide, with no gap between them.
        gl.PixelStore(PixelStoreParameter.PackRowLength, 0);
        gl.ReadPixels(0, 0, _width, _height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);

        // The rows come bottom first. Reversing everything also mirrors each row, which is then put right.
        var whole = MemoryMarshal.Cast<byte, uint>(pixels);
        // Works on whole pixels, which keeps the channels in order. For two by two pixels, a b c d
        // becomes d c b a and then, row by row, c d a b, which has the upper row first.
        whole.Reverse();
        for (var start = 0; start < whole.Length; start += (int)_width)
            whole.Slice(start, (int)_width).Reverse();
    }

    public void Dispose()
    {
        gl.DeleteFramebuffer(Framebuffer);
        gl.DeleteTexture(Texture);
        gl.DeleteRenderbuffers([_colourBuffer, _depthBuffer]);
    }

    private void Allocate(uint width, uint height)
    {
        // Set before the calls to Attach, which take the size from these fields.
        _width = width;
        _height = height;
        Attach(_depthBuffer, InternalFormat.Depth24Stencil8, FramebufferAttachment.DepthStencilAttachment);
        if (samples > 0)
        {
            Attach(_colourBuffer, InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
            return;
        }

        gl.BindTexture(TextureTarget.Texture2D, Texture);
        gl.TexImage2D(
            TextureTarget.Texture2D,
            0,
            InternalFormat.Rgba8,
            width,
            height,
            0,
            PixelFormat.Rgba,
            PixelType.UnsignedByte,
            null
        );
        // The default filter expects mipmaps, and with only level 0 present the texture would be
        // incomplete.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Nearest);
        gl.FramebufferTexture2D(Both, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Texture, 0);
    }

    private void Attach(uint buffer, InternalFormat format, FramebufferAttachment attachment)
    {
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        // Zero samples gives ordinary storage. Colour and depth have to agree in their sample
        // count for the framebuffer to be complete.
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)samples, format, _width, _height);
        gl.FramebufferRenderbuffer(Both, attachment, RenderbufferTarget.Renderbuffer, buffer);
    }
}
