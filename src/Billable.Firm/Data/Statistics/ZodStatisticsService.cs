/*
 * Turns game events into numbers in the statistics system, each under a key built from the event's
 * ids. Some keys hold a running count and are added to, others hold a state and are overwritten.
 * Elements and procedures are counted through AddInBuilding, under a key that depends on the
 * current building, while hires, cases and campaigns use one key for the whole firm. The keys are
 * stored with the save, so changing the form of one cuts it off from the counts collected so far.
 */
using Billable.Engine.Injection;
using Billable.Firm.Progression.Marketing;
using Billable.Firm.Rooms.Meetings;
using Billable.Firm.World.Buildings;
using Billable.Framework.GameData.Statistics;
using Billable.Modules.Cities;
using Billable.Modules.People;
using Billable.Modules.Zones;

namespace Billable.Firm.Data.Statistics;

/// <summary>Counts what the firm has achieved, under the keys that quests read.</summary>
public sealed class ZodStatisticsService
{
    public const string TOTAL_PROCEDURES_FINISHED_ID = "TOTAL_PROCEDURES_FINISHED";
    public const string SPECIAL_CASES_ID = "SPECIAL_CASES_WON";
    public const string TOTAL_CASES_ID = "TOTAL_CASES_WON";

    [Inject]
    private readonly IStatisticsSystem _statistics = null!;

    [Inject]
    private readonly IVendrelDependantDataProvider _ids = null!;

    [Inject]
    private readonly ICitySystem _cities = null!;

    /// <summary>
    /// Stores the level reached, not the number of upgrades, so a repeated call does no harm.
    /// </summary>
    public void OnZoneLevelUp(ZoneController zone) => _statistics.SetInt(zone.Model.Id, zone.Model.Level);

    public void OnEmployeeHired(PeopleController employee) => CountHire(employee);

    public void OnLawyerHired(PeopleController lawyer) => CountHire(lawyer);

    public void OnElementGenerated(string elementId, int amount) => AddInBuilding($"{elementId}_GENERATED", amount);

    public void OnElementDelivered(string elementId, int amount) => AddInBuilding($"{elementId}_DELIVERED", amount);

    /// <summary>
    /// Each procedure counts twice: a type "X" adds 1 to X_PROCEDURES_FINISHED and 1 to the total,
    /// both for the current building.
    /// </summary>
    public void OnProcedureFinished(string procedureType)
    {
        AddInBuilding($"{procedureType}_PROCEDURES_FINISHED", 1);
        AddInBuilding(TOTAL_PROCEDURES_FINISHED_ID, 1);
    }

    public void OnStarsOnOfficeChange(ZoneModel office, int stars) => _statistics.SetInt($"{office.Id}_STARS", stars);

    /// <summary>
    /// Set to 1 and not added to, since IsInvestigationFinished only asks whether the number is
    /// above zero.
    /// </summary>
    public void OnInvestigationFinished(string investigationId) => _statistics.SetInt($"RESEARCH_{investigationId}", 1);

    /// <summary>In any building, while the investigations themselves only know it of the loaded one.</summary>
    public bool IsInvestigationFinished(string investigationId) => _statistics.GetInt($"RESEARCH_{investigationId}") > 0;

    // Unlike the other keys, this one has a prefix in the first building too.
    public void OnSkillUsed() => _statistics.AddInt($"H{_cities.CurrentLoadedCity?.Model.Level:00}_GLOBAL_SKILLS_USED", 1);

    public void OnCaseCompleted(ZodCaseController legalCase)
    {
        // A special case is counted under its own key in place of the one for its type, so the
        // WIN_ counts leave special cases out. Both kinds enter the total below.
        _statistics.AddInt(
            legalCase is ZodSpecialCaseController ? SPECIAL_CASES_ID : $"WIN_{legalCase.Model.StaticModel.Type}",
            1
        );
        _statistics.AddInt(TOTAL_CASES_ID, 1);
    }

    public int GetSpecialCasesWon() => _statistics.GetInt(SPECIAL_CASES_ID);

    public void OnMarketingCampaignCreated(MarketingCampaignModel campaign) =>
        _statistics.AddInt($"LAUNCH_MARKETING_{campaign.ProcedureType}", 1);

    private void CountHire(PeopleController person) => _statistics.AddInt($"{person.Model.Template.Id}_HIRED", 1);

    /// <summary>
    /// The key is resolved at the moment of the event, so the amount goes to the building that is
    /// current then.
    /// </summary>
    private void AddInBuilding(string key, int amount) => _statistics.AddInt(_ids.GetIdByCurrentVendrel(key), amount);
}
