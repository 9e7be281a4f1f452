using System.Numerics;
using Billable.Engine.Input;

namespace Billable.Framework.Ui.Buttons;

/// <summary>
/// A button that clicks when pressed and then, after a pause, faster and faster while it is held. Times are in
/// seconds.
/// </summary>
public class ButtonRepeatable : ButtonBase
{
    private const float PulseScale = 0.95f;

    private float _clickDelay;
    private double _timeLastClickFx;

    public float SecondClickDelay { get; set; } = 0.5f;

    public float StartClicksDelay { get; set; } = 0.2f;

    public float FinalClicksDelay { get; set; } = 0.05f;

    public int ClicksForFinalDelay { get; set; } = 25;

    public float ClickFxMinDelay { get; set; } = 0.07f;

    /// <summary>Since the press began.</summary>
    public int ClicksCount { get; private set; }

    protected override void StartClick()
    {
        base.StartClick();
        _timeLastClickFx = double.NegativeInfinity;
        ClicksCount = 0;
        _clickDelay = StartClicksDelay;
    }

    protected override void ReleaseClick()
    {
        ShowClickReleasedAnimation(AnimationDuration);
        IsPressedDown = false;
    }

    protected override void OnUpdate(float deltaTime)
    {
        if (!IsPressedDown)
            return;
        // The input filter may have swallowed the release; the button must not go on buying by itself.
        if (!Interactable || !Stage.Get<InputState>().PointerHeld)
        {
            ReleaseClick();
            return;
        }

        if (!IsPointerInside || Stage.Clock.GameTime < TimeLastClick + (ClicksCount == 1 ? SecondClickDelay : _clickDelay))
            return;
        ClicksCount++;
        var haste = ClicksCount == 2 ? 0f : Math.Min((float)ClicksCount / ClicksForFinalDelay, 1f);
        _clickDelay = float.Lerp(StartClicksDelay, FinalClicksDelay, haste);
        OnClickDetected();
    }

    protected override void ShowClickAnimation()
    {
        // Each pulse starts from the pressed size, so that one cut short leaves no drift.
        Transform.LocalScale = new Vector3(PressedScale);
        ScaleTo(PulseScale, _clickDelay / 2).SetYoyo(2);
        if (Stage.Clock.GameTime < _timeLastClickFx + ClickFxMinDelay)
            return;
        _timeLastClickFx = Stage.Clock.GameTime;
        base.ShowClickAnimation();
    }
}
