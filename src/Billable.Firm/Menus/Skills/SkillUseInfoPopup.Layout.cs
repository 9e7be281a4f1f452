/*
 * Lays out the popup for a skill that lacks charges: a progress bar with the time left, then a
 * cancel button beside a recharge button priced in gems. The bar's text tag becomes a TimeLabel
 * inside Do, which also stores it in its field.
 */
using Billable.Firm.Hud.Buttons;
using Billable.Firm.Hud.Formatting;
using Billable.Firm.Hud.Kit;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Menus.Skills;

public sealed partial class SkillUseInfoPopup
{
    protected override void BuildLayout() => Popup(this,
        Header(_icon = Icon(), Title("UI_INSUFFICIENT_CHARGES_TITLE")),
        Body("UI_INSUFFICIENT_CHARGES_DESCRIPTION").Centered(),
        Well(Row(
            Icon("icon_clock"),
            _timeSlider = ProgressBar(Theme.Gold, Tag().Do(time => _timeLeftLabel = time.As(new TimeLabel()))).Flex())),
        Split(
            _cancelButton = Button("SkillUseInfoPopup_Cancel", Theme.Slate, ButtonText("UI_POPUP_NOT_NOW")),
            _rechargeButton = PriceButton(
                new DeactivableBuyButton(), "SkillUseInfoPopup_Recharge", eCurrencyType.GEMS, _rechargeLabel = Caption())));
}
