using Billable.Engine.Content;
using Billable.Testing;

namespace Billable.Playthrough.Tests;

/// <summary>A copy of the game's content, to which a test class adds files of its own.</summary>
public abstract class AmendedContent : IDisposable
{
    private readonly ScratchContent _scratch = new();

    protected AmendedContent(params ReadOnlySpan<(string Path, string Text)> additions)
    {
        var root = ContentFolder.Shipped.Root;
        foreach (var file in Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories))
            _scratch.Write(Path.GetRelativePath(root, file), File.ReadAllText(file));
        foreach (var (path, text) in additions)
            _scratch.Write(path, text);
    }

    public ContentFolder Folder => _scratch.Folder;

    public void Dispose()
    {
        _scratch.Dispose();
        GC.SuppressFinalize(this);
    }
}
