using Billable.Firm.Hud.MenuStack;
using Billable.Framework.Ui.Buttons;

namespace Billable.Firm.Hud.Popups;

/// <summary>Says that a price in gems cannot be met, and offers the shop.</summary>
public sealed partial class NotEnoughGemsPopup : ZodMenu
{
    public ButtonBase RejectButton { get; set; } = null!;

    public ButtonBase ConfirmButton { get; set; } = null!;

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Wire(RejectButton, OnCloseButtonClicked);
        Wire(ConfirmButton, UISystem.NotEnoughGemsPopupController.OnConfirmButtonClicked);
    }
}
