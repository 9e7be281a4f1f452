/*
 * Gives the room screens one place to read zones and to act on them, by forwarding to the zone,
 * currency, builder, investigation and text services. It keeps no state of its own, so each answer
 * reflects the services at the time of the call. LevelUpZone pays for a level and assigns a
 * builder, while PurchaseInstantBuild and ReduceBuildTime shorten a build that is running. The
 * requirement methods answer whether the next level is allowed and name the first thing that
 * stands in its way.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Economy.GemPrices;
using Billable.Firm.LiveOps.Purchases;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Progression.Builders;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.TimeReduction;
using Billable.Firm.Reporting;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Construction;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.Events;
using Billable.Firm.Rooms.Statistics;
using Billable.Firm.Rooms.StorageRooms;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Firm.Ui.Menus.Investigations;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Buildings;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Ui;
using Billable.Modules.Zones;
using static Billable.Firm.Reporting.LackHardCoinEvent;
using static Billable.Firm.Reporting.ProgressionEvent;
using static Billable.Firm.Reporting.SpendHardCoinEvent;
using static Billable.Firm.Rooms.ZodZonesConstants;
using Kind = Billable.Firm.Rooms.Deliveries.eDocumentsToRetrieve;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>How every room screen reads a room and acts on it: its texts, its requirements, building it and hurrying that.</summary>
public sealed class UIZonesAdapter
{
    private const string Builder = BonusWorkerModuleConstants.BONUS_TYPE_BUILDER;
    /// <summary>
    /// Ending of the text keys for requirements. The other ending in use is LONG.
    /// </summary>
    private const string Short = "SHORT";

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly ICurrencyService _currencies = null!;

    [Inject]
    private readonly ITimeToGemsService _timeToGems = null!;

    [Inject]
    private readonly PurchasesService _purchases = null!;

    [Inject]
    private readonly IZoneCanLevelUpService _levelUpRule = null!;

    [Inject]
    private readonly LevelPurchase _levels = null!;

    [Inject]
    private readonly IBuildersService _builders = null!;

    [Inject]
    private readonly IBonusWorkersService _bonusWorkers = null!;

    [Inject]
    private readonly BuildFinishWaitPopupDataService _buildersBusy = null!;

    [Inject]
    private readonly UIProgressTimeReducerUseCases _timeReducer = null!;

    [Inject]
    private readonly IAnalyticsProvider _analytics = null!;

    [Inject]
    private readonly RoomProgress _progress = null!;

    [Inject]
    private readonly IVendrelDependantDataProvider _ids = null!;

    [Inject]
    private readonly IInvestigationSystem _investigations = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    [Inject]
    private readonly IZoneDependenciesService _dependencies = null!;

    [Inject]
    private readonly IZonesStatsService _stats = null!;

    [Inject]
    private readonly UIInvestigationAdapter _research = null!;

    // Each building does its own research.
    private string DeliveryControlInvestigationId => _ids.GetIdByCurrentVendrel("DELIVERY_CONTROL");

    /// <summary>
    /// Covers the level-up rule alone. Dependencies are a separate question, answered by
    /// AreZoneDependenciesMet, and ExtendButtonWidget asks both before it enables its button.
    /// </summary>
    public bool CanShowLevelUp(ZodZoneController zone) => _levelUpRule.ZoneMeetRequirementsToLevelUp(zone);

    /// <summary>
    /// A next level with a duration of 0 needs no builder, and LevelUpZone then buys it without
    /// looking for one.
    /// </summary>
    public bool ZoneNeedBuildersToBuild(ZodZoneController zone) => GetBuildDuration(zone) > 0;

    /// <summary>Of the room's next level.</summary>
    public float GetBuildDuration(ZodZoneController zone) => zone.Model.GetBuildDuration(zone.Model.Level + 1);

    /// <summary>
    /// With 50 of 200 seconds left this gives 1 - 50 / 200 = 0.75. A duration of 0 counts as
    /// complete, which also avoids dividing by zero.
    /// </summary>
    public float GetBuildProgress(ZodZoneController zone) =>
        GetBuildDuration(zone) is > 0 and var duration ? 1 - (zone.Build.RemainingTime / duration) : 1;

    /// <summary>The next build to free its builder. A paused one has none.</summary>
    public ZodZoneController? GetFirstZoneToFinishBuilding() =>
        _zones
            .Find<ZodZoneController>(room => room.Build is { IsBuilding: true, IsPaused: false })
            .MinBy(room => room.Build.RemainingTime);

    /// <summary>
    /// Depends on the time left, so the price can change between two calls. PurchaseInstantBuild
    /// reads it once and uses that figure throughout.
    /// </summary>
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
            // Payment comes first, and the builder is assigned only if it succeeds. The other way
            // round, a failed purchase would leave a builder occupied with nothing to build. The
            // firm's own teams below follow the same order.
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
            // The blocked attempt is reported even if no popup follows. The popup needs an
            // unpaused build to offer, so when all running builds are paused nothing opens.
            _progress.Report(zone, zone.Model.Level, eProgressionEvent.BLOCKED, _builders.Builders.Count);
            if (GetFirstZoneToFinishBuilding() is not null)
                _ui.FinishWaitPopupController.Show(_buildersBusy);
        }
    }

    /// <summary>
    /// Returns whether the purchase went through. It neither looks for a builder nor assigns one,
    /// so callers that need one should go through LevelUpZone.
    /// </summary>
    public bool PayAndLevelUpZone(ZodZoneController zone) => _levels.TryBuy(zone);

    public void PurchaseInstantBuild(ZodZoneController zone, Action? onSuccess = null)
    {
        // Price and level are taken now because OnPaid runs later, when the build may have ended
        // and the level may have risen. The reports have to describe the level from which the
        // build started.
        var price = GetInstantBuildGemsCost(zone);
        var fromLevel = zone.Model.Level;
        var gems = _currencies.GemsController;
        var itemId = RoomProgress.IdOf(zone, fromLevel);
        var isFirstBuild = fromLevel == ZoneModel.NOT_BUILT_LEVEL;
        // Too few gems are only reported here. The request below is made all the same, and what
        // happens next is up to PurchasesService.
        if (!gems.CanAffordPremiumPrice(price))
        {
            var type = isFirstBuild ? eLackHardCoinType.SKIP_BUILD : eLackHardCoinType.SKIP_UPGRADE;
            _analytics.SendEvent(new LackHardCoinEvent(type, itemId, gems.GetPremiumAmount()));
        }

        _purchases.SpendPremiumCurrency(CurrencyService.GEMS_CURRENCY, price, "FinishBuild", zone.Model.Id, OnPaid);

        // Runs once the payment has gone through. If the build is over by then, the menus are
        // refreshed instead of finishing it again. The spending is reported in both cases, and
        // onSuccess comes last so that the caller acts after the build has been dealt with.
        void OnPaid()
        {
            // The build may have run out while the server was asked.
            if (zone.Build.IsBuilding)
                zone.Build.FinishBuildingProcess();
            else
                RefreshMenusOnBuildFinished(zone);
            _analytics.SendEvent(
                new SpendHardCoinEvent(
                    isFirstBuild ? eSpendHardCoinType.SKIP_BUILD : eSpendHardCoinType.SKIP_UPGRADE,
                    itemId,
                    price
                )
            );
            _progress.Report(zone, fromLevel, eProgressionEvent.ACCELERATE);
            onSuccess?.Invoke();
        }
    }

    /// <summary>Takes one video's worth of time off the running build.</summary>
    public void ReduceBuildTime(ZodZoneController zone)
    {
        // The cast drops the fraction, so 59.8 seconds left are passed on as 59. If the reducer
        // answers 0, the zone is not ticked at all.
        if (_timeReducer.GetReductionTime((int)zone.Build.RemainingTime) is > 0 and var seconds)
            zone.ForceTick(seconds);
    }

    public void RefreshMenusOnBuildFinished(ZoneController zone)
    {
        // The money display is refreshed only for a vault; the menus below are refreshed for each
        // finished room.
        if (zone.Model.Template.ZoneType == VAULT_TYPE)
            _ui.Header.RefreshMoney();
        _ui.RefreshMenus();
        _ui.MainMenu.Refresh();
    }

    public ZodZoneController? GetVaultController() => _zones.FindFirst<ZodZoneController>(room => room.ZoneType == VAULT_TYPE);

    /// <summary>
    /// Read from the money currency's capacity service, not from the vault room, so no vault
    /// controller is needed.
    /// </summary>
    public double GetVaultCapacity() => _currencies.MoneyController.CapacityService.CurrencyCapacity;

    public double GetNextVaultCapacity() => _currencies.MoneyController.CapacityService.NextCurrencyCapacity;

    /// <summary>
    /// Showing the kind of document needs a built archive storage room, whereas choosing it needs
    /// the delivery control investigation. One can therefore be true without the other.
    /// </summary>
    public bool DeliveryBoothCanShowDocumentToRetrieve(DeliveryBoothController booth) =>
        booth.IsBuilt && IsAvailable(Kind.ARCHIVE);

    public bool DeliveryBoothCanUseChooseDocumentToRetrieve(DeliveryBoothController booth) =>
        booth.IsBuilt && _investigations.IsInvestigationUnlocked(DeliveryControlInvestigationId);

    public string GetAlertMessageForDeliveryControlInvestigation() =>
        GetInvestigationDependencyTextFromInvestigationId(Short, DeliveryControlInvestigationId);

    /// <summary>Steps round the kinds whose storage room is built.</summary>
    public void ChangeDocumentToRetrieve(DeliveryBoothController booth, bool forward)
    {
        // Keeps the order of the enum's values. ALL is available without any storage room, so the
        // array is not empty and the modulo below has a length of at least 1.
        var kinds = Array.FindAll(Enum.GetValues<Kind>(), IsAvailable);
        var model = ModelOf(booth);
        // A current kind that is not available gives -1, which is raised to 0 so that stepping
        // starts from the first available kind.
        var current = Math.Max(Array.IndexOf(kinds, model.DocumentsToRetrieve), 0);
        // Mod has to wrap negative numbers. With three kinds, a step back from index 0 gives -1
        // and must land on 2, whereas the % operator would leave -1 and fail as an index.
        model.DocumentsToRetrieve = kinds[(current + (forward ? 1 : -1)).Mod(kinds.Length)];
    }

    /// <summary>
    /// The resource name is built in lower case, so ARCHIVE becomes icon_resource_archive, and the
    /// string is then converted to a Sprite.
    /// </summary>
    public Sprite GetDeliveryBoothDocumentToRetrieveSprite(DeliveryBoothController booth) =>
        $"icon_resource_{ModelOf(booth).DocumentsToRetrieve}".ToLowerInvariant();

    public string GetDeliveryBoothDocumentToRetrieveLocalization(DeliveryBoothController booth) =>
        _texts.Get($"UI_DELIVERY_BOOTH_RETRIEVE_{ModelOf(booth).DocumentsToRetrieve}", TextSheets.Ui);

    public string GetZoneName(ZodZoneController zone) => zone.ZodModel.Name;

    public string GetZoneDescription(ZodZoneController zone) => zone.ZodModel.Description;

    public string GetZoneIcon(ZodZoneController zone) => zone.ZodModel.ZodStaticModel.ZoneIcon;

    public Sprite GetZoneHeaderIcon(ZodZoneController zone) => GetZoneIcon(zone);

    /// <summary>
    /// Takes the icon of the next level, not of the present one: a room at level 2 shows the icon
    /// for level 3.
    /// </summary>
    public Sprite GetZoneBuildIcon(ZodZoneController zone) => zone.ZodModel.GetBuildIcon(zone.Model.Level + 1);

    public string GetZoneCurrentLevelLabel(ZodZoneController zone) =>
        _texts.Format("UI_LEVEL_X", TextSheets.Ui, zone.Model.Level);

    public string GetZoneNextLevelLabel(ZodZoneController zone) =>
        _texts.Format("UI_LEVEL_X", TextSheets.Ui, zone.Model.Level + 1);

    public IReadOnlyList<StatModel> GetZoneStats(ZodZoneController zone) => _stats.GetStatsForZone(zone);

    /// <summary>
    /// Vault capacity matters only for the first build, so a built room skips that check. The other
    /// dependencies have to be met in both cases.
    /// </summary>
    public bool AreZoneDependenciesMet(ZodZoneController zone) =>
        (zone.IsBuilt || _dependencies.IsVaultCapacityEnough(zone, out _)) && _dependencies.AreAllDependenciesMet(zone);

    public string GetZoneDependencyTextLong(ZodZoneController zone) => FirstUnmetRequirement(zone, "LONG");

    public string GetZoneDependencyTextShort(ZodZoneController zone) => FirstUnmetRequirement(zone, Short);

    public string GetInvestigationDependencyTextFromInvestigationId(string suffix, string investigationId) =>
        _texts.Format($"UI_DEPENDENCY_INVESTIGATION_{suffix}", TextSheets.Ui, InvestigationName(investigationId));

    /// <summary>What to do about a room without which documents cannot come.</summary>
    public string GetIdleRoomAdvice(ZodZoneController room)
    {
        // The order of the arms matters: a built room that is also building its next level takes
        // the first one, and only a room under its first construction is announced as coming.
        var key = room switch
        {
            { IsBuilt: true } => "UI_DOCUMENTS_NOBODY",
            { Build.IsBuilding: true } => "UI_DOCUMENTS_ROOM_COMING",
            _ => "UI_DOCUMENTS_NO_ROOM",
        };
        return _texts.Format(key, TextSheets.Ui, GetZoneName(room));
    }

    /// <summary>
    /// Works only for a booth whose model is a DeliveryBoothModel; another type makes the cast
    /// throw.
    /// </summary>
    private static DeliveryBoothModel ModelOf(DeliveryBoothController booth) => (DeliveryBoothModel)booth.Model;

    /// <summary>
    /// Each storage kind needs its own room. ALL needs none, and a value not listed here is
    /// unavailable.
    /// </summary>
    private bool IsAvailable(Kind kind) =>
        kind switch
        {
            Kind.PARALEGAL => HasStorage(PARALEGAL_STORAGE_TYPE),
            Kind.ARCHIVE => HasStorage(ARCHIVE_STORAGE_TYPE),
            Kind.DETECTIVE => HasStorage(DETECTIVE_STORAGE_TYPE),
            _ => kind == Kind.ALL,
        };

    /// <summary>
    /// The room has to be built; a storage room still under its first construction does not count.
    /// </summary>
    private bool HasStorage(string zoneType) =>
        _zones.FindFirst<StorageRoomController>(room => room.IsBuilt && room.ZoneType == zoneType) is not null;

    /// <summary>
    /// Falls back to the bare id when the investigation is not found, so the requirement text still
    /// has something to name.
    /// </summary>
    private string InvestigationName(string id) =>
        _investigations.Find(id) is { } found ? _research.GetInvestigationName(found) : id;

    /// <summary>
    /// Returns one text only, checking the investigation first, then the required room, then the
    /// vault. Fixing the first can therefore bring up the next. An empty string means that none of
    /// these checks found anything to say.
    /// </summary>
    private string FirstUnmetRequirement(ZodZoneController zone, string suffix)
    {
        var model = zone.ZodModel;
        var next = zone.Model.Level + 1;
        if (!_dependencies.AreInvestigationDependenciesMet(zone))
            return GetInvestigationDependencyTextFromInvestigationId(suffix, model.GetInvestigationRequired(next));
        // A required room that exists but is not built gets the text for a missing room, which
        // ignores the suffix. If the id leads to no ZodZoneController, the method goes on to the
        // vault check.
        if (!_dependencies.AreZoneDependenciesMet(zone) && _zones.Find(model.GetZoneRequired(next)) is ZodZoneController required)
            return required.IsBuilt
                ? _texts.Format(
                    $"UI_DEPENDENCY_ZONE_{suffix}",
                    TextSheets.Ui,
                    required.ZodModel.Name,
                    model.GetZoneLevelRequired(next)
                )
                : _research.DescribeMissing(required);
        // The last branch is reached only when the capacity check ran and failed, so vaultLevel
        // has been set by then. For a built room the check is skipped and the text is empty.
        return zone.IsBuilt || _dependencies.IsVaultCapacityEnough(zone, out var vaultLevel)
            ? ""
            : _texts.Format($"UI_DEPENDENCY_VAULT_{suffix}", TextSheets.Ui, vaultLevel);
    }
}
