using Billable.Firm.Hud.MenuStack;

namespace Billable.Firm.Hud.Popups;

/// <summary>Blocks the screen while a server call runs. The HUD stays as it is, and the player cannot dismiss it.</summary>
public sealed partial class LoadingPopup : ZodMenu
{
    protected override bool ShouldHideMainMenuOnShow => false;

    protected override bool ShouldShowMainMenuOnHide => false;

    public override void OnCloseButtonClicked() { }
}
