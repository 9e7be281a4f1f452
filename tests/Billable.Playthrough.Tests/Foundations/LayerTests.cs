using System.Xml.Linq;
using Billable.Engine.Content;

namespace Billable.Playthrough.Tests.Foundations;

/// <summary>Which project may know of which, as drawn in <c>docs/architecture.md</c>.</summary>
public sealed class LayerTests
{
    [Theory]
    [InlineData("Engine", "")]
    [InlineData("Buildings", "")]
    [InlineData("Engine.Desktop", "Engine")]
    [InlineData("LocalServer", "Engine Buildings")]
    [InlineData("Framework", "Engine Buildings")]
    [InlineData("Modules", "Framework")]
    [InlineData("Firm", "Modules")]
    public void AProjectRefersOnlyToThoseBelowItAndOnlyTheDesktopDraws(string project, string allowed)
    {
        var file = XDocument.Load(
            Path.Combine(ContentFolder.Shipped.Root, $"../src/Billable.{project}/Billable.{project}.csproj")
        );

        Assert.Equal(
            allowed.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(name => $"Billable.{name}").Order(),
            Included("ProjectReference").Select(Path.GetFileNameWithoutExtension).Order()
        );
        Assert.Equal(
            project == "Engine.Desktop",
            Included("PackageReference").Any(name => name.Contains("SDL") || name.Contains("Skia") || name.Contains("OpenGL"))
        );

        IEnumerable<string> Included(string kind) => file.Descendants(kind).Select(item => item.Attribute("Include")!.Value);
    }
}
