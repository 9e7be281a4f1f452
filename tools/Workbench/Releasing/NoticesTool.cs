/*
 * Prints the licences and notices that go with a published game, each text once under the list of
 * its owners. Package names come from the published dependency list, and each is looked up in the
 * packages folder for its texts. Fonts come from the engine assembly's resources, with the notices
 * read out of the font itself and the licence from LicenceTexts. A package that names no licence
 * makes the command fail rather than leave a gap.
 */
using System.CommandLine;
using System.Text.Json.Nodes;
using Billable;
using Billable.Engine;

namespace Workbench.Releasing;

/// <summary>Gathers what the libraries and the font of a published game require to be passed on with it.</summary>
public sealed class NoticesTool : ITool
{
    /// <summary>
    /// Taken out of a library's key so that the rest matches a package folder:
    /// "runtimepack.Some.Name/1.0" becomes "Some.Name/1.0".
    /// </summary>
    private const string RuntimePrefix = "runtimepack.";
    private const string FontLicence = "OFL-1.1";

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
        // Lazy: a package is opened only as the loop below reaches it, after the heading is
        // written.
        var packages = ShippedPackages(published).Select(name => new Package(packageFolder, name));
        var ofPackages = packages.SelectMany(
            package => package.Texts,
            (package, text) => (Owner: $"{package.Name}\n  {package.Copyright}", Text: text)
        );
        var ofFonts = Fonts().Select(font => (Owner: font, Text: LicenceTexts.Read(FontLicence, font)));
        output.WriteLine(
            $"{GameHost.Title} contains the following software and font. Each licence or notice follows the list of what it covers."
        );
        // The tidied text is the group's key, so two packages whose licences differ only in line
        // endings share one entry with both owners above it. Any other difference keeps them
        // apart.
        foreach (var same in ofPackages.Concat(ofFonts).GroupBy(notice => Tidy(notice.Text), notice => notice.Owner))
            output.WriteLine($"\n{Rule}\n{string.Join('\n', same)}\n{Rule}\n\n{same.Key}");
    }

    // The first line may be centred, so its indentation stays.
    private static string Tidy(string text) => text.ReplaceLineEndings("\n").Trim('\n');

    private static IEnumerable<string> Fonts()
    {
        var engine = typeof(Stage).Assembly;
        foreach (var font in engine.GetManifestResourceNames().Where(name => Path.GetExtension(name) == ".ttf"))
        {
            using var file = engine.GetManifestResourceStream(font)!;
            yield return $"{font}\n  {string.Join("\n  ", FontNames.ReadNotices(file))}";
        }
    }

    /// <summary>As "Name/version", from the list that the runtime itself loads them by.</summary>
    private static IEnumerable<string> ShippedPackages(DirectoryInfo published) =>
        JsonNode.Parse(File.ReadAllText(Path.Combine(published.FullName, "Billable.deps.json")))!["libraries"]!
            .AsObject()
            .Where(library => (string?)library.Value!["type"] != "project")
            .Select(library => library.Key.Replace(RuntimePrefix, ""))
            .Order(StringComparer.OrdinalIgnoreCase);
}
