using Billable.Engine.Content;

namespace Billable.Testing;

/// <summary>A content folder that a test writes its own files into.</summary>
public sealed class ScratchContent : IDisposable
{
    private readonly ScratchFolder _scratch = new();

    public ScratchContent() => Folder = new ContentFolder(_scratch.Path);

    public ContentFolder Folder { get; }

    public void Write(string path, string text) => _scratch.WithFile(path, text);

    public void Dispose() => _scratch.Dispose();
}
