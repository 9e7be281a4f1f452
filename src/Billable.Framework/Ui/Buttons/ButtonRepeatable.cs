using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;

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
    private bool _isCovered;

    public float SecondClickDelay { get; set; } = 0.5f;

    public float StartClicksDelay { get; set; } = 0.2f;

    public float FinalClicksDelay { get; set; } = 0.05f;

    public int ClicksForFinalDelay { get; set; } = 25;

    public float ClickFxMinDelay { get; set; } = 0.07f;

    /// <summary>Since the press began.</summary>
    public int ClicksCount { get; private set; }

    public override void OnPointerExit(PointerEvent pointer)
    {
        _isCovered = IsPressedDown && Node.IsActiveInTree && Node.Rect().ScreenBox.Contains(pointer.Position);
        base.OnPointerExit(pointer);
    }

    /// <summary>A popup that came and went under a held pointer, such as the wait for a prize, has not ended the hold.</summary>
    public override void OnPointerEnter(PointerEvent pointer)
    {
        base.OnPointerEnter(pointer);
        IsPressedDown |= _isCovered;
        _isCovered = false;
    }

    protected override void StartClick()
    {
        base.StartClick();
        _timeLastClickFx = double.NegativeInfinity;
        ClicksCount = 0;
    }

    protected override void ReleaseClick()
    {
        ShowClickReleasedAnimation(AnimationDuration);
        IsPressedDown = false;
    }

    protected override void OnUpdate(float deltaTime)
    {
        var isHeld = Stage.Get<InputState>().PointerHeld;
        _isCovered &= isHeld;
        if (!IsPressedDown)
            return;
        // The input filter may have swallowed the release; the button must not go on buying by itself.
        if (!Interactable || !isHeld)
        {
            ReleaseClick();
            return;
        }

        var delay = ClicksCount switch
        {
            0 => 0,
            1 => SecondClickDelay,
            _ => _clickDelay,
        };
        if (!IsPointerInside || Stage.Clock.RealTime < TimeLastClick + delay)
            return;
        ClicksCount++;
        var haste = ClicksCount == 2 ? 0f : Math.Min((float)ClicksCount / ClicksForFinalDelay, 1f);
        _clickDelay = float.Lerp(StartClicksDelay, FinalClicksDelay, haste);
        OnClickDetected();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _isCovered = false;
    }

    protected override void ShowClickAnimation()
    {
        // Each pulse starts from the pressed size, so that one cut short leaves no drift.
        Node.Rect().PictureScale = PressedScale;
        ScaleTo(PulseScale, _clickDelay / 2).SetYoyo(2);
        if (Stage.Clock.RealTime < _timeLastClickFx + ClickFxMinDelay)
            return;
        _timeLastClickFx = Stage.Clock.RealTime;
        base.ShowClickAnimation();
    }
}
