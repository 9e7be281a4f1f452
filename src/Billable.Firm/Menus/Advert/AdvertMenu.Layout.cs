/*
 * Builds the advert popup's content and keeps the number and the progress bar in fields, which are
 * unset until BuildLayout runs.
 */
using Billable.Firm.Hud.Kit;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Menus.Advert;

public sealed partial class AdvertMenu
{
    protected override void BuildLayout() => Popup(this,
        Header(Icon("icon_video"), Title("UI_ADVERT_TITLE")),
        Body("UI_ADVERT_NONE").Centered(),
        _seconds = Number().Centered(),
        _progress = ProgressBar(),
        Caption("UI_ADVERT_HINT").Centered());
}
