using Billable.Engine.Content;

namespace Billable.Testing;

/// <summary>A temporary folder that goes away with the test.</summary>
public sealed class ScratchFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("billable-").FullName;

    /// <summary>Writes a file and returns the folder as content.</summary>
    public ContentFolder WithFile(string name, string text)
    {
        var file = new FileInfo(System.IO.Path.Combine(Path, name));
        file.Directory!.Create();
        File.WriteAllText(file.FullName, text);
        return new ContentFolder(Path);
    }

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
