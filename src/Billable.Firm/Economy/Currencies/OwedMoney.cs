using Billable.Engine.Injection;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.Progression.Vips;
using Billable.Firm.Ui.Hud.FlyingResources;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Economy.Currencies;

/// <summary>Money that is the player's but not yet in the vault, and how each kind of it outlasts the session.</summary>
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

    [Inject]
    private readonly IEmergenciesSystem _emergencies = null!;

    [Inject]
    private readonly IEmergenciesRewardsService _emergencyRewards = null!;

    /// <summary>On its way: time away that waits to be collected, and coins in the air. It is saved as the pending amount.</summary>
    public double Amount => _effects.MoneyInFlight + _ui.WelcomeMenuController.UncollectedIncome;

    /// <summary>
    /// Earned, but not taken before there is room for it. Neither VIPs nor emergencies are saved, so a VIP brings it after the
    /// next start.
    /// </summary>
    public double Rewards => _vips.EarnedMoney + EmergencyMoney;

    // A one-off that was not collected comes again, and would pay twice.
    private double EmergencyMoney =>
        _emergencies.CurrentEmergency is { RewardsPending: true, Model.StaticModel.Repeatable: true } won
            ? _emergencyRewards.GetMoneyReward(won)
            : 0;

    /// <summary>How much more the vault can take.</summary>
    public double GetRoom(double afterSpending = 0) =>
        Math.Max(_currencies.MoneyController.GetFreeCapacity(afterSpending) - Amount, 0);

    /// <summary>Comes before every save of the currencies. What the vault would lose now does not come back later.</summary>
    public void Record() =>
        _currencies.MoneyController.SetAmountPending(Math.Min(Amount, _currencies.MoneyController.GetFreeCapacity()));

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
