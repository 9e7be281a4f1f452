namespace Billable.Engine.Ui;

/// <summary>
/// The outline and relief of a <see cref="Panel"/>. The relief is shaded from the panel's colour, so it suits any.
/// </summary>
/// <param name="Radius">Of the corners; anything over half the shorter side gives round ends.</param>
public readonly record struct PanelShape(float Radius)
{
    public bool SquareTop { get; init; }

    public bool SquareBottom { get; init; }

    /// <summary>The height of a darker bottom edge, which makes the plate look thick.</summary>
    public float Lip { get; init; }

    /// <summary>How much darker the lip is, from 0 to 1.</summary>
    public float LipShade { get; init; }

    /// <summary>How much lighter the top is than the bottom, from 0 to 1.</summary>
    public float Sheen { get; init; }

    /// <summary>The strength of a highlight across the top, from 0 to 1.</summary>
    public float Gloss { get; init; }

    public float Border { get; init; }

    public Rgba BorderColor { get; init; }

    /// <summary>How far a soft shadow spreads beneath.</summary>
    public float Shadow { get; init; }
}
