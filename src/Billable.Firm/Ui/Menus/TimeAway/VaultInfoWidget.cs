/*
 * Draws the money held against the vault's capacity as a text in a progress bar. Both figures are
 * read from the money controller on each access, so the widget keeps no copy, and the screen
 * changes only when Refresh is called.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.TimeAway;

/// <summary>How full the vault is.</summary>
public sealed class VaultInfoWidget : BaseWidget
{
    [Inject]
    private readonly ICurrencyService _currencies = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private Label _vaultAmountLabel = null!;
    private Slider _vaultSlider = null!;

    public double VaultAmount => _currencies.MoneyController.GetAmount();

    public double VaultLimit => _currencies.MoneyController.CapacityService.CurrencyCapacity;

    public static VaultInfoWidget Build()
    {
        // The label comes first because the progress bar takes it as its content.
        var widget = new VaultInfoWidget { _vaultAmountLabel = Tag() };
        widget._vaultSlider = ProgressBar(Theme.Confirm, widget._vaultAmountLabel);
        return Well(Row(Icon("icon_vault"), Lines(Caption("UI_WELCOME_VAULT"), widget._vaultSlider).Flex())).As(widget);
    }

    public void Refresh()
    {
        _vaultAmountLabel.Text = $"{VaultAmount.ToShortUnitWithUnits(_texts)} / {VaultLimit.ToShortUnitWithUnits(_texts)}";
        // Dividing by a capacity of 0 would give NaN or infinity, so the bar then keeps its last
        // value. 250 of 1000 sets it to 0.25.
        if (VaultLimit != 0)
            _vaultSlider.Value = (float)(VaultAmount / VaultLimit);
    }
}
