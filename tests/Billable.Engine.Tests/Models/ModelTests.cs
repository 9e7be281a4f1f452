/*
 * Builds models from one-line shape descriptions and checks the resulting faces, paints, solids
 * and errors. Build is the common path: it writes a models file, makes a library from it and adds
 * the model called thing to a new builder.
 */
using System.Numerics;
using Billable.Engine.Content;
using Billable.Engine.Models;
using Billable.Testing;

namespace Billable.Engine.Tests.Models;

public sealed class ModelTests : IDisposable
{
    private readonly ScratchFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    /// <summary>
    /// Sizes are full widths: cylinder 2 1 has radius 1 and volume pi. Mirror adds a second copy (6
    /// becomes 12), repeats multiply (3 times 2 is 6), and tapering one side to 0 halves the box of
    /// 4.
    /// </summary>
    [Theory]
    [InlineData("box 1 2 3 red", 6)]
    [InlineData("box 1 2 3 red at 4 0 0 rot 20 30 40 mirror x", 12)]
    [InlineData("box 1 1 1 red repeat 3 2 0 0 repeat 2 0 0 2", 6)]
    [InlineData("box 2 1 2 red taper 1 0", 2)]
    [InlineData("box 2 2 2 red bevel .01", 8)]
    [InlineData("wedge 1 2 3 red", 3)]
    [InlineData("cylinder 2 1 red sides 90", Math.PI)]
    [InlineData("cone 2 3 red sides 90 at 2 0 0 ring 2", 2 * Math.PI)]
    [InlineData("sphere 2 red sides 90", Math.PI * 4 / 3)]
    [InlineData("dome 2 1 2 red sides 90", Math.PI * 2 / 3)]
    public void ShapesAreClosedAndFaceOutward(string line, double volume)
    {
        var faces = Build($"thing: [{line}]").Faces;

        // Sums the signed tetrahedra between the origin and each face. An inward face subtracts
        // and a hole leaves the sum wrong, so a match shows both properties.
        Assert.Equal(volume, faces.Sum(face => Vector3.Dot(face.A, Vector3.Cross(face.B, face.C)) / 6.0), tolerance: 0.02);
    }

    [Fact]
    public void AUsedModelTakesItsUsersColoursAndPlace()
    {
        var model = Build(
            """
            tile: [flat 2 1 red*.5 solid]
            thing: [tile, tile at 5 0 0 turn 90 red=@2]
            """
        );

        Assert.Equal(
            [new Paint(new Rgba(0.5f, 0, 0)), new Paint(new Rgba(0.5f, 0.5f, 0.5f), 2)],
            model.Faces.Select(f => f.Paint).Distinct()
        );
        // The 2 by 1 tile turned by 90 is 1 wide and 2 deep, so around X = 5 it starts at (4.5,
        // -1).
        Assert.True(Vector2.Distance(new Vector2(4.5f, -1), model.Solids[1].Min) < 0.001f);
    }

    [Theory]
    [InlineData("box 1 1 red", "a number is missing")]
    [InlineData("box 1 1 1 red|mauve", "unknown colour 'mauve'")]
    [InlineData("box 1 1 1 red shiny", "unknown option 'shiny'")]
    [InlineData("lamp", "unknown model 'lamp'")]
    [InlineData("thing", "uses itself")]
    public void MistakesAreReportedWithTheirLine(string line, string problem)
    {
        var error = Assert.Throws<ContentException>(() => Build($"thing:\n  - {line}"));

        Assert.Contains(problem, error.Message);
        Assert.Equal(3, error.Origin.Line);
    }

    private ModelBuilder Build(string yaml)
    {
        var library = ModelLibrary.Of(_folder.WithFile("models/test.yaml", "colours: { red: FF0000 }\n" + yaml));
        return new ModelBuilder(library).Add(new Reference("thing", default));
    }
}
