using System.Numerics;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Framework.Services.Audio;

namespace Billable.Firm.Ui.Kit.Buttons;

/// <summary>An on/off switch with a sliding handle. A click raises <see cref="OnValueChanged"/> before <c>OnClick</c>.</summary>
public sealed class ToggleButton : ZodButtonBase
{
    private Sequence? _switching;

    public event Action<bool>? OnValueChanged;

    /// <summary>Lies over the look for on, and fades away when the switch is on.</summary>
    public Graphic BackgroundOff { get; set; } = null!;

    public UiRect Handle { get; set; } = null!;

    /// <summary>The handle's anchored position when on.</summary>
    public Vector2 HandleOnPosition { get; set; }

    public Vector2 HandleOffPosition { get; set; }

    public float SwitchDuration { get; set; } = 0.2f;

    public string SoundOnName { get; set; } = Sounds.ToggleOn;

    public string SoundOffName { get; set; } = Sounds.ToggleOff;

    public bool IsOn { get; private set; } = true;

    public void Toggle()
    {
        UpdateSwitch(!IsOn, immediateSwitch: false);
        OnValueChanged?.Invoke(IsOn);
    }

    /// <summary>Shows a value without an event or a sound.</summary>
    public void UpdateSwitch(bool isOn, bool immediateSwitch)
    {
        if (isOn == IsOn && _switching is { IsActive: true })
            return;
        IsOn = isOn;
        _switching?.Kill();
        _switching = Node.Sequence()
            .Append(BackgroundOff.TweenAlpha(isOn ? 0f : 1f, SwitchDuration))
            .Join(
                Handle.TweenAnchoredPosition(isOn ? HandleOnPosition : HandleOffPosition, SwitchDuration).SetEase(Ease.InOutCubic)
            );
        if (immediateSwitch)
            _switching.Complete();
    }

    protected override void InitializeInternal() => UpdateSwitch(IsOn, immediateSwitch: true);

    protected override void ShowClickAnimation()
    {
        Toggle();
        SoundService.PlaySound((IsOn ? SoundOnName : SoundOffName) is { Length: > 0 } sound ? sound : Sounds.Click);
    }
}
