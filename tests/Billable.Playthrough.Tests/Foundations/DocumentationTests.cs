using System.Text.RegularExpressions;
using Billable.Engine.Content;

namespace Billable.Playthrough.Tests.Foundations;

/// <summary>The documentation names only classes, folders and pages that exist.</summary>
public sealed partial class DocumentationTests
{
    private static readonly string Repository = Path.GetFullPath(Path.Combine(ContentFolder.Shipped.Root, ".."));
    private static readonly string[] SourceFolders = ["src", "tools", "tests", "content", ".ci"];

    // Each starts with a slash, so that the end of a path can be asked for by whole names.
    private static readonly string[] Paths = [.. SourceFolders.SelectMany(ListPaths)];
    private static readonly string Sources = string.Join(
        '\n',
        Paths.Where(path => path.EndsWith(".cs", StringComparison.Ordinal)).Select(Read)
    );
    private static readonly HashSet<string> Words = [.. Word().Matches(Sources).Select(word => word.Value)];

    public static TheoryData<string> Pages =>
        [
            "README.md",
            "CONTRIBUTING.md",
            .. Directory
                .GetFiles(Path.Combine(Repository, "docs"), "*.md", SearchOption.AllDirectories)
                .Select(file => Path.GetRelativePath(Repository, file)),
        ];

    [Theory]
    [MemberData(nameof(Pages))]
    public void APageNamesOnlyWhatExists(string page)
    {
        var text = Example().Replace(Read("/" + page), "");
        var folder = Path.GetDirectoryName(Path.Combine(Repository, page))!;
        var names = Quoted().Matches(text).Select(quoted => quoted.Groups[1].Value).ToList();

        string[] missing =
        [
            .. names.Where(name => ClassName().IsMatch(name)).SelectMany(WordsOf).Except(Words),
            .. names.Where(name => FilePath().IsMatch(name) && !IsPathOrCommand(name)),
            .. Link().Matches(text).Select(link => link.Groups[1].Value).Where(link => !Path.Exists(Path.Combine(folder, link))),
        ];
        Assert.Empty(missing);
    }

    // A server's commands are spelt like paths too, and the build's own folder may not be there.
    private static bool IsPathOrCommand(string name) =>
        name.StartsWith("artifacts/", StringComparison.Ordinal)
        || Paths.Any(path => path.EndsWith("/" + name, StringComparison.Ordinal))
        || Sources.Contains(name);

    private static IEnumerable<string> WordsOf(string name) => Word().Matches(name).Select(word => word.Value);

    private static IEnumerable<string> ListPaths(string folder) =>
        Directory
            .EnumerateFileSystemEntries(Path.Combine(Repository, folder), "*", SearchOption.AllDirectories)
            .Select(path => "/" + Path.GetRelativePath(Repository, path).Replace('\\', '/'));

    private static string Read(string path) => File.ReadAllText(Repository + path);

    [GeneratedRegex("```.*?```", RegexOptions.Singleline)]
    private static partial Regex Example();

    [GeneratedRegex("`([^`\n]+)`")]
    private static partial Regex Quoted();

    [GeneratedRegex(@"\]\(([^):#]+)[^):]*\)")]
    private static partial Regex Link();

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    // Two capitals at least, so that ordinary words are left out: "QuestsMenu", "Pool<T>", "Stage.Tick".
    [GeneratedRegex(@"^[A-Z][a-z0-9]+[A-Z][A-Za-z0-9]*(<T>)?(\.[A-Z]\w+)*$")]
    private static partial Regex ClassName();

    // Places to fill in, such as "content/bundles/NAME", end in capitals or hold other signs.
    [GeneratedRegex(@"^[A-Za-z.]+(/[A-Za-z0-9-]+)*/[A-Za-z0-9-]*[a-z][A-Za-z0-9-]*(\.[a-z]+)?$")]
    private static partial Regex FilePath();
}
