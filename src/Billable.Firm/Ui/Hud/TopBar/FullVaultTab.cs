/*
 * Shows a tappable pill while the money controller reports that it is full and no menu is stacked.
 * Refresh only stores the fullness, and the tick combines it with the menu stack. A menu opening
 * or closing therefore takes effect by itself, while a change in money needs a Refresh.
 */
using Billable.Engine.Injection;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Hud.TopBar;

/// <summary>Says under the money that no more of it fits, and leads to the vault. Over a menu it would be in the way.</summary>
public sealed class FullVaultTab : BaseWidget
{
    [Inject]
    private readonly ICurrencyService _currencies = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    private ButtonBase _button = null!;
    private bool _isFull;

    public static FullVaultTab Build()
    {
        var tab = new FullVaultTab();
        var plate = Pill(
            Theme.Alert,
            Icon("icon_vault", IconSize.Small),
            Tag("UI_VAULT_IS_FULL"),
            Icon("glyph_next", IconSize.Tiny)
        );
        tab._button = Tappable(new ZodButtonBase(), "Header_FullVault", plate);
        return plate.Hidden().As(tab);
    }

    public void Refresh() => _isFull = _currencies.MoneyController.IsFull;

    protected override void InitializeInternal() => Wire(_button, () => _ui.ManagementRoomMenuController.ShowVault());

    /// <summary>
    /// This has to run while the node is inactive too, since nothing else here turns the node back
    /// on.
    /// </summary>
    protected override void TickInternal(float deltaTime) => Node.Active = _isFull && _ui.MenusStack.Count == 0;
}
