/*
 * Lays out the skills sheet, with the tooltip in its header and the info popup attached to its
 * window.
 */
using Billable.Firm.Hud.Kit;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Menus.Skills;

public sealed partial class VendrelSkillMenu
{
    protected override void BuildLayout()
    {
        _tooltipWidget = VendrelSkillTooltipWidget.Build();
        var frame = Sheet(this,
            Header(Icon("icon_skills"), Title("UI_HUD_SKILLS"), trailing: _tooltipWidget.Flex(2.4f)),
            _skillWidgetDisplayer = VendrelSkillWidgetPool.Build());
        // Stops the backdrop from catching touches, so that they can reach what lies behind the
        // sheet.
        frame.Backdrop.RaycastTarget = false;
        frame.Window.With(_skillInfoPopup = VendrelSkillInfoPopup.Build());
    }
}
