/*
 * Checks that YAML read from a content folder becomes typed objects, and that mistakes surface as
 * ContentException messages with file and line. Each test writes its files into a scratch folder,
 * which Dispose clears away afterwards, and loads or probes them through the content folder that
 * WithFile hands back. The private Desk and Shape types are the targets that the YAML is mapped
 * onto.
 */
using System.Numerics;
using Billable.Engine.Content;
using Billable.Testing;

namespace Billable.Engine.Tests.Content;

public sealed class ContentTests : IDisposable
{
    private readonly ScratchFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void ReadsTypedValuesInFileOrder()
    {
        var desk = _folder
            .WithFile("desk.yaml", "size: [1.5, 1, 2]\ntints: { top: '#FF0000', leg: 00FF00 }")
            .Load<Desk>("desk.yaml");

        Assert.Equal(new Vector3(1.5f, 1, 2), desk.Size);
        Assert.Equal(["top", "leg"], desk.Tints.Keys);
        Assert.Equal(new Rgba(0, 1, 0), desk.Tints["leg"]);
    }

    /// <summary>
    /// The expected number is the line of the mistake, blank lines included, so teak after an empty
    /// line is on 3. An enum accepts neither a number nor a comma list.
    /// </summary>
    [Theory]
    [InlineData("size: [1, 1, 1]\nheight: 2", "2: unknown field 'height'")]
    [InlineData("size: [1, 1, 1]\n\nwood: teak", "3: unknown wood 'teak'")]
    [InlineData("wood: oak\nsize: [1, tall, 1]", "2: 'tall' is not a valid")]
    [InlineData("size: [1, 1, 1]\nshape: -1", "2: '-1' is not one of Square, Round")]
    [InlineData("size: [1, 1, 1]\nshape: round, square", "2: 'round, square' is not one of")]
    [InlineData("wood: oak", "1: 'size' is missing")]
    [InlineData("wood: oak\nwood: ash", "2: Duplicate key")]
    public void AMistakeIsReportedWithFileAndLine(string text, string expected)
    {
        var content = _folder.WithFile("props/desk.yaml", text);
        var woods = new Dictionary<string, int> { ["oak"] = 1 };

        // Loading leaves Wood as an unresolved name, so teak fails in Resolve while the other rows
        // already fail in Load.
        var error = Assert.Throws<ContentException>(() => content.Load<Desk>("props/desk.yaml").Wood?.Resolve(woods, "wood"));

        Assert.StartsWith($"content/props/desk.yaml:{expected}", error.Message);
    }

    [Fact]
    public void NoNameLeadsOutsideTheFolder()
    {
        _folder.WithFile("secret.txt", "x");
        _folder.WithFile("inner/open.txt", "x");
        // The root is inner, so secret.txt exists on disk but one level above what may be reached.
        var content = new ContentFolder(Path.Combine(_folder.Path, "inner"));

        Assert.True(content.Exists("open.txt"));
        Assert.False(content.Exists("../secret.txt"));
        Assert.False(content.Exists(Path.Combine(_folder.Path, "secret.txt")));
    }

    private enum Shape
    {
        Square,
        Round,
    }

    private sealed class Desk
    {
        public required Vector3 Size { get; init; }

        public Reference? Wood { get; init; }

        public Shape Shape { get; init; }

        public IReadOnlyDictionary<string, Rgba> Tints { get; init; } = new Dictionary<string, Rgba>();
    }
}
