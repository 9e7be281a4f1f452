using System.Collections.Concurrent;
using Billable.Engine.Storage;

namespace Billable.Engine.Content;

/// <summary>
/// The authored files, by path with forward slashes. No name resolves outside the folder. Safe from any thread.
/// </summary>
public sealed class ContentFolder(string root)
{
    private static readonly Lazy<ContentFolder> Located = new(Locate);

    private readonly ConcurrentDictionary<string, ContentNode> _trees = new();
    private readonly ConcurrentDictionary<Type, Lazy<object>> _libraries = new();

    /// <summary>The game's own content: beside a published executable, or at the top of the checkout it was built in.</summary>
    public static ContentFolder Shipped => Located.Value;

    public string Root { get; } = Path.GetFullPath(root);

    public bool Exists(string path) => File.Exists(SafePath.Combine(Root, path));

    public string ReadText(string path) =>
        Exists(path) ? File.ReadAllText(SafePath.Combine(Root, path)!) : throw new ContentOrigin(path, 0).Error("no such file");

    /// <summary>The matching files in a folder and below it, in ordinal order.</summary>
    public IReadOnlyList<string> List(string folder, string pattern = "*.yaml")
    {
        if (SafePath.Combine(Root, folder) is not { } directory || !Directory.Exists(directory))
            return [];
        return
        [
            .. Directory
                .EnumerateFiles(directory, pattern, SearchOption.AllDirectories)
                .Select(file => Path.GetRelativePath(Root, file).Replace(Path.DirectorySeparatorChar, '/'))
                .Order(StringComparer.Ordinal),
        ];
    }

    /// <summary>Reads a YAML file into a type, strictly: see <see cref="ContentNode.As{T}"/>.</summary>
    public T Load<T>(string path) => LoadTree(path).As<T>();

    /// <summary>Reads a YAML file whose shape its reader decides as it goes.</summary>
    public ContentNode LoadTree(string path) => _trees.GetOrAdd(path, file => ContentNode.Parse(ReadText(file), file));

    /// <summary>An immutable library built from this content, loaded once however many games in the process use it.</summary>
    public T Shared<T>(Func<ContentFolder, T> load)
        where T : class => (T)_libraries.GetOrAdd(typeof(T), _ => new Lazy<object>(() => load(this))).Value;

    private static ContentFolder Locate()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            var candidate = Path.Combine(folder.FullName, "content");
            if (Directory.Exists(candidate))
                return new ContentFolder(candidate);
        }

        throw new DirectoryNotFoundException($"No content folder was found at or above {AppContext.BaseDirectory}.");
    }
}
