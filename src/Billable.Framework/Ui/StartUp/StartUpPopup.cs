using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using static Billable.Framework.Ui.UIAnimations;

namespace Billable.Framework.Ui.StartUp;

/// <summary>A popup from before the game runs. There is no stack yet, so it opens and closes itself.</summary>
public abstract class StartUpPopup : Menu
{
    public CanvasGroup ContentArea { get; set; } = null!;

    public void Open()
    {
        if (!IsInitialized)
        {
            Initialize();
            HideInstantly();
        }

        Show();
        GainFocus();
    }

    public void Close()
    {
        LoseFocus();
        Hide();
    }

    protected override Sequence ShowInternal() =>
        Node.Sequence()
            .Append(CanvasGroup.FadeIn(StandardDuration))
            .Join(ContentArea.BouncyScaleIn(StandardBounciness, StandardDuration));

    protected override Sequence HideInternal() =>
        Node.Sequence()
            .Append(CanvasGroup.FadeOut(StandardDuration))
            .Join(ContentArea.BouncyScaleOut(StandardBounciness, StandardDuration));
}
