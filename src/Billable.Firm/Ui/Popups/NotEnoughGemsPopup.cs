/*
 * Tells the player that the gems do not suffice, and lets them leave or go to the shop. The texts
 * are fixed by the layout, so it can be shown without any data.
 */
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Popups;

/// <summary>Says that a price in gems cannot be met, and offers the shop.</summary>
public sealed class NotEnoughGemsPopup : ZodMenu
{
    private ButtonBase _reject = null!;
    private ButtonBase _confirm = null!;

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        // A no is the same as closing the popup, so it needs no method on the controller.
        Wire(_reject, OnCloseButtonClicked);
        // The controller hides the popup first and opens the shop once it has gone.
        Wire(_confirm, UISystem.NotEnoughGemsPopupController.OnConfirmButtonClicked);
    }

    protected override void BuildLayout() =>
        Popup(
            this,
            Header(null, Title("UI_POPUP_NO_GEMS_TITLE")),
            Showcase(Icon("icon_gems", IconSize.Huge), Theme.Info),
            Body("UI_POPUP_NO_GEMS_DESC").Centered(),
            Split(
                _reject = Button("NotEnoughGemsPopup_Reject", Theme.Slate, ButtonText("UI_POPUP_NOT_NOW")),
                _confirm = Button(
                    new ZodButtonBase { MustBeMeant = true },
                    "NotEnoughGemsPopup_Confirm",
                    Theme.Confirm,
                    ButtonText("UI_POPUP_GET_GEMS")
                )
            )
        );
}
