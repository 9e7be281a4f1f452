/*
 * Builds a popup for a wait that can be cut short: a description, a row with the waiting element's
 * name, progress and gem price, and a shop button below. The timer label sits on the progress bar.
 */
using Billable.Firm.Hud.Buttons;
using Billable.Firm.Hud.Kit;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Hud.Popups;

public sealed partial class FinishWaitPopup
{
    protected override void BuildLayout() => Popup(this,
        Header(Icon("icon_clock"), TitleLabel = Title()),
        DescriptionLabel = Body().Centered(),
        ListRow(
            null,
            Column(ElementNameLabel = Heading(), ProgressBarSlider = ProgressBar(Theme.Gold, TimerLabel = Tag())).Gap(Space.Tight),
            FinishButton = PriceButton("FinishWaitPopup_Finish", eCurrencyType.GEMS, Caption("UI_POPUP_FINISH_NOW"))),
        PurchaseBuildersButton = Button("FinishWaitPopup_Shop", Theme.Info, ButtonText()));
}
