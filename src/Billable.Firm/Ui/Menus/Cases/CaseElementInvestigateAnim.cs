/*
 * Flashes a clue white, lights its glow and launches its dialog if it names one. The dialog is
 * launched while the sequence is being built, not at a point within it, so Dialogue must be set
 * before the animation is played.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Animations;

namespace Billable.Firm.Ui.Menus.Cases;

/// <summary>A clue's first showing as investigated: a flash, a glow and its dialog.</summary>
public sealed class CaseElementInvestigateAnim(Graphic flash, Node glow) : BaseWidgetAnimation
{
    private const float HoldSeconds = 0.2f;
    private const float FadeSeconds = 0.5f;

    [Inject]
    private readonly DialogFromFileSystem _dialogs = null!;

    /// <summary>The name of a dialog script; empty or "-" for none.</summary>
    public string Dialogue { get; set; } = "";

    protected override string Key => "INVESTIGATED_{0}";

    protected override Sequence AnimateInternal()
    {
        if (Dialogue is not ("" or "-"))
            _dialogs.Launch(DialogFileLoaderSubController.PathPrefix + Dialogue);
        // An earlier run fades the flash to alpha 0, so its colour is set anew.
        flash.Color = Theme.White;
        flash.Node.Active = true;
        glow.Active = false;
        // The glow comes on at 0.2 s as the flash starts to fade, and the flash is switched off at
        // 0.7 s.
        return Node.Sequence()
            .AppendInterval(HoldSeconds)
            .AppendCallback(() => glow.Active = true)
            .Append(flash.TweenAlpha(0, FadeSeconds))
            .AppendCallback(() => flash.Node.Active = false);
    }

    protected override void NoAnimationInternal() => glow.Active = false;
}
