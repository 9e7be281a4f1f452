/*
 * Answers the pointer on a button with sound, light and movement. Refresh sets the glow from two
 * things, whether the pointer is over the button and whether the button is interactable, and runs
 * when either changes. A press on a disabled button plays a sound and shakes it, which works even
 * without a glow.
 */
using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Framework.Services.Audio;
using Billable.Framework.Ui.Buttons;

namespace Billable.Firm.Ui.Kit;

/// <summary>
/// What a button does besides being pressed: it lights up under the pointer, and shakes its head when it is disabled.
/// </summary>
internal sealed class ButtonFeel(ButtonBase button, Panel? glow)
    : Component,
        IPointerEnterHandler,
        IPointerExitHandler,
        IPointerDownHandler
{
    private const float FadeDuration = 0.1f;
    private const float ShakeDuration = 0.3f;
    private const float ShakeReach = 14f;

    [Inject]
    private readonly ISoundService _sounds = null!;

    private Tween? _fade;
    private Tween? _shake;
    private bool _isHovered;

    public void OnPointerEnter(PointerEvent pointer)
    {
        _isHovered = true;
        if (button is { Interactable: true, IsParentCanvasInteractable: true })
            _sounds.PlaySound(Sounds.Hover);
        Refresh();
    }

    public void OnPointerExit(PointerEvent pointer)
    {
        _isHovered = false;
        Refresh();
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (button.Interactable)
            return;
        _sounds.PlaySound(Sounds.Denied);
        // Finishes the last shake first, so a second press within 0.3 seconds starts from the
        // resting place and the button does not creep sideways.
        _shake?.Complete();
        _shake = Node.Punch(
            () => Transform.LocalPosition,
            Vector3.UnitX * ShakeReach,
            ShakeDuration,
            at => Transform.LocalPosition = at,
            4
        );
    }

    /// <summary>
    /// Lets the glow change under a pointer that stays still.
    /// </summary>
    protected override void OnCreated() => button.InteractableChanged += Refresh;

    private void Refresh()
    {
        var isLit = _isHovered && button.Interactable;
        // Nothing to do when the glow is already dark and no fade is running.
        if (glow is null || (!isLit && glow.Alpha == 0 && _fade is not { IsActive: true }))
            return;

        // White would not show on a pale card.
        var isPale = button.Background is { Color: { R: > 0.8f, G: > 0.8f, B: > 0.75f } };
        // Keeps the current alpha, so a change of colour causes no jump in brightness.
        glow.Color = (isPale ? Theme.Info : Theme.White).WithAlpha(glow.Alpha);
        var litAlpha = isPale ? 0.14f : 0.2f;
        _fade?.Kill();
        _fade = glow.TweenAlpha(isLit ? litAlpha : 0, FadeDuration);
    }
}
