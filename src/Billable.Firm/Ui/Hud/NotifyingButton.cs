/*
 * Gives HUD buttons a pulse between their resting colour and HudPieces.Calling. The running tween
 * doubles as the on state, so repeating the same setting does not restart it.
 */
using Billable.Engine;
using Billable.Engine.Tweens;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;

namespace Billable.Firm.Ui.Hud;

/// <summary>A HUD button that pulses while something can be done behind it.</summary>
public abstract class NotifyingButton : ZodButtonBase
{
    private Rgba? _baseColor;
    private Tween? _pulse;

    public bool IsNotifying => _pulse is not null;

    protected void SetNotification(bool isOn)
    {
        if (isOn == IsNotifying)
            return;
        _pulse?.Kill();
        // Killing a pulse can leave the background between two colours, so the resting colour is
        // put back before a new pulse starts or the button goes still.
        var restColor = _baseColor ?? Background!.Color;
        Background!.Color = restColor;
        _pulse = isOn ? Background.Pulse(restColor, HudPieces.Calling) : null;
    }

    protected override void InitializeInternal() => _baseColor ??= Background!.Color;

    protected override void DisposeInternal() => SetNotification(false);
}
