/*
 * Reads the project files as XML and compares what they refer to with a fixed table. Each project
 * is a test case of its own, checked for its references to other projects and for packages that
 * draw.
 */
using System.Xml.Linq;
using Billable.Engine.Content;

namespace Billable.Playthrough.Tests.Foundations;

/// <summary>Which project may know of which, as drawn in <c>docs/guide/architecture.md</c>.</summary>
public sealed class LayerTests
{
    private static readonly string Repository = Path.Combine(ContentFolder.Shipped.Root, "..");
    private static readonly string[] ProjectFolders = ["src", "tools"];

    /// <summary>
    /// Direct references only, and an upper limit: a project may use fewer. Billable.Firm may name
    /// Billable.Modules but not Billable.Framework, although Modules refers to that. A new project
    /// needs an entry here, even an empty one, or the lookup throws.
    /// </summary>
    private static readonly Dictionary<string, string[]> Allowed = new()
    {
        ["Billable.Engine"] = [],
        ["Billable.Buildings"] = [],
        ["Billable.Engine.Desktop"] = ["Billable.Engine"],
        ["Billable.LocalServer"] = ["Billable.Engine"],
        ["Billable.Framework"] = ["Billable.Engine", "Billable.Buildings"],
        ["Billable.Modules"] = ["Billable.Framework"],
        ["Billable.Firm"] = ["Billable.Modules"],
        ["Billable.Template"] = ["Billable.Firm"],
        ["Billable.DevTools"] = ["Billable.Firm", "Billable.Template"],
        ["Billable"] = ["Billable.Engine.Desktop", "Billable.Firm", "Billable.LocalServer", "Billable.DevTools"],
        ["Billable.Simulation"] = ["Billable", "Billable.DevTools"],
        ["Workbench"] = ["Billable.Simulation"],
    };

    /// <summary>
    /// Finds projects that lie directly in a subfolder of the two folders, and no deeper.
    /// </summary>
    public static TheoryData<string> Projects =>
        [
            .. ProjectFolders
                .SelectMany(folder => Directory.GetDirectories(Path.Combine(Repository, folder)))
                .SelectMany(folder => Directory.GetFiles(folder, "*.csproj"))
                .Select(file => Path.GetRelativePath(Repository, file)),
        ];

    [Theory]
    [MemberData(nameof(Projects))]
    public void AProjectRefersToNoMoreThanIsAllowedAndOnlyTheDesktopDraws(string path)
    {
        var project = Path.GetFileNameWithoutExtension(path);
        var file = XDocument.Load(Path.Combine(Repository, path));

        Assert.Empty(Included("ProjectReference").Select(Path.GetFileNameWithoutExtension).Except(Allowed[project]));
        // Works both ways: the desktop project must have such a package, and any other project
        // must have none.
        Assert.Equal(
            project == "Billable.Engine.Desktop",
            Included("PackageReference").Any(name => name.Contains("SDL") || name.Contains("Skia") || name.Contains("OpenGL"))
        );

        IEnumerable<string> Included(string kind) => file.Descendants(kind).Select(item => item.Attribute("Include")!.Value);
    }
}
