using Billable.Engine.Injection;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Framework.Core.Scenes;

namespace Billable.Framework.Ui.StartUp;

/// <summary>Covers a change of scene with a progress bar, and tells the kernel once it may work behind it.</summary>
public class LoadingScreen : Menu, ILoadingScreen
{
    public Slider ProgressBar { get; set; } = null!;

    public float Progress
    {
        get => ProgressBar.Value;
        set => ProgressBar.Value = value;
    }

    [Inject]
    protected Kernel Kernel { get; } = null!;

    public void AddProgress(float progressDelta) => Progress += progressDelta;

    void ILoadingScreen.Show() => Show();

    void ILoadingScreen.Hide() => Hide();

    protected override void PreShow() => Progress = 0f;

    protected override void PostShow() => Kernel.MarksLoadingScreenAsShown();

    protected override Sequence ShowInternal() => Node.Sequence();

    protected override Sequence HideInternal() => Node.Sequence();

    protected override void ShowInstantlyInternal() => CanvasGroup.Alpha = 1f;

    protected override void HideInstantlyInternal() => CanvasGroup.Alpha = 0f;
}
