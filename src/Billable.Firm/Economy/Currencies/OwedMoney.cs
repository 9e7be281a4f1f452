using Billable.Engine.Injection;
using Billable.Firm.Progression.Vips;
using Billable.Firm.Ui.Hud.FlyingResources;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Economy.Currencies;

/// <summary>
/// Money that is the player's but not yet in the vault: time away that waits to be collected, and coins in the air. It
/// is saved as the pending amount.
/// </summary>
public sealed class OwedMoney
{
    [Inject]
    private readonly ICurrencyService _currencies = null!;

    [Inject]
    private readonly IResourcesEffectsService _effects = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly ZodVipService _vips = null!;

    public double Amount => _effects.MoneyInFlight + _ui.WelcomeMenuController.UncollectedIncome;

    /// <summary>Comes before every save of the currencies. No VIP is saved, so one who waits to pay leaves the money behind.</summary>
    public void Record() => _currencies.MoneyController.SetAmountPending(Amount + _vips.EarnedMoney);

    /// <summary>Credits what the loaded save was owed.</summary>
    public void PayRecorded()
    {
        var money = _currencies.MoneyController;
        var owed = money.GetAmountPending();
        money.SetAmountPending(0);
        if (owed > 0)
            money.AddAmount(owed, ZodCurrencyConstants.WELCOME_ITEM_TYPE, ZodCurrencyConstants.WELCOME_ITEM_TYPE);
    }
}
