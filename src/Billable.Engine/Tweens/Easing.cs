/*
 * Turns a tween's linear progress into eased progress, with several out and in-out curves made by
 * mirroring an in curve through further calls to At.
 */
namespace Billable.Engine.Tweens;

/// <summary>The curves behind each <see cref="Ease"/>. Every one runs from exactly 0 to exactly 1.</summary>
public static class Easing
{
    /// <summary>Takes the back eases about a tenth past their end.</summary>
    public const float DefaultOvershoot = 1.70158f;

    /// <summary>
    /// The two guards come first because a formula may miss its end: OutElastic would give about
    /// 1.0005 at 1. Linear has no arm of its own and falls through to the last.
    /// </summary>
    public static float At(this Ease ease, float t, float overshoot = DefaultOvershoot) =>
        ease switch
        {
            _ when t <= 0 => 0,
            _ when t >= 1 => 1,
            Ease.InQuad => t * t,
            Ease.OutQuad => t * (2 - t),
            Ease.InOutQuad => InOut(Ease.InQuad, t),
            Ease.InCubic => t * t * t,
            Ease.OutCubic => 1 - Ease.InCubic.At(1 - t),
            Ease.InOutCubic => InOut(Ease.InCubic, t),
            Ease.InQuart => t * t * t * t,
            Ease.InOutQuart => InOut(Ease.InQuart, t),
            Ease.InCirc => 1 - float.Sqrt(1 - (t * t)),
            Ease.OutCirc => 1 - Ease.InCirc.At(1 - t),
            Ease.InSine => 1 - float.CosPi(t / 2),
            Ease.OutSine => float.SinPi(t / 2),
            Ease.InOutSine => (1 - float.CosPi(t)) / 2,
            Ease.InBack => t * t * (((overshoot + 1) * t) - overshoot),
            Ease.OutBack => 1 - Ease.InBack.At(1 - t, overshoot),
            Ease.OutElastic => 1 - (float.Exp2(-10 * t) * float.CosPi(t * 20 / 3)),
            Ease.OutBounce => Bounce(t * 2.75f),
            _ => t,
        };

    /// <summary>
    /// Each half is the in curve at double speed and half height, the second one turned about the
    /// middle: InOutQuad gives 0.125 at 0.25 and 0.875 at 0.75.
    /// </summary>
    private static float InOut(Ease easeIn, float t) => t < 0.5f ? easeIn.At(2 * t) / 2 : 1 - (easeIn.At(2 - (2 * t)) / 2);

    private static float Bounce(float x)
    {
        // Four parabolas that meet at height 1, where x is 1, 2 and 2.5. Halfway through the tween
        // x is 1.375, on the second: 0.125 squared plus 0.75 is about 0.766.
        var (centre, top) = x switch
        {
            < 1 => (0f, 0f),
            < 2 => (1.5f, 0.75f),
            < 2.5f => (2.25f, 0.9375f),
            _ => (2.625f, 0.984375f),
        };
        return ((x - centre) * (x - centre)) + top;
    }
}
