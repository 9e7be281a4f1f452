using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Stack;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Popups;

/// <summary>Blocks the screen while a server call runs. The HUD stays as it is, and the player cannot dismiss it.</summary>
public sealed class LoadingPopup : ZodMenu
{
    protected override bool ShouldHideMainMenuOnShow => false;

    protected override bool ShouldShowMainMenuOnHide => false;

    public override void OnCloseButtonClicked() { }

    protected override void BuildLayout() => Overlay(this, Spinner(), Title("UI_POPUP_LOADING").Centered());
}
