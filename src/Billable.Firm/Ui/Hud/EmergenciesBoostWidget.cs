/*
 * Offers an emergencies booster on a tappable tile and turns into a countdown once the booster is
 * active. Refresh reads the current booster, sets the look for its state, and slides the tile in,
 * or out when there is none. Between calls, Tick updates only the countdown, so a change of state
 * shows when Refresh is called. A tap opens the popup while the booster is ready.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.Progression.Video;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Hud;

/// <summary>Slides in with the offer of a booster, and counts down one that is active.</summary>
public sealed class EmergenciesBoostWidget : BaseWidget
{
    private const float SlideSeconds = 0.3f;

    [Inject]
    private readonly IEmergenciesBoosterSystem _boosters = null!;

    [Inject]
    private readonly IVideoService _video = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    private ButtonBase _button = null!;
    private EdgeSlide _slide = null!;
    private Component _videoBadge = null!;
    private Label _offerLabel = null!;
    private TimeLabel _progressLabel = null!;

    public static EmergenciesBoostWidget Build()
    {
        var widget = new EmergenciesBoostWidget { _offerLabel = Tag("UI_BOOST_BUTTON") };
        var time = Tag().Tinted(Theme.Positive);
        // The time label shares its node with the text it writes to, so switching that node off
        // hides the countdown.
        widget._progressLabel = time.As(new TimeLabel());
        widget._videoBadge = Icon("icon_video", IconSize.Small).Pinned(Anchor.TopLeft, -Space.Tight, Space.Tight);
        widget._button = HudPieces
            .Tile(new ZodButtonBase(), "Hud_EmergencyBoost", Icon("icon_fast_van"), widget._offerLabel)
            .With(time, widget._videoBadge);

        // It stands in the second column.
        widget._slide = widget._button.As(new EdgeSlide((2 * HudPieces.TileWidth) + Space.Normal, SlideSeconds));
        return widget._button.As(widget);
    }

    public void Refresh()
    {
        if (_boosters.CurrentBooster is not { } booster)
        {
            // Returns with the old look untouched, so the tile does not change while it slides
            // away.
            _slide.Hide();
            return;
        }

        var isActive = booster.State == eEmergenciesBoosterState.ACTIVE;
        _progressLabel.Node.Active = isActive;
        _offerLabel.Node.Active = !isActive;
        // The video badge belongs to the offer: it is hidden while the booster runs, and also for
        // a player who has no ads.
        _videoBadge.Node.Active = !isActive && !_video.HasNoAds;
        _button.EnabledColor = isActive ? Theme.Paper : HudPieces.Calling;
        // Setting EnabledColor is followed by painting the background, so that the new colour
        // shows now and the button's own setting agrees with it.
        _button.SetColorBackground(_button.EnabledColor);
        _slide.Show();
        // Writes the remaining time at once, so the countdown does not appear with an old text
        // until the next tick.
        TickInternal(0);
    }

    protected override void InitializeInternal()
    {
        Wire(_button, OnButtonClicked);
        _slide.HideInstantly();
    }

    protected override void TickInternal(float deltaTime)
    {
        if (_boosters.CurrentBooster is { State: eEmergenciesBoosterState.ACTIVE } booster)
            _progressLabel.Show(booster.RemainingActiveTime);
    }

    private void OnButtonClicked()
    {
        // The tile stays tappable during the countdown and while sliding out, so the state is
        // checked again. An active or missing booster makes the tap do nothing.
        if (_boosters.CurrentBooster is { State: eEmergenciesBoosterState.READY })
            _ui.EmergenciesBoosterPopupController.ShowMenu();
    }
}
