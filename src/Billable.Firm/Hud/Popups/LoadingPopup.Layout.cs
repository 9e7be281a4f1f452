/*
 * Builds an overlay of a spinner and a centred title, without any button.
 */
using Billable.Firm.Hud.Kit;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Hud.Popups;

public sealed partial class LoadingPopup
{
    protected override void BuildLayout() => Overlay(this, Spinner(), Title("UI_POPUP_LOADING").Centered());
}
