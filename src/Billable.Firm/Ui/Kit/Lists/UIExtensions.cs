using Billable.Engine.Tweens;
using Billable.Engine.Ui;

namespace Billable.Firm.Ui.Kit.Lists;

/// <summary>
/// Brings an item of a vertical list into view, as far as the list's ends allow. Positions run from 1 at the top to 0.
/// </summary>
public static class UIExtensions
{
    /// <summary>The box around one rectangle, in the units of another.</summary>
    public static Box TransformBoundsTo(this UiRect? source, UiRect target) =>
        source is null ? default : new Box(target.ToLocal(source.ScreenBox.Min), target.ToLocal(source.ScreenBox.Max));

    extension(ScrollView scroll)
    {
        /// <summary>The position that centres an item.</summary>
        public float GetScrollToCenterPos(UiRect target) =>
            scroll.PositionAfter((scroll.Rect.Height / 2) - target.TransformBoundsTo(scroll.Rect).Center.Y);

        public void ScrollToCenter(UiRect target) => scroll.VerticalNormalizedPosition = scroll.GetScrollToCenterPos(target);

        public Sequence SmoothScrollToCenter(UiRect target, float duration) =>
            scroll.GlideTo(scroll.GetScrollToCenterPos(target), duration, Ease.OutCubic);

        public Sequence ScrollToTop(UiRect target, float duration) =>
            scroll.GlideTo(
                scroll.PositionAfter(scroll.Rect.Height - target.TransformBoundsTo(scroll.Rect).Max.Y),
                duration,
                Ease.OutBack
            );

        /// <summary>A distance as a share of the list's whole travel; 0 for a list that fits its view.</summary>
        public float NormalizeScrollDistance(float distance) => scroll.MaxOffset > 0f ? distance / scroll.MaxOffset : 0f;

        private float PositionAfter(float distance) =>
            Math.Clamp(scroll.VerticalNormalizedPosition - scroll.NormalizeScrollDistance(distance), 0f, 1f);

        private Sequence GlideTo(float position, float duration, Ease ease) =>
            scroll.Node.Sequence().Append(scroll.TweenProgress(1f - position, duration).SetEase(ease));
    }
}
