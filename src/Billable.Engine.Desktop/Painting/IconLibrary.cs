using System.Collections.Concurrent;
using System.Xml;
using Billable.Engine.Content;
using SkiaSharp;
using Svg.Skia;

namespace Billable.Engine.Desktop.Painting;

/// <summary>The content's SVG files as pictures that can be drawn at any size, each read once. Safe from any thread.</summary>
public sealed class IconLibrary
{
    private readonly ContentFolder _content;
    private readonly ConcurrentDictionary<string, SKPicture?> _pictures = new();

    private IconLibrary(ContentFolder content) => _content = content;

    public static IconLibrary Of(ContentFolder content) => content.Shared(static folder => new IconLibrary(folder));

    /// <summary>Reads them all, so that the frame in which a menu first opens does not have to.</summary>
    public void Prepare()
    {
        foreach (var path in _content.List("icons", "*.svg"))
            Get(path);
    }

    /// <summary>Keeps only the drawing commands. The parsed document is many times their size.</summary>
    /// <exception cref="XmlException">The text is not well formed.</exception>
    internal static SKPicture? Parse(string svg)
    {
        using var drawing = SKSvg.CreateFromSvg(svg);
        if (drawing.Picture is not { } picture)
            return null;
        using var recorder = new SKPictureRecorder();
        recorder.BeginRecording(picture.CullRect).DrawPicture(picture);
        return recorder.EndRecording();
    }

    /// <inheritdoc cref="Parse" path="/exception"/>
    internal SKPicture? Get(string path) => _pictures.GetOrAdd(path, file => Parse(_content.ReadText(file)));
}
