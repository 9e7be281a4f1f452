namespace Billable.Engine.Desktop.Rendering;

/// <summary>A way to get the interface onto a framebuffer, over the world.</summary>
internal interface IUiLayer : IDisposable
{
    void Draw(uint framebuffer);

    /// <summary>Makes way for OpenGL calls of our own in the middle of <see cref="Draw"/>.</summary>
    T Interrupt<T>(Func<T> drawing);
}
