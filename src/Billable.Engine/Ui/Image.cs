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
    // A dial creeps round by far less than a pixel a frame, so it counts as changed only at each of this many steps.
    private const float DialSteps = 90;

    private float _shownFill = 1f;

    public Sprite? Sprite
    {
        get;
        set => SetLook(ref field, value);
    }

    /// <summary>The part that is shown, from 0 to 1.</summary>
    public float FillAmount
    {
        get;
        set
        {
            field = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
            var isTurning = FillMethod == FillMethod.Radial && field is > 0 and < 1;
            SetLook(ref _shownFill, isTurning ? (MathF.Floor(field * DialSteps) + 0.5f) / DialSteps : field);
        }
    } = 1f;

    public FillMethod FillMethod
    {
        get;
        set => SetLook(ref field, value);
    }

    /// <summary>Drained of colour, as for something locked.</summary>
    public bool Grey
    {
        get;
        set => SetLook(ref field, value);
    }
}
