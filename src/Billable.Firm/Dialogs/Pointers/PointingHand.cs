/*
 * Animates a hand and a ring from frame to frame, without tweens. Its owner sets IsVisible and
 * IsStatic and moves the node, and OnUpdate turns the two flags into the fade, the hand's lift and
 * the ring's spread. One phase from 0 to 1 drives both, so that a ring starts small just as the
 * hand comes down.
 */
using System.Numerics;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Dialogs.Pointers;

/// <summary>A hand that points at its node. It comes from the lower right, and rings spread from its taps.</summary>
public sealed class PointingHand(Image hand, Panel ring) : UiComponent
{
    private const float Side = 204;
    private const float FadeSeconds = 0.2f;
    private const float TapSeconds = 0.9f;

    // A little beyond the fingertip, so that the hand does not hide the price on a button.
    private static readonly Vector2 Pivot = new(0.2f, 1.06f);
    private static readonly Vector2 Lift = new(30, -36);

    private float _phase;

    public bool IsVisible { get; set; }

    public bool IsStatic { get; set; }

    public static PointingHand Build()
    {
        var hand = Make("Hand", new Image { Sprite = "icon_pointing_hand" });
        hand.Rect.Pin(Anchor.Center, new Vector2(Side)).Pivot = Pivot;
        var ring = Plate(Theme.White.WithAlpha(0.35f), Shapes.Round with { Border = 12, BorderColor = Theme.Gold });
        ring.Rect.Pin(Anchor.Center, new Vector2(Side));
        ring.Node.Group();
        var pointer = Layer(ring, hand).Named(nameof(PointingHand)).As(new PointingHand(hand, ring));
        pointer.Rect.Pin(Anchor.Center, Vector2.Zero);
        pointer.Node.Group().Alpha = 0;
        pointer.Node.Group().BlocksRaycasts = false;
        return pointer;
    }

    protected override void OnUpdate(float deltaTime)
    {
        var group = Node.Group();
        // At 0.05 seconds an update the alpha moves by 0.25, so a full fade takes four updates.
        group.Alpha = Math.Clamp(group.Alpha + (IsVisible ? deltaTime : -deltaTime) / FadeSeconds, 0, 1);
        _phase = (_phase + deltaTime / TapSeconds) % 1;
        // The hand is down at phase 0 and furthest off, by the whole Lift, at 0.5; a static one
        // rests at (15, -18).
        hand.Rect.AnchoredPosition = Lift * (IsStatic ? 0.5f : MathF.Sin(_phase * MathF.PI));
        ring.Transform.LocalScale = new Vector3(float.Lerp(0.25f, 1, MathF.Sqrt(_phase)));
        ring.Node.Group().Alpha = IsStatic ? 0 : 1 - _phase * _phase;
    }

    /// <summary>
    /// Makes a visible hand fade in from nothing when its node is next enabled.
    /// </summary>
    protected override void OnDisabled() => Node.Group().Alpha = 0;
}
