/*
 * Lays out the popup: a header, then a scrolling column with the building cards and a fixed note
 * below them.
 */
using Billable.Firm.Hud.Kit;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Menus.Travel;

public sealed partial class PrestigeMenu
{
    protected override void BuildLayout() => Popup(this,
        Header(Icon("icon_building_01"), Title("UI_BUILDINGS_TITLE"), Subtitle("UI_BUILDINGS_DESC")),
        Scroll(Column(
            Column().As(_buildings),
            Well(Row(Icon("icon_builder"), Caption("UI_BUILDINGS_MORE").Flex())))));
}
