using System.Globalization;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Stack;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Video;

/// <summary>What the player sees in place of a video: a short countdown, which can be closed early.</summary>
public sealed class AdvertMenu : ZodMenu
{
    private const float Length = 3;

    private Label _seconds = null!;
    private Slider _progress = null!;
    private float _elapsed;
    private bool _isClosing;

    /// <summary>Raised once the panel has gone, with whether the countdown ran out.</summary>
    public event Action<bool>? Closed;

    private bool IsComplete => _elapsed >= Length;

    protected override void PreShow()
    {
        base.PreShow();
        _elapsed = 0;
        _isClosing = false;
        ShowTime();
    }

    protected override void PreHide()
    {
        base.PreHide();
        _isClosing = true;
    }

    protected override void PostHide()
    {
        base.PostHide();
        Closed?.Invoke(IsComplete);
    }

    // Not the game's tick, which a tutorial may have paused.
    protected override void OnUpdate(float deltaTime)
    {
        if (_isClosing)
            return;

        _elapsed += deltaTime;
        ShowTime();
        if (IsComplete && HasFocus)
            UISystem.HideMenu(this);
    }

    private void ShowTime()
    {
        _progress.Value = _elapsed / Length;
        _seconds.Text = Math.Max(1, (int)MathF.Ceiling(Length - _elapsed)).ToString(CultureInfo.InvariantCulture);
    }

    protected override void BuildLayout()
    {
        ClosesOnOutsideClick = false;

        Popup(
            this,
            Header(Icon("icon_video"), Title("UI_ADVERT_TITLE")),
            Showcase(Icon("icon_billboard", IconSize.Hero)),
            Body("UI_ADVERT_NONE").Centered(),
            _progress = ProgressBar(text: _seconds = Tag()),
            Caption("UI_ADVERT_HINT").Centered()
        );
    }
}
