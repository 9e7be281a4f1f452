/*
 * Holds one icon's share of a reward and supplies the tweens for its appearing, travelling and
 * shrinking. ResourceObtainedEffect sets the data after taking the icon from its pool, then chains
 * the tweens into a flight. The share stays here until TakeAmount is called, and Dispose empties
 * the icon for its next use.
 */
using System.Numerics;
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Hud.FlyingResources;

/// <summary>One flying icon, with its share of a reward.</summary>
public sealed class ResourceObtainedElement : UiComponent
{
    public const float ShowDuration = 0.2f;
    /// <summary>
    /// ResourceObtainedEffect also counts back from the end of the flight by this much, so changing
    /// it moves the moment when the shrinking starts.
    /// </summary>
    public const float HideDuration = 0.2f;

    private const float LandingScale = 0.6f;

    private Image _glow = null!;

    public double Amount { get; private set; }

    public int Index { get; private set; }

    public int TotalCount { get; private set; }

    public string ItemType { get; private set; } = "";

    public static Node Build(Sprite? icon)
    {
        // The negative inset lets the glow stand out beyond the icon, and it comes first in the
        // layer so that the icon is drawn over it.
        var element = new ResourceObtainedElement { _glow = Icon("glyph_rays").Filling(-Space.Normal).Hidden() };
        return Layer(element._glow, Icon(icon).Filling())
            .Sized(IconSize.Normal + Space.Tight)
            .Pinned(Anchor.Center)
            .As(element)
            .Node;
    }

    public void SetData(double amount, int index, int totalCount, string itemType)
    {
        Amount = amount;
        Index = index;
        TotalCount = totalCount;
        ItemType = itemType;
    }

    /// <summary>Hands the share over, once.</summary>
    public double TakeAmount()
    {
        var amount = Amount;
        // A second call hands over 0, so two callers cannot both credit the same share.
        Amount = 0;
        return amount;
    }

    public void Dispose()
    {
        // Tweens go first, or the end of a pending one could light the glow or change the scale
        // after the reset.
        Node.KillTweens();
        DisableGlowParticles();
        // A share not taken by now is dropped, and cannot turn up in the icon's next burst.
        SetData(0, 0, 0, "");
    }

    public Tween ShowSequence(Vector2 uiPosition, float scale, float tilt)
    {
        // Position, scale and tilt are set as soon as this is called, not when the tween starts to
        // play. The icon is therefore invisible at its starting point until it grows.
        Rect.AnchoredPosition = uiPosition;
        Transform.LocalScale = Vector3.Zero;
        Transform.LocalRotation = Transform.Euler(0, 0, tilt);
        return Node.TweenScale(scale, ShowDuration).SetEase(Ease.OutBack).OnComplete(EnableGlowParticles);
    }

    /// <summary>
    /// Starts from wherever the icon is, so the same method serves for both the scattering and the
    /// flight to the counter.
    /// </summary>
    public Tween TravelSequence(Vector2 uiPosition, float duration, Ease ease) =>
        Rect.TweenAnchoredPosition(uiPosition, duration).SetEase(ease);

    /// <summary>
    /// Shrinks to 0.6 and then drops straight to nothing, so the icon vanishes on landing while its
    /// node stays active until it is despawned.
    /// </summary>
    public Tween HideSequence() =>
        Node.TweenScale(LandingScale, HideDuration).OnComplete(() => Transform.LocalScale = Vector3.Zero);

    /// <summary>Like its two siblings, plays one step by itself, for a routine to wait on.</summary>
    public Wait ShowAsync(Vector2 uiPosition) => ShowSequence(uiPosition, scale: 1, tilt: 0).WaitForEnd();

    /// <summary>
    /// Waits for the travel alone; the caller has to have shown the icon first, as its scale is not
    /// touched here.
    /// </summary>
    public Wait TravelAsync(Vector2 uiPosition, float duration, Ease ease) =>
        TravelSequence(uiPosition, duration, ease).WaitForEnd();

    public Wait HideAsync() => HideSequence().WaitForEnd();

    public void EnableGlowParticles() => _glow.Node.Active = true;

    public void DisableGlowParticles() => _glow.Node.Active = false;
}
