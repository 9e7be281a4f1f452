/*
 * Starts, pays for, hurries and finishes room builds, and refreshes the menus that show them.
 * LevelUpZone first looks for someone to do the job, then takes the money through
 * PayAndLevelUpZone, and only after that puts the worker on the room. PurchaseInstantBuild ends a
 * running build for gems, and ReduceBuildTime shortens one. Progress, price and time left are
 * worked out from zone.Build on each call, so no state of a room is kept here.
 */
using Billable.Engine.Injection;
using Billable.Firm.Core.Analytics;
using Billable.Firm.Core.Currencies;
using Billable.Firm.Core.Events;
using Billable.Firm.Hud.MenuStack;
using Billable.Firm.LiveOps.Purchases;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Progression.Builders;
using Billable.Firm.Progression.TimeReduction;
using Billable.Firm.Progression.TimeToGems;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Events;
using Billable.Firm.Rooms.Rules;
using Billable.Framework.Services.Analytics;
using Billable.Modules.Zones;
using static Billable.Firm.Core.Analytics.LackHardCoinEvent;
using static Billable.Firm.Core.Analytics.ProgressionEvent;
using static Billable.Firm.Core.Analytics.SpendHardCoinEvent;

namespace Billable.Firm.Menus.Construction;

/// <summary>
/// How every room screen reads a room and acts on it. This part builds: who takes the job, and how it is hurried.
/// </summary>
public sealed partial class UIZonesAdapter
{
    private const string Builder = BonusWorkerModuleConstants.BONUS_TYPE_BUILDER;

    [Inject] private readonly ZodUISystem _ui = null!;
    [Inject] private readonly IZonesSystem _zones = null!;
    [Inject] private readonly ICurrencyService _currencies = null!;
    [Inject] private readonly ITimeToGemsService _timeToGems = null!;
    [Inject] private readonly PurchasesService _purchases = null!;
    [Inject] private readonly IZoneCanLevelUpService _levelUpRule = null!;
    [Inject] private readonly IBuildersService _builders = null!;
    [Inject] private readonly IBonusWorkersService _bonusWorkers = null!;
    [Inject] private readonly BuildFinishWaitPopupDataService _buildersBusy = null!;
    [Inject] private readonly UIProgressTimeReducerUseCases _timeReducer = null!;
    [Inject] private readonly IGameplayEventsListener _gameplayEvents = null!;
    [Inject] private readonly IAnalyticsProvider _analytics = null!;
    [Inject] private readonly RoomProgress _progress = null!;

    public bool CanShowLevelUp(ZodZoneController zone) => _levelUpRule.ZoneMeetRequirementsToLevelUp(zone);

    /// <summary>
    /// A next level that takes no time needs no builder, and LevelUpZone then skips the search for
    /// one.
    /// </summary>
    public bool ZoneNeedBuildersToBuild(ZodZoneController zone) => GetBuildDuration(zone) > 0;

    /// <summary>Of the room's next level.</summary>
    public float GetBuildDuration(ZodZoneController zone) => zone.Model.GetBuildDuration(zone.Model.Level + 1);

    /// <summary>
    /// With a duration of 100 seconds and 25 left this gives 1 - 25 / 100 = 0.75. A duration of
    /// zero counts as complete, which also avoids dividing by zero.
    /// </summary>
    public float GetBuildProgress(ZodZoneController zone) =>
        GetBuildDuration(zone) is > 0 and var duration ? 1 - (zone.Build.RemainingTime / duration) : 1;

    /// <summary>
    /// MinBy returns null when no room is building, so callers must be ready for null.
    /// </summary>
    public ZodZoneController? GetFirstZoneToFinishBuilding() =>
        _zones.Find<ZodZoneController>(room => room.Build.IsBuilding).MinBy(room => room.Build.RemainingTime);

    public int GetInstantBuildGemsCost(ZodZoneController zone) => _timeToGems.GetGemsCost(zone.Build.RemainingTime);

    /// <summary>
    /// A bonus builder goes before the firm's own teams. With nobody free, a popup offers to finish the nearest build.
    /// </summary>
    public void LevelUpZone(ZodZoneController zone)
    {
        if (!ZoneNeedBuildersToBuild(zone))
        {
            PayAndLevelUpZone(zone);
        }
        else if (_bonusWorkers.CountAvailableBonusWorkers(Builder) > 0)
        {
            // Payment comes first, so a refused payment leaves the bonus worker free for another
            // room.
            if (PayAndLevelUpZone(zone))
                _bonusWorkers.TryPutBonusWorkerToWork(_bonusWorkers.GetBonusWorkerAvailable(Builder), zone.Model.Id);
        }
        else if (_builders.ThereIsAnyIdle)
        {
            if (PayAndLevelUpZone(zone))
                _builders.PutToWork(_builders.AnyIdle, zone);
        }
        else
        {
            _progress.Report(zone, zone.Model.Level, eProgressionEvent.BLOCKED, _builders.Builders.Count);
            // BuildFinishWaitPopupDataService.SetUp throws when nothing is being built, so the
            // popup is shown only when there is a build to offer.
            if (GetFirstZoneToFinishBuilding() is not null)
                _ui.FinishWaitPopupController.Show(_buildersBusy);
        }
    }

