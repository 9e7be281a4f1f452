using Billable.Firm.Economy.Currencies;
using Billable.Firm.Rooms.Improvements;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Menus.Improvements;

namespace Billable.Firm.Rooms;

/// <summary>Buys a room's next level: pays for it, gives the prizes that would be lost with the old one, and starts the build.</summary>
public sealed class LevelPurchase(
    ICurrencyService currencies,
    UIImprovementsAdapter prizes,
    IGameplayEventsListener gameplayEvents
)
{
    /// <summary>Salaries can take the money between a button's last check and its click, so the payment decides.</summary>
    public bool TryBuy(ZodZoneController zone)
    {
        if (zone.Build.IsBuilding || zone.IsAtMaxLevel)
            return false;
        if (!currencies.MoneyController.SpendAmount(zone.GetBuildMoneyCost(zone.Model.Level + 1), "Build", zone.Model.Id))
            return false;

        if (zone is IZodImprovementZone improved)
            prizes.SettlePendingPrizes(improved.Improvements);
        zone.Build.LevelUp();
        gameplayEvents.OnZoneUpgradeStarted(zone);
        return true;
    }
}
