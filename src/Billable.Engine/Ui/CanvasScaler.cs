using System.Numerics;
using Billable.Engine.Tree;

namespace Billable.Engine.Ui;

/// <summary>
/// Chooses how many pixels a canvas unit takes. A canvas without one fits the default reference area into the screen.
/// </summary>
public sealed class CanvasScaler : Component
{
    public static readonly Vector2 DefaultReferenceSize = new(1080, 1920);

    public Vector2 ReferenceSize { get; set; } = DefaultReferenceSize;

    /// <summary>0 follows the screen's width, 1 its height.</summary>
    public float MatchWidthOrHeight { get; set; } = 1f;

    /// <summary>Gives up the matched side whenever following it would push the reference area out of the window.</summary>
    public bool PreventOverflow { get; set; } = true;

    public static float ScaleToFit(Vector2 referenceSize, Vector2 screenSize) =>
        Math.Min(screenSize.X / referenceSize.X, screenSize.Y / referenceSize.Y);

    public float ScaleFor(Vector2 screenSize)
    {
        var matched = float.Lerp(screenSize.X / ReferenceSize.X, screenSize.Y / ReferenceSize.Y, MatchWidthOrHeight);
        return PreventOverflow ? Math.Min(matched, ScaleToFit(ReferenceSize, screenSize)) : matched;
    }
}
