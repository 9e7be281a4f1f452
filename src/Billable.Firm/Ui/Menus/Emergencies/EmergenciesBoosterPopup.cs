/*
 * Offers a booster that starts once the button reports its video finished. PreShow fills in the
 * text, ticks keep the button current, a finished video leads to SetActive, and hiding the popup
 * leads to SetInactive. Both outcomes go through Offer, which yields a booster only while it is
 * READY.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Emergencies;

/// <summary>Offers faster vehicles for a video. Closing it declines the booster.</summary>
public sealed class EmergenciesBoosterPopup : ZodMenu
{
    private const string VideoContext = "EmergencyBoost";

    [Inject]
    private readonly IEmergenciesBoosterSystem _boosters = null!;

    private Label _description = null!;
    private VideoButton _videoButton = null!;

    /// <summary>
    /// Looked up at each use, because the booster may change its state or go away while the popup
    /// is open; null means there is nothing left to accept or decline.
    /// </summary>
    private EmergenciesBoosterController? Offer =>
        _boosters.CurrentBooster is { State: eEmergenciesBoosterState.READY } booster ? booster : null;

    public override void Refresh()
    {
        _videoButton.Refresh();
        // A bonus of 0.5 is written as 50, without decimals. With no ready offer the text stays as
        // it was.
        if (Offer is { } booster)
            _description.Text = Texts.Format(
                "UI_BOOST_DESCRIPTION",
                TextSheets.Ui,
                (booster.BoostBonus * 100).ToDotSeparated("N0"),
                booster.Duration
            );
    }

    protected override void BuildLayout()
    {
        // Closing gives up the offer in PreHide, so a stray press beside the popup must not close
        // it.
        ClosesOnOutsideClick = false;
        Popup(
            this,
            Header(Icon("icon_speed"), Title("UI_BOOST_TITLE")),
            Showcase(Icon("emergency_boost").Width(IconSize.Hero * 1.5f).Height(IconSize.Hero * 0.75f)),
            _description = Body().Centered(),
            _videoButton = VideoButton.Build("EmergenciesBoosterPopup_Watch", VideoContext, ButtonText("UI_BOOST_WATCH"))
        );

        // Not with the other subscriptions: those end when the video takes the focus, before its reward comes.
        _videoButton.VideoFinished += OnVideoWatched;
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        // The button is not handed to Own, so this call and the Dispose in DisposeInternal have to
        // stay a pair.
        _videoButton.Initialize();
    }

    protected override void DisposeInternal()
    {
        _videoButton.Dispose();
        base.DisposeInternal();
    }

    protected override void PreShow()
    {
        base.PreShow();
        Refresh();
    }

    protected override void PreHide()
    {
        base.PreHide();
        // Declines only an offer that is still READY; a booster in another state is left as it is.
        Offer?.SetInactive();
    }

    protected override void TickInternal(float deltaTime) => _videoButton.Refresh();

    private void OnVideoWatched()
    {
        // The offer may have lapsed while the video played, so it is checked again, and then only
        // a warning is logged.
        if (Offer is { } booster)
            booster.SetActive();
        else
            Log.Warning("Video watched but booster was not active");
    }
}
