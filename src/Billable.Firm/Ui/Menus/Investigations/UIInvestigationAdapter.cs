/*
 * Sits between the research screens and the services for investigations, requirements, currencies
 * and purchases. It builds text keys and icons, decides what is listed, says what an investigation
 * still waits for, and starts one or finishes it for gems. Two tests must be kept apart: IsListed
 * looks only at reputation and zones and decides what is visible, while CanBeInvestigated,
 * together with a free investigator, decides what is counted as ready to start. The class stores
 * no progress of its own, so each answer reflects the state at the time of the call.
 */
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Economy.GemPrices;
using Billable.Firm.LiveOps.Purchases;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Reporting;
using Billable.Firm.Rooms;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Formatting;
using Billable.Modules.Zones;

namespace Billable.Firm.Ui.Menus.Investigations;

/// <summary>What the research screens read of an investigation, and the ways they start and finish one.</summary>
public sealed class UIInvestigationAdapter(
    IInvestigationSystem investigations,
    IInvestigationRequirementsService requirements,
    IZonesSystem zones,
    InvestigationsSettings settings,
    IBonusWorkersService bonusWorkers,
    ICurrencyService currencies,
    ITimeToGemsService timeToGems,
    PurchasesService purchases,
    IAnalyticsProvider analytics,
    AnalyticToolsService analyticTools,
    Localizer texts
)
{
    public const string INVESTIGATIONS_LANGUAGE_SHEET = "INVESTIGATIONS";

    /// <summary>
    /// Shared by the full time and the time left, so both are formatted alike.
    /// </summary>
    private const int TimeUnits = 2;

    public void StartInvestigation(InvestigationController investigation) => investigation.StartInvestigation();

    /// <summary>
    /// Priced on the time left and worked out on each call, so the figure can change while an
    /// investigation runs.
    /// </summary>
    public int GetInstantFinishGemCost(InvestigationController investigation) =>
        timeToGems.GetGemsCost(investigation.Model.UnlockTimeLeft);

    public void PurchaseInstantFinish(InvestigationController investigation, Action? onFinish = null)
    {
        var id = investigation.Model.Id;
        // Read once, so the affordability check, the charge and the analytics event all use the
        // same figure even though the time left goes on changing.
        var price = GetInstantFinishGemCost(investigation);
        var gems = currencies.GemsController;
        // This only reports the shortfall. The purchase is requested either way, and what depends
        // on payment stays in the callback.
        if (!gems.CanAffordPremiumPrice(price))
            analytics.SendEvent(
                new LackHardCoinEvent(LackHardCoinEvent.eLackHardCoinType.SKIP_INVESTIGATION, id, gems.GetPremiumAmount())
            );

        purchases.SpendPremiumCurrency(
            CurrencyService.GEMS_CURRENCY,
            price,
            "FinishInvestigation",
            id,
            () =>
            {
                // The investigation is finished before onFinish runs, so a caller that refreshes
                // its screen there reads the new state.
                investigation.FinishInvestigation();
                analytics.SendEvent(new SpendHardCoinEvent(SpendHardCoinEvent.eSpendHardCoinType.SKIP_INVESTIGATION, id, price));
                analytics.SendEvent(
                    new ProgressionEvent(
                        ProgressionEvent.eProgressionItem.INVESTIGATION,
                        id,
                        analyticTools.GetTimeInHoursFromRegister(),
                        ProgressionEvent.eProgressionEvent.ACCELERATE
                    )
                );
                onFinish?.Invoke();
            }
        );
    }

    /// <summary>
    /// Uses the same list as the menu, so a tab is shown exactly when its type has something
    /// listed, finished projects included.
    /// </summary>
    public bool IsAnyInvestigationOfTypeAvailable(eInvestigationType type) => GetAvailableInvestigationsOfType(type).Count > 0;

    /// <summary>
    /// The reverse of the listing test for the same type. With ShowAllInvestigations on, everything
    /// is listed and this is false for each type.
    /// </summary>
    public bool IsAnyInvestigationOfTypeToCome(eInvestigationType type) =>
        investigations.FindAll(item => item.Model.StaticModel is var row && row.Type == type && !IsListed(row)).Count > 0;

    /// <summary>Those that the menu lists: their reputation and rooms are there, whatever else they lack.</summary>
    public List<InvestigationController> GetAvailableInvestigationsOfType(eInvestigationType type, string? subType = null) =>
        investigations.FindAll(item =>
            item.Model.StaticModel is var row && row.Type == type && (subType is null || row.Subtype == subType) && IsListed(row)
        );

    public string GetInvestigationName(InvestigationController investigation) =>
        texts.Get($"IN_{investigation.Model.Id}_NAME", INVESTIGATIONS_LANGUAGE_SHEET);

    /// <summary>
    /// The text is given StatisticValue as its format argument, so a translation can place the
    /// number where its grammar needs it.
    /// </summary>
    public string GetInvestigationDescription(InvestigationController investigation) =>
        texts.Format(
            $"IN_{investigation.Model.Id}_DESC",
            INVESTIGATIONS_LANGUAGE_SHEET,
            investigation.Model.StaticModel.StatisticValue
        );

    public Sprite GetInvestigationIcon(InvestigationController investigation) => new(investigation.Model.StaticModel.IconName);

    /// <summary>
    /// Ask this before GetInvestigationSecondaryIcon, which builds a sprite from the name without
    /// checking that there is one.
    /// </summary>
    public bool HasSecondaryIcon(InvestigationController investigation) =>
        !string.IsNullOrEmpty(investigation.Model.StaticModel.SecondaryIconName);

    public Sprite GetInvestigationSecondaryIcon(InvestigationController investigation) =>
        new(investigation.Model.StaticModel.SecondaryIconName);

    public string GetInvestigationTimeString(InvestigationController investigation) =>
        Readable(investigation.Model.StaticModel.UnlockTime);

    /// <summary>
    /// Falls back to the full duration when it is not running, so the label has a time to show
    /// before the start too.
    /// </summary>
    public string GetInvestigationTimeLeftString(InvestigationController investigation) =>
        investigation.Model.InProgress ? Readable(investigation.Model.UnlockTimeLeft) : GetInvestigationTimeString(investigation);

    /// <summary>1 for one that is not running, whether or not it ever ran.</summary>
    public float GetInvestigationProgress(InvestigationController investigation) =>
        investigation.Model is { IsUnlocked: false, InProgress: true } model
            ? 1 - (model.UnlockTimeLeft / model.StaticModel.UnlockTime)
            : 1;

    /// <summary>
    /// The icon name takes the enum member in lower case, while the text key below keeps its case,
    /// so renaming a member changes both lookups.
    /// </summary>
    public Sprite GetInvestigationTypeIcon(eInvestigationType type) => new($"icon_tab_{type.ToString().ToLowerInvariant()}");

    public string GetInvestigationTypeNameKey(eInvestigationType type) => $"IN_TYPE_{type}_NAME";

    /// <summary>
    /// The first thing besides money that it waits for; empty when there is none. The tree lists no investigation that lacks a
    /// room or reputation, but a solve button can lead to one.
    /// </summary>
    public string GetInvestigationRequirementShort(InvestigationController investigation)
    {
        var row = investigation.Model.StaticModel;
        // The order sets which reason the player sees: an unfinished parent first, then an unbuilt
        // zone, then reputation. If all three are missing, only the parent is named.
        if (GetFirstParentLocked(investigation) is { } parent)
            return texts.Format("UI_DEPENDENCY_INVESTIGATION_SHORT", TextSheets.Ui, GetInvestigationName(parent));
        // OfType drops nulls and zones of other kinds, so only a ZodZoneController that is not
        // built can be reported here.
        if (row.ZonesRequired.Select(zones.Find).OfType<ZodZoneController>().FirstOrDefault(room => !room.IsBuilt) is { } missing)
            return DescribeMissing(missing);
        // The level is shown one higher than it is stored: a requirement of 4 reads as 5.
        return requirements.IsReputationDependencyMet(row.RequiredReputationLevel)
            ? ""
            : texts.Format("UI_RESEARCH_NEEDS_REPUTATION", TextSheets.Ui, row.RequiredReputationLevel + 1);
    }

    /// <summary>A station says which room it belongs to, since the player may not have met that room yet.</summary>
    public string DescribeMissing(ZodZoneController missing) =>
        missing.Hierarchy.ParentZone is ZodZoneController room
            ? texts.Format("UI_RESEARCH_NEEDS_STATION", TextSheets.Ui, missing.ZodModel.Name, room.ZodModel.Name)
            : texts.Format("UI_RESEARCH_NEEDS_ROOM", TextSheets.Ui, missing.ZodModel.Name);

    /// <summary>
    /// True as well for an investigation without parents, since there is then none left to find.
    /// </summary>
    public bool AreParentsUnlocked(InvestigationController investigation) => GetFirstParentLocked(investigation) is null;

    public InvestigationController? GetFirstParentLocked(InvestigationController investigation) =>
        investigation.Parents.FirstOrDefault(parent => !parent.Model.IsUnlocked);

    /// <summary>One that occupies an investigator, as a paused one does not.</summary>
    public InvestigationController? GetFirstInvestigationInProgress() =>
        investigations.FindFirst(item => item.Model is { InProgress: true, IsPaused: false });

    public bool AreFreeInvestigators() => bonusWorkers.IsAnyoneFree(BonusWorkerModuleConstants.BONUS_TYPE_RESEARCHER);

    /// <summary>
    /// Also false when no investigator is free, because the count below is then 0 whatever the
    /// player could pay for.
    /// </summary>
    public bool CanAffordAnyInvestigation() => GetAvailableInvestigations() > 0;

    /// <summary>How many could be started now, of one type or of any.</summary>
    public int GetAvailableInvestigations(eInvestigationType? type = null) =>
        AreFreeInvestigators()
            ? investigations
                .FindAll(item => (type is null || item.Model.StaticModel.Type == type) && item.CanBeInvestigated())
                .Count
            : 0;

    private string Readable(float seconds) => seconds.ToShortReadableTime(texts, TimeUnits);

    /// <summary>
    /// Parents and money are not looked at, so a listed investigation may still be impossible to
    /// start. The setting bypasses both checks.
    /// </summary>
    private bool IsListed(InvestigationStaticModel row) =>
        settings.ShowAllInvestigations
        || (
            requirements.IsReputationDependencyMet(row.RequiredReputationLevel)
            && requirements.AreZonesDependenciesMet(row.ZonesRequired)
        );
}
