/*
 * Points at one interface element at a time and keeps up with it. ShowScreenPointer and
 * HideScreenPointer both fade the hand through FadeOutThen, whose single pending step swaps the
 * target or switches the node off. Between steps, Follow runs in each late update and works out
 * the hand's place and mirroring afresh from the target's box.
 */
using System.Numerics;
using Billable.Engine.Diagnostics;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Dialogs.Popups;
using Billable.Firm.Ui.Kit;

namespace Billable.Firm.Dialogs.Pointers;

/// <inheritdoc cref="IScreenPointerService"/>
/// <remarks>It stays on its element when that scrolls or the window is resized.</remarks>
public sealed class ScreenPointer(PointingHand hand) : UiComponent, IScreenPointerService
{
    private const float HideSeconds = 0.25f;
    private const float MoveSeconds = 0.5f;

    // Nearer to the bottom edge than this, the hand comes from above.
    private const float RoomBelow = 240;

    private Sequence? _sequence;
    private UiRect? _target;
    private Vector2 _offset;

    public static ScreenPointer Build()
    {
        var hand = PointingHand.Build();
        return Pieces
            .Layer(hand)
            .Named(nameof(ScreenPointer))
            .Hidden()
            .As(new Canvas { SortingOrder = DialogPopup.SortingOrder + 1 })
            .As(new ScreenPointer(hand));
    }

    public void ShowScreenPointer(Node? element, Vector2 offset, bool isStatic)
    {
        if (element?.Get<UiRect>() is not { } target)
        {
            Log.Error("Unable to show pointer over null object.");
            return;
        }

        Node.Active = true;
        // A visible hand gets half a second to fade out at the old element before it moves; the
        // fade itself takes 0.2.
        var wait = hand.IsVisible ? MoveSeconds : 0;
        FadeOutThen(
            wait,
            () =>
            {
                _target = target;
                _offset = offset;
                hand.IsStatic = isStatic;
                hand.IsVisible = true;
                Follow();
            }
        );
    }

    public void HideScreenPointer(Action? onFinished = null)
    {
        FadeOutThen(
            HideSeconds,
            () =>
            {
                Node.Active = false;
                _target = null;
            }
        );
        // On a sequence of its own, so that a later call does not kill the callback along with the
        // pending step.
        if (onFinished is not null)
            Node.Sequence().AppendInterval(HideSeconds).AppendCallback(onFinished);
    }

    protected override void OnLateUpdate() => Follow();

    private void FadeOutThen(float seconds, Action step)
    {
        hand.IsVisible = false;
        _sequence?.Kill();
        _sequence = Node.Sequence().AppendInterval(seconds).AppendCallback(step);
    }

    private void Follow()
    {
        // With no target, or one that is inactive in the tree, the hand stays where it was.
        if (_target is not { Node.IsActiveInTree: true })
            return;

        var point = Rect.ToLocal(_target.ScreenBox.Center) + _offset;
        // The hand is pinned to the middle, so half the size comes off: in a width of 1000, a
        // point at x = 700 becomes 200, which mirrors the hand to come from the left.
        hand.Rect.AnchoredPosition = point - Rect.Size / 2;
        var isOnRight = hand.Rect.AnchoredPosition.X > 1;
        hand.Transform.LocalScale = new Vector3(isOnRight ? -1 : 1, point.Y < RoomBelow ? -1 : 1, 1);
    }
}
