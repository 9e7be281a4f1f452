namespace Billable.Engine.Ui;

/// <summary>Where content sits in spare room. Start is the left or the top.</summary>
public enum Align
{
    Start,
    Center,
    End,
    Stretch,
}

public enum Axis
{
    Horizontal,
    Vertical,
}

/// <summary>The length something wants along one axis, and the least it can do with.</summary>
public readonly record struct Extent(float Min, float Preferred)
{
    public static Extent Exactly(float length) => new(length, length);

    public static Extent operator +(Extent a, Extent b) => new(a.Min + b.Min, a.Preferred + b.Preferred);

    public static Extent Larger(Extent a, Extent b) => new(Math.Max(a.Min, b.Min), Math.Max(a.Preferred, b.Preferred));
}

/// <summary>Room kept free inside the four edges of a rectangle.</summary>
public readonly record struct Insets(float Left, float Top, float Right, float Bottom)
{
    public Insets(float horizontal, float vertical)
        : this(horizontal, vertical, horizontal, vertical) { }

    public float Horizontal => Left + Right;

    public float Vertical => Top + Bottom;

    public static implicit operator Insets(float all) => new(all, all);
}

internal static class AlignExtensions
{
    /// <summary>How much of the spare room goes before the content.</summary>
    public static float Lead(this Align align, float spare) =>
        align switch
        {
            Align.Center => spare / 2,
            Align.End => spare,
            _ => 0,
        };
}
