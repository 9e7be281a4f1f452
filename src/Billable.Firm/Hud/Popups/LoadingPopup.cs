using Billable.Firm.Hud.Kit;
using static Billable.Firm.Hud.Kit.Pieces;
using Billable.Firm.Hud.MenuStack;

namespace Billable.Firm.Hud.Popups;

/// <summary>Blocks the screen while a server call runs. The HUD stays as it is, and the player cannot dismiss it.</summary>
public sealed class LoadingPopup : ZodMenu
{
    protected override bool ShouldHideMainMenuOnShow => false;

    protected override bool ShouldShowMainMenuOnHide => false;

    public override void OnCloseButtonClicked() { }
    protected override void BuildLayout() => Overlay(this, Spinner(), Title("UI_POPUP_LOADING").Centered());
}
