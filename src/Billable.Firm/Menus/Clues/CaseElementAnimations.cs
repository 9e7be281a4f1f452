using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.Hud.Kit;
using Billable.Firm.Hud.Reveals;

namespace Billable.Firm.Menus.Clues;

/// <summary>A clue's first appearance: it grows into view under a white flash.</summary>
public sealed class CaseElementRevealAnim(CanvasGroup element, Graphic flash) : BaseWidgetAnimation
{
    private const float StepSeconds = 0.2f;

    protected override string Key => "REVEAL_{0}";

    /// <summary>Keeps a clue unseen until its reveal has played.</summary>
    public void Setup() => element.Alpha = HasFlag ? 1 : 0;

    protected override Sequence AnimateInternal()
    {
        flash.Color = Theme.White;
flash.Node.Active = true;
element.Alpha = 0;
element.Transform.LocalScale = new Vector3(0.5f);
        return Node.Sequence()
            .Append(element.Node.TweenScale(1f, StepSeconds)).Join(element.TweenAlpha(1, StepSeconds))
            .Append(flash.TweenAlpha(0, StepSeconds))
            .AppendCallback(() => flash.Node.Active = false);
    }

    protected override void NoAnimationInternal() => element.Alpha = 1;
}

/// <summary>A clue's first showing as investigated: a flash, a glow and its dialog.</summary>
public sealed class CaseElementInvestigateAnim(Graphic flash, Node glow) : BaseWidgetAnimation
{
    private const float HoldSeconds = 0.2f;
    private const float FadeSeconds = 0.5f;

    [Inject] private readonly DialogFromFileSystem _dialogs = null!;

    /// <summary>The name of a dialog script; empty or "-" for none.</summary>
    public string Dialogue { get; set; } = "";

    protected override string Key => "INVESTIGATED_{0}";

    protected override Sequence AnimateInternal()
    {
        if (Dialogue is not ("" or "-"))
            _dialogs.Launch(DialogFileLoaderSubController.PathPrefix + Dialogue);
        flash.Color = Theme.White;
flash.Node.Active = true;
glow.Active = false;
        return Node.Sequence()
            .AppendInterval(HoldSeconds).AppendCallback(() => glow.Active = true)
            .Append(flash.TweenAlpha(0, FadeSeconds))
            .AppendCallback(() => flash.Node.Active = false);
    }

    protected override void NoAnimationInternal() => glow.Active = false;
}
