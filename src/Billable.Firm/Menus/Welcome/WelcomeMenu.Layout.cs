/*
 * Lays out the welcome popup: the time away, the offline income, vault and offer widgets, and the
 * video and continue buttons, over a moving pattern.
 */
using System.Numerics;
using Billable.Engine.Ui;
using Billable.Firm.Hud.Backgrounds;
using Billable.Firm.Hud.Kit;
using Billable.Firm.Hud.Videos;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Menus.Welcome;

public sealed partial class WelcomeMenu
{
    protected override void BuildLayout()
    {
        // Built first because it is used twice: the income widget receives it and the bottom row
        // displays it.
        var video = VideoButton.Build("WelcomeMenu_Video", WELCOME_CONTEXT, ButtonText("UI_WELCOME_DOUBLE"));
        var frame = Popup(this,
            Header(Icon("icon_hourglass"), Title("UI_WELCOME_TITLE"), _timeAwayLabel = Subtitle()),
            _offlineIncomeWidget = OfflineIncomeWidget.Build(video),
            _vaultInfoWidget = VaultInfoWidget.Build(),
            _offlineOfferWidget = OfflineOfferWidget.Build("WelcomeMenu_Offer"),
            Split(video, _continueButton = Button("WelcomeMenu_Continue", Theme.Confirm, ButtonText("UI_WELCOME_COLLECT"))));
        // The pattern goes on the popup's backdrop, so the frame has to exist before it is added.
        frame.Backdrop.With(_tilableRawImage = Layer().As(new BackgroundParallax
        {
            Sprite = new Sprite("pattern_money"),
            BaseTile = new Vector2(3, 6),
            OffsetSpeed = new Vector2(0.06f),
            UseFrameUpdate = true,
        }));
    }
}
