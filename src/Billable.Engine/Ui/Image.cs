namespace Billable.Engine.Ui;

/// <summary>How an <see cref="Image"/> is revealed: from the left, from the bottom, or clockwise from the top.</summary>
public enum FillMethod
{
    Horizontal,
    Vertical,
    Radial,
}

/// <summary>A sprite, fitted into the rectangle without distortion and multiplied by the colour.</summary>
public class Image : Graphic
{
    public Sprite? Sprite { get; set => SetLook(ref field, value); }

    /// <summary>The part that is shown, from 0 to 1.</summary>
    public float FillAmount { get; set => SetLook(ref field, float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1)); } = 1f;

    public FillMethod FillMethod { get; set => SetLook(ref field, value); }

    /// <summary>Drained of colour, as for something locked.</summary>
    public bool Grey { get; set => SetLook(ref field, value); }
}
