using System.CommandLine;
using System.Text.Json.Nodes;
using Billable;
using Billable.Engine;

namespace Workbench.Releasing;

/// <summary>Gathers what the libraries and the font of a published game require to be passed on with it.</summary>
public sealed class NoticesTool : ITool
{
    private const string RuntimePrefix = "runtimepack.";

    private static readonly string Rule = new('=', 100);

    public Command Describe()
    {
        var published = new Argument<DirectoryInfo>("PUBLISHED") { Description = "The folder of a published game." };
        var packages = new Argument<DirectoryInfo>("PACKAGES") { Description = "The folder of restored packages." };
        var command = new Command("notices", "Prints the notices of a published game's libraries and font.")
        {
            published,
            packages,
        };
        command.SetAction(given => Write(Console.Out, given.GetRequiredValue(published), given.GetRequiredValue(packages)));
        return command;
    }

    private static void Write(TextWriter output, DirectoryInfo published, DirectoryInfo packageFolder)
    {
        var packages = ShippedPackages(published).Select(name => new Package(packageFolder, name)).ToList();
        output.WriteLine(
            $"{GameHost.Title} contains the following software and font. The packages' own notices follow the list."
        );
        foreach (var package in packages)
            output.WriteLine($"\n{package.Name}\n  {package.Copyright}\n  {package.Licence}");
        foreach (var font in typeof(Stage).Assembly.GetManifestResourceNames().Where(name => Path.GetExtension(name) == ".ttf"))
        {
            using var file = typeof(Stage).Assembly.GetManifestResourceStream(font)!;
            output.WriteLine($"\n{font}\n  {string.Join("\n  ", FontNames.ReadNotices(file))}");
        }

        var texts = packages.SelectMany(package => package.NoticeTexts, (package, text) => (package.Name, Text: text));
        foreach (var same in texts.GroupBy(notice => notice.Text, notice => notice.Name))
            output.WriteLine($"\n{Rule}\n{string.Join('\n', same)}\n{Rule}\n\n{same.Key}");
    }

    /// <summary>As "Name/version", from the list that the runtime itself loads them by.</summary>
    private static IEnumerable<string> ShippedPackages(DirectoryInfo published) =>
        JsonNode.Parse(File.ReadAllText(Path.Combine(published.FullName, "Billable.deps.json")))!["libraries"]!
            .AsObject()
            .Where(library => (string?)library.Value!["type"] != "project")
            .Select(library => library.Key.Replace(RuntimePrefix, ""))
            .Order(StringComparer.OrdinalIgnoreCase);
}
