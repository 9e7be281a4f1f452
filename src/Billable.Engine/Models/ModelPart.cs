/*
 * Parses one line into a shape or a used model with its options, and computes the matrix that
 * places each copy. A shape name is followed by its size and its colour; any other first word
 * names a model. The remaining words are options, each of which takes its own arguments from the
 * shared Words cursor. Outline then reads the size and edge options to form the shape, while
 * ModelBuilder reads the name, colours and copies and calls Placement for each copy.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Billable.Engine.Content;
using Billable.Engine.Tree;

namespace Billable.Engine.Models;

/// <summary>One line of a model: a shape or another model, where it stands, and its copies. See docs/engine/models.md.</summary>
public sealed class ModelPart
{
    /// <summary>
    /// Use is left out and the keys are lower case, so a first word "use" or "Box" is taken as the
    /// name of a model.
    /// </summary>
    private static readonly Dictionary<string, Shape> Shapes = Enum.GetValues<Shape>()
        .Where(shape => shape != Shape.Use)
        .ToDictionary(shape => shape.ToString().ToLowerInvariant());

    private readonly OrderedDictionary<string, Reference> _colours = [];
    /// <summary>
    /// Starts with one unmoved copy, so a part without mirror, repeat or ring is placed once.
    /// </summary>
    private List<Matrix4x4> _copies = [Matrix4x4.Identity];
    private Vector3 _position;
    private Vector3 _angles;
    private Vector3 _scale = Vector3.One;
    /// <summary>
    /// Placement lowers the part by half of Size.Y, so this does nothing for a used model, whose
    /// Size stays zero.
    /// </summary>
    private bool _centred;
    /// <summary>
    /// With "vary 0.2" and a chance of 0.5, Placement makes the copy 0.9 times as high.
    /// </summary>
    private float _variation;

    private ModelPart(Words words)
    {
        Name = words.Word();
        // When the word is no shape, Shape keeps its default, which is Use because that is the
        // enum's first member.
        if (Shapes.TryGetValue(Name.Name, out var shape))
        {
            Shape = shape;
            Size = ReadSize(shape, words);
            Name = words.Word();
        }

        while (!words.AtEnd)
            ReadOption(words.Word(), words);
    }

    internal Shape Shape { get; }

    /// <summary>The shape's colour, or the model to use.</summary>
    internal Reference Name { get; }

    internal Vector3 Size { get; }

    internal float Bevel { get; private set; }

    internal float Rounding { get; private set; }

    internal int Sides { get; private set; } = 8;

    internal Vector2 Taper { get; private set; } = Vector2.One;

    internal bool IsSolid { get; private set; }

    internal IReadOnlyDictionary<string, Reference> Colours => _colours;

    internal int CopyCount => _copies.Count;

    public static ModelPart Parse(Reference line) => new(new Words(line));

    /// <param name="copy">Which copy to place.</param>
    /// <param name="chance">From 0 to 1: how much of the allowed variation in height this copy takes.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    internal Matrix4x4 Placement(int copy, float chance) =>
        Matrix4x4.CreateTranslation(0, _centred ? -Size.Y / 2 : 0, 0)
        * Matrix4x4.CreateScale(_scale with { Y = _scale.Y * (1 - (_variation * chance)) })
        * Matrix4x4.CreateFromQuaternion(Transform.Euler(_angles.X, _angles.Y, _angles.Z))
        * Matrix4x4.CreateTranslation(_position)
        * _copies[copy];

    /// <summary>
    /// Sizes are full extents, which Outline halves: "cylinder 1 2" gives (1, 2, 1), a diameter of
    /// 1 and a height of 2.
    /// </summary>
    private static Vector3 ReadSize(Shape shape, Words words)
    {
        var first = words.Number();
        return shape switch
        {
            Shape.Box or Shape.Wedge => new Vector3(first, words.Number(), words.Number()),
            Shape.Cylinder or Shape.Cone => new Vector3(first, words.Number(), first),
            Shape.Flat => new Vector3(first, 0, words.Number()),
            Shape.Disc => new Vector3(first, 0, first),
            Shape.Panel => new Vector3(first, words.Number(), 0),
            _ => OneOrThree(first, words),
        };
    }

    /// <summary>
    /// One number counts for all three axes. A second commits the line to a third, so exactly two
    /// numbers are an error.
    /// </summary>
    private static Vector3 OneOrThree(float first, Words words) =>
        words.TryNumber() is { } second ? new Vector3(first, second, words.Number()) : new Vector3(first);

    private void ReadOption(Reference option, Words words)
    {
        switch (option.Name)
        {
            case "at":
                _position = words.Triple();
                break;
            case "turn":
                // Replaces only the y angle, whereas a later "rot" overwrites all three.
                _angles.Y = words.Number();
                break;
            case "rot":
                _angles = words.Triple();
                break;
            case "scale":
                _scale = OneOrThree(words.Number(), words);
                break;
            case "mid":
                _centred = true;
                break;
            case "vary":
                _variation = words.Number();
                break;
            case "solid":
                IsSolid = true;
                break;
            case "bevel":
                // Sets the corner cut as well, so "bevel 0.1 round 0.3" keeps both values but the
                // reverse order leaves 0.1 for both.
                Rounding = words.Number();
                Bevel = Rounding;
                break;
            case "round":
                Rounding = words.Number();
                break;
            case "sides":
                // Count lets 1 and 2 through; they are raised to 3, the fewest points that enclose
                // an area.
                Sides = Math.Max(3, words.Count());
                break;
            case "taper":
                ReadTaper(words);
                break;
            case "mirror":
                ReadMirror(words);
                break;
            case "repeat":
                ReadRepeat(words);
                break;
            case "ring":
                ReadRing(words);
                break;
            default:
                ReadColour(option);
                break;
        }
    }

    private void ReadTaper(Words words)
    {
        var across = words.Number();
        Taper = new Vector2(across, words.TryNumber() ?? across);
    }

    private void ReadMirror(Words words)
    {
        var flip = words.Word().Name switch
        {
            "x" => Matrix4x4.CreateScale(-1, 1, 1),
            "z" => Matrix4x4.CreateScale(1, 1, -1),
            _ => throw words.Error("expected x or z"),
        };
        // Keeps the original beside its reflection. The flip's negative determinant tells
        // ModelBuilder to swap two corners of each face, which keeps them facing outwards.
        Multiply(2, i => i == 0 ? Matrix4x4.Identity : flip);
    }

    private void ReadRepeat(Words words)
    {
        var count = words.Count();
        var step = words.Triple();
        Multiply(count, i => Matrix4x4.CreateTranslation(step * i));
    }

    private void ReadRing(Words words)
    {
        var count = words.Count();
        // Turns about the origin after "at" has been applied, so a part left at the origin spins
        // in place. "ring 4" gives 0, 90, 180 and 270 degrees.
        Multiply(count, i => Matrix4x4.CreateRotationY(MathF.Tau * i / count));
    }

    private void ReadColour(Reference option)
    {
        // Any word that is not an option must have exactly one "=", such as "trim=oak".
        if (option.Name.Split('=') is not [var name, var colour])
            throw option.Unknown("option");
        _colours[name] = option with { Name = colour };
    }

    /// <summary>
    /// Multiplies the copies made so far, and applies the earlier option first: "repeat 3 1 0 0
    /// ring 4" gives 12 copies, a row of three turned four ways, while the reverse order gives
    /// three rings in a row. The old list is read to its end before it is replaced. The copy's
    /// index also picks among colour alternatives, so changing this order changes colours.
    /// </summary>
    private void Multiply(int count, Func<int, Matrix4x4> move) =>
        _copies = [.. Enumerable.Range(0, count).SelectMany(i => _copies.Select(copy => copy * move(i)))];
}
