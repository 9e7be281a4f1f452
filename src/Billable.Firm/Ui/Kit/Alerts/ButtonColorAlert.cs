using Billable.Engine;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;

namespace Billable.Firm.Ui.Kit.Alerts;

/// <summary>An alert on a button, whose background also pulses while its calculator asks for attention.</summary>
public sealed class ButtonColorAlert : Alert
{
    private Rgba _defaultColor;
    private Tween? _pulse;

    /// <summary>By default the first image at or below this node.</summary>
    public Image Background
    {
        get => field ??= Node.Find<Image>(includeInactive: true)!;
        set;
    }

    public Rgba AlertColor { get; set; }

    public override void Initialize()
    {
        base.Initialize();
        SetColorAlertOff();
        _defaultColor = Background.Color;
    }

    public override void Dispose()
    {
        SetColorAlertOff();
        base.Dispose();
    }

    public override void Refresh()
    {
        base.Refresh();
        if (Calculator?.ShouldEnableColorAlert() == true)
            SetColorAlertOn();
        else
            SetColorAlertOff();
    }

    public void SetColorAlertOn() => _pulse ??= Background.Pulse(_defaultColor, AlertColor);

    public void SetColorAlertOff()
    {
        if (_pulse is null)
            return;
        _pulse.Kill();
        _pulse = null;
        Background.Color = _defaultColor;
    }
}