    /// <summary>Salaries can take the money between a button's last check and its click, so the payment decides.</summary>
    public bool PayAndLevelUpZone(ZodZoneController zone)
    {
        // The order matters: || stops at the first true, so money is taken only when the room is
        // neither building nor at its top level. SpendAmount has to stay last, because once it
        // succeeds the money is gone.
        if (zone.Build.IsBuilding || zone.IsAtMaxLevel
            || !_currencies.MoneyController.SpendAmount(zone.GetBuildMoneyCost(zone.Model.Level + 1), "Build", zone.Model.Id))
        {
            return false;
        }

        zone.Build.LevelUp();
        _gameplayEvents.OnZoneUpgradeStarted(zone);
        return true;
    }

    public void PurchaseInstantBuild(ZodZoneController zone, Action? onSuccess = null)
    {
        // Price and level are read before the purchase, because OnPaid runs after it, when the
        // remaining time and the level may have changed. The reports must describe the build as it
        // was when the player paid.
        var price = GetInstantBuildGemsCost(zone);
var fromLevel = zone.Model.Level;
var gems = _currencies.GemsController;
        var itemId = RoomProgress.IdOf(zone, fromLevel);
var isFirstBuild = fromLevel == ZoneModel.NOT_BUILT_LEVEL;
        // This only reports the shortage. The purchase call still follows, and it alone decides
        // whether OnPaid runs.
        if (!gems.CanAffordPremiumPrice(price))
        {
            var type = isFirstBuild ? eLackHardCoinType.SKIP_BUILD : eLackHardCoinType.SKIP_UPGRADE;
            _analytics.SendEvent(new LackHardCoinEvent(type, itemId, gems.GetPremiumAmount()));
        }

        _purchases.SpendPremiumCurrency(CurrencyService.GEMS_CURRENCY, price, "FinishBuild", zone.Model.Id, OnPaid);

        // Runs once the gems are spent. If the build has already ended there is nothing left to
        // finish, so the menus are just refreshed; the spending is reported and onSuccess called
        // in either case.
        void OnPaid()
        {
            // The build may have run out while the server was asked.
            if (zone.Build.IsBuilding)
                zone.Build.FinishBuildingProcess();
            else
                RefreshMenusOnBuildFinished(zone);
            _analytics.SendEvent(
                new SpendHardCoinEvent(isFirstBuild ? eSpendHardCoinType.SKIP_BUILD : eSpendHardCoinType.SKIP_UPGRADE, itemId,
                    price));
            _progress.Report(zone, fromLevel, eProgressionEvent.ACCELERATE);
            onSuccess?.Invoke();
        }
    }

    /// <summary>Takes one video's worth of time off the running build.</summary>
    public void ReduceBuildTime(ZodZoneController zone)
    {
        // The cast drops the fraction, so 90.7 seconds left is passed on as 90. A reduction of
        // zero or less leaves the build untouched.
        if (_timeReducer.GetReductionTime((int)zone.Build.RemainingTime) is > 0 and var seconds)
            zone.ForceTick(seconds);
    }

    /// <summary>
    /// Also called from PurchaseInstantBuild when the build ended before the payment went through.
    /// Only a vault touches the header's money; the menus are refreshed for every kind of room.
    /// </summary>
    public void RefreshMenusOnBuildFinished(ZoneController zone)
    {
        if (zone.Model.Template.ZoneType == ZodZonesConstants.VAULT_TYPE)
            _ui.Header.RefreshMoney();
        _ui.BuildMenuController.TryRefresh();
        _ui.OfficeRoomMenuController.TryRefresh();
        _ui.ReceptionMenuController.TryRefresh();
        _ui.ReceptionBoothMenuController.TryRefresh();
        _ui.ManagementRoomMenuController.TryRefresh();
        _ui.MainMenu.Refresh();
    }

    /// <summary>
    /// Does not ask whether the vault is built, so an unbuilt one can be returned; null means that
    /// no such room was found.
    /// </summary>
    public ZodZoneController? GetVaultController() =>
        _zones.FindFirst<ZodZoneController>(room => room.ZoneType == ZodZonesConstants.VAULT_TYPE);

    public double GetVaultCapacity() => _currencies.MoneyController.CapacityService.CurrencyCapacity;

    public double GetNextVaultCapacity() => _currencies.MoneyController.CapacityService.NextCurrencyCapacity;
}
