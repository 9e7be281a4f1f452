/*
 * Builds tween sequences that show, hide, move, scale or resize a canvas group, as extension
 * members on it. The public members work out start and end values and hand them to the private
 * helpers, which wrap the tween in a sequence on the group's node. Showing switches the node on
 * before the tween and hiding switches it off after, while the plain resizes leave its active
 * state alone. Nothing resets the other properties, so a group hidden by scaling needs its scale
 * restored before a fade can show it.
 */
using System.Numerics;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;

namespace Billable.Framework.Ui;

/// <summary>
/// The stock transitions. Positions and sizes are read at the call, but the element is touched only when the
/// sequence starts to play. One that makes its element vanish also deactivates it.
/// </summary>
public static class UIAnimations
{
    /// <summary>How long a menu, page or tab takes to come or go.</summary>
    public const float StandardDuration = 0.2f;

    /// <summary>
    /// How long what turns up by itself takes no click or key. The player meant it for what was there before.
    /// </summary>
    public const float NoticeDuration = 0.5f;

    public const float StandardBounciness = 1.7f;

    extension(CanvasGroup group)
    {
        // Starts from the group's current alpha, not from 0, so a half-faded group at 0.4 only
        // climbs from 0.4 to 1.
        public Sequence FadeIn(float duration) => group.Activating().Append(group.Fade(1f, duration));

        public Sequence FadeOut(float duration) => group.ThenDeactivate(group.Fade(0f, duration));

        // Only Y is replaced, and X stays as read at the call. From (10, 50), a startY of -100 and
        // a finalY of 50 move it from (10, -100) to (10, 50).
        public Sequence AppearVertical(float startY, float finalY, float duration) =>
            group.Appear(group.Move(group.Position with { Y = startY }, group.Position with { Y = finalY }, duration));

        public Sequence AppearHorizontal(float startX, float finalX, float duration) =>
            group.Appear(group.Move(group.Position with { X = startX }, group.Position with { X = finalX }, duration));

        /// <summary>Both offsets count from where the element is now.</summary>
        public Sequence DisappearVertical(float startY, float finalY, float duration) =>
            group.Disappear(
                group.Move(group.Position + new Vector2(0, startY), group.Position + new Vector2(0, finalY), duration)
            );

        /// <summary>Both offsets count from where the element is now.</summary>
        public Sequence DisappearHorizontal(float startX, float finalX, float duration) =>
            group.Disappear(
                group.Move(group.Position + new Vector2(startX, 0), group.Position + new Vector2(finalX, 0), duration)
            );

        // OutBack overshoots full size before settling at 1, and a higher bounciness makes the
        // overshoot larger. Alpha is not touched.
        public Sequence BouncyScaleIn(float bounciness, float duration) =>
            group.Activating().Append(group.Scale(0f, 1f, duration).SetEase(Ease.OutBack, bounciness));

        // InBack first swells past 1 and then shrinks, so the scale is left at 0 when the node
        // goes inactive.
        public Sequence BouncyScaleOut(float bounciness, float duration) =>
            group.ThenDeactivate(group.Scale(1f, 0f, duration).SetEase(Ease.InBack, bounciness));

        public Sequence ResizeHorizontal(float startWidth, float finalWidth, float duration) =>
            group.Resize(group.SizeDelta with { X = startWidth }, group.SizeDelta with { X = finalWidth }, duration);

        public Sequence ResizeVertical(float startHeight, float finalHeight, float duration) =>
            group.Resize(group.SizeDelta with { Y = startHeight }, group.SizeDelta with { Y = finalHeight }, duration);

        // Drives the preferred width instead of SizeDelta, so the node needs a LayoutElement,
        // which is looked up at every step.
        public Sequence ResizeHorizontalLayout(float startWidth, float finalWidth, float duration) =>
            group.Play(startWidth, finalWidth, duration, width => group.Node.Require<LayoutElement>().PreferredWidth = width);

        public Sequence ResizeVerticalLayout(float startHeight, float finalHeight, float duration) =>
            group.Play(
                startHeight,
                finalHeight,
                duration,
                height => group.Node.Require<LayoutElement>().PreferredHeight = height
            );

        public Sequence AppearResizingHorizontal(float startWidth, float finalWidth, float duration) =>
            group.Appear(group.ResizeHorizontal(startWidth, finalWidth, duration));

        public Sequence DisappearResizingHorizontal(float startWidth, float finalWidth, float duration) =>
            group.Disappear(group.ResizeHorizontal(startWidth, finalWidth, duration));

        private Vector2 Position => group.Node.Rect().AnchoredPosition;

        private Vector2 SizeDelta => group.Node.Rect().SizeDelta;

        private Sequence Activating() => group.Node.Sequence().AppendCallback(() => group.Node.Active = true);

        private Sequence ThenDeactivate(Tween tween) =>
            group.Node.Sequence().Append(tween).AppendCallback(() => group.Node.Active = false);

        // The fade borrows the motion's duration so that both end together, and it runs from 0 to
        // 1 whatever alpha the group had.
        private Sequence Appear(Tween motion) =>
            group.Activating().Append(motion).Join(group.Play(0f, 1f, motion.Duration, alpha => group.Alpha = alpha));

        private Sequence Disappear(Tween motion) =>
            group.ThenDeactivate(group.Play(1f, 0f, motion.Duration, alpha => group.Alpha = alpha).Join(motion));

        private Sequence Play(float from, float to, float duration, Action<float> set) =>
            group.Node.Sequence().Append(group.Node.Tween(from, to, duration, set));

        private ValueTween Fade(float to, float duration) =>
            group.Node.Tween(() => group.Alpha, to, duration, alpha => group.Alpha = alpha);

        private ValueTween Scale(float from, float to, float duration) =>
            group.Node.Tween(from, to, duration, scale => group.Transform.LocalScale = new Vector3(scale));

        // Tweens a fraction rather than the vector: both ends are fixed at the call, and t = 0.5
        // gives their midpoint.
        private Sequence Move(Vector2 from, Vector2 to, float duration) =>
            group.Play(0f, 1f, duration, t => group.Node.Rect().AnchoredPosition = Vector2.Lerp(from, to, t));

        private Sequence Resize(Vector2 from, Vector2 to, float duration) =>
            group.Play(0f, 1f, duration, t => group.Node.Rect().SizeDelta = Vector2.Lerp(from, to, t));
    }
}
