/*
 * Shorthands that hand Node.Tween a way to read a property, a target, a duration and a way to
 * write the property back. Values go through the component's own property, so whatever its setter
 * does happens on each write. The returned ValueTween is the caller's handle on the running
 * change.
 */
using System.Numerics;
using Billable.Engine.Tweens;

namespace Billable.Engine.Ui;

/// <summary>Tweens of the interface's components. Each belongs to its component's node.</summary>
public static class UiTweens
{
    public static ValueTween TweenAlpha(this CanvasGroup group, float to, float duration) =>
        group.Node.Tween(() => group.Alpha, to, duration, value => group.Alpha = value);

    public static ValueTween TweenAlpha(this Graphic graphic, float to, float duration) =>
        graphic.Node.Tween(() => graphic.Alpha, to, duration, value => graphic.Alpha = value);

    public static ValueTween TweenColor(this Graphic graphic, Rgba to, float duration) =>
        graphic.Node.Tween(() => graphic.Color, to, duration, value => graphic.Color = value);

    public static ValueTween TweenFill(this Image image, float to, float duration) =>
        image.Node.Tween(() => image.FillAmount, to, duration, value => image.FillAmount = value);

    public static ValueTween TweenValue(this Slider slider, float to, float duration) =>
        slider.Node.Tween(() => slider.Value, to, duration, value => slider.Value = value);

    /// <summary>
    /// The target is a position, not a distance to move. In a parent's layout it counts from the
    /// slot given there, so zero brings the rectangle back to its place. Writing it invalidates no
    /// measurements, so siblings stay put.
    /// </summary>
    public static ValueTween TweenAnchoredPosition(this UiRect rect, Vector2 to, float duration) =>
        rect.Node.Tween(() => rect.AnchoredPosition, to, duration, value => rect.AnchoredPosition = value);

    public static ValueTween TweenPreferredSize(this LayoutElement element, Vector2 to, float duration) =>
        element.Node.Tween(() => element.PreferredSize, to, duration, value => element.PreferredSize = value);

    /// <inheritdoc cref="ScrollView.Progress"/>
    public static ValueTween TweenProgress(this ScrollView view, float to, float duration) =>
        view.Node.Tween(() => view.Progress, to, duration, value => view.Progress = value);
}
