/*
 * Adds up bonuses from lawyers' attributes, counters, reputation upgrades, managers, video boosts
 * and the emergency booster. A public method names its ids, reads them through Attribute, Pair or
 * Global, which go to BonusTerms, and adds what the other services give. The sum is then shaped
 * for its use: added to 1 where a larger bonus raises the result, passed through Reduction or
 * Share where it lowers one, or rounded to a whole number. Sums are not cached; only the capacity
 * ids are kept here, and the office list in BonusTerms, which Initialize and Dispose drop.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Progression.ReputationUpgrades;
using Billable.Firm.Progression.Video;
using Billable.Firm.Rooms.Emergencies;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.World.Buildings;
using Billable.Modules.Zones;
using static Billable.Firm.Progression.Bonuses.ZodBonusesConstants;
using static Billable.Firm.Rooms.ZodZonesConstants;
using Perk = Billable.Firm.Progression.ReputationUpgrades.eReputationUpgradeType;
using Target = Billable.Firm.Progression.ReputationUpgrades.eReputationUpgradeTarget;

namespace Billable.Firm.Progression.Bonuses;

/// <summary>Answers how much faster, cheaper or roomier anything in the firm is. Every answer is worked out when asked.</summary>
public sealed class ZodBonusesService
{
    /// <summary>
    /// Caps what Reduction takes off, so its result stays at 0.1 or above and a time or price
    /// scaled by it cannot reach zero.
    /// </summary>
    public const float MAX_REDUCTION = 0.9f;

    [Inject]
    private readonly BonusTerms _terms = null!;

    [Inject]
    private readonly IManagerMultipliersService _managerMultipliers = null!;

    [Inject]
    private readonly IManagerService _managers = null!;

    [Inject]
    private readonly IVideoProfitsService _videoProfits = null!;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly IReputationUpgradesService _upgrades = null!;

    [Inject]
    private readonly IEmergenciesBoosterSystem _boosters = null!;

    [Inject]
    private readonly IVendrelDependantDataProvider _ids = null!;

    /// <summary>
    /// Capacity is asked for every frame, so the id for each zone type is built once and kept.
    /// </summary>
    private readonly Dictionary<string, string> _capacityIds = [];

    /// <summary>
    /// The office list belongs to the loaded building; keeping it would go on counting lawyers of
    /// rooms that are gone.
    /// </summary>
    public void Initialize() => _terms.ForgetOffices();

    public void Dispose() => _terms.ForgetOffices();

    /// <summary>
    /// The three procedures feed one shared multiplier. Bonuses of 0.1 for traffic and 0.2 for
    /// divorce alone give 1.3.
    /// </summary>
    public float GetClientCreationMultiplier() =>
        1
        + _terms.GetGlobalAttributeBonus(CLIENTS_SPEED)
        + GetClientsPerMinuteBonus("TRAFFIC")
        + GetClientsPerMinuteBonus("DIVORCE")
        + GetClientsPerMinuteBonus("HACKING")
        + Global(INVESTIGATION_CLIENT_CREATION_SPEED);

    /// <summary>
    /// Each source is rounded down by itself, so fractions from different sources never join: 0.6
    /// from lawyers and 0.6 from improvements take off no document.
    /// </summary>
    public int GetLessDocumentAmount(string documentId, string zoneId, string procedureType, bool applyImprovements) =>
        Floor(Attribute(GetLessDocumentsStat(documentId), zoneId))
        + (applyImprovements ? Floor(Pair(GetOfficeImprovementLessDocumentBonus(documentId), zoneId)) : 0)
        + Floor(Global(GetInvestigationLessDocumentBonus(documentId, procedureType)));

    /// <summary>
    /// The terms are added and not compounded: 0.2 from the lawyer and 0.5 from the global profits
    /// bonus give 1.7, not 1.8. Without applyImprovements the LAWYER_INCOME counters are left out,
    /// both the room's and the firm's.
    /// </summary>
    public float GetTotalProcedureProfitMultiplier(string procedureType, string zoneId, bool applyImprovements) =>
        1
        + Attribute(GetProfitStat(procedureType), zoneId)
        + Attribute(PROCEDURE_PROFIT, zoneId)
        + GetGlobalProfitsBonus()
        + (applyImprovements ? Pair(LAWYER_INCOME, zoneId) : 0)
        + Global(GetInvestigationProcedureProfitBonus(procedureType));

    public float GetTotalProcedureProfitAbsolute(string procedureType, string zoneId) =>
        Attribute(GetAbsoluteProfitStat(procedureType), zoneId);

    /// <summary>
    /// Shrinks as bonuses grow, so it acts as a factor on the time a procedure takes: a sum of 0.3
    /// gives 0.7.
    /// </summary>
    public float GetTotalProcedureSpeedMultiplier(string procedureType, string zoneId, bool applyImprovements) =>
        Reduction(
            Attribute(GetJobSpeedStat(procedureType), zoneId)
                + Attribute(PROCEDURE_SPEED, zoneId)
                + (applyImprovements ? OfficeWorkSpeed(zoneId) : 0)
                + Global(GetInvestigationLawyerWorkSpeedBonus(procedureType))
        );

    public float GetTotalQueueTimeOutMultiplier(string? procedureType, string zoneId, string zoneType)
    {
        // Without a procedure type, the general QUEUE_TIMEOUT attribute is dropped too, not just
        // the one for the procedure.
        var lawyers = string.IsNullOrEmpty(procedureType)
            ? 0
            : Attribute(QUEUE_TIMEOUT, zoneId) + Attribute(GetQueueTimeOutStat(procedureType), zoneId);
        // The reception's id passes through the provider before lookup, while the offices share
        // one fixed id. Other zone types add nothing of their own.
        var room = zoneType switch
        {
            RECEPTION_TYPE => Pair(_ids.GetIdByCurrentVendrel(WAITING_TIME_CLIENTS_RECEPTION), zoneId),
            TRAFFIC_TYPE or DIVORCE_TYPE or HACKING_TYPE or DENTIST_TYPE => Pair(WAITING_TIME_CLIENTS_OFFICE, zoneId),
            _ => 0,
        };
        return 1
            + lawyers
            + room
            + Global(INVESTIGATION_CUSTOMER_TIMEWAIT)
            + _upgrades.GetBonus(Perk.QUEUE_WAIT_TIME, Target.GLOBAL);
    }

    /// <summary>
    /// Grows with the bonuses, unlike the multipliers made by Reduction: a sum of 0.3 gives 1.3.
    /// </summary>
    public float GetTotalDeliverySpeedMultiplier(string zoneId) =>
        1
        + _terms.GetGlobalAttributeBonus(DELIVERY_SPEED)
        + Pair(DELIVERY_MOVEMENT_SPEED, zoneId)
        + Global(INVESTIGATION_WORK_SPEED_DELIVERY)
        + _upgrades.GetBonus(Perk.MOVEMENT_SPEED, Target.DELIVERY);

    /// <summary>
    /// The bare sum without a leading 1, so no bonuses give 0.
    /// </summary>
    public float GetTotalICUSpeedBonus(string zoneId) =>
        Pair(ICU_WORKER_SPEED, zoneId) + _upgrades.GetBonus(Perk.WORK_SPEED, Target.ICU);

    /// <summary>
    /// A booster that is present but not in the ACTIVE state counts for nothing, as does having
    /// none.
    /// </summary>
    public float GetEmergenciesBoosterSpeedBonus() =>
        _boosters.CurrentBooster is { State: eEmergenciesBoosterState.ACTIVE } booster ? booster.BoostBonus : 0;

    public float GetTotalAmbulanceSpeedBonus(string zoneId)
    {
        var bonus = GetEmergenciesBoosterSpeedBonus() + Pair(AMBULANCE_SPEED, zoneId);
        // A zone that is not an emergency parking spot leaves this null, which TargetOf turns into
        // UNKNOWN.
        var dispatcherType = (_zones.Find(zoneId) as EmergenciesParkingSpotController)?.Ambulance.DispatcherType;
        // An unknown dispatcher costs only the upgrade's part; the booster and the counters are
        // still returned after the error is logged.
        if (TargetOf(dispatcherType) is var target and not Target.UNKNOWN)
            return bonus + _upgrades.GetBonus(Perk.WORK_SPEED, target);
        Log.Error($"Unexpected dispatcher type: {dispatcherType}");
        return bonus;
    }

    public float GetICUInstantProcessChance(string zoneId) => Pair(ICU_INSTANT_JOB_CHANCE, zoneId);

    public float GetAmbulanceExtraPatientBonus(string zoneId) => Pair(AMBULANCE_EXTRA_PATIENT, zoneId);

    public float GetMarketingPriceMultiplier() => Reduction(Global(MARKETING_PRICE) + Global(INVESTIGATION_MARKETING_DISCOUNT));

    public float GetAdditionalPercentageProfitOnAssignClient(string procedureType, string zoneId) =>
        Attribute(ADDITIONAL_PROFIT_PROCEDURE, zoneId) + Global(GetInvestigationDepositBonus(procedureType));

    public float GetInstantJobChance(string procedureType, string zoneId) => Attribute(GetInstantJobStat(procedureType), zoneId);

    public float GetNoDocumentsChance(string zoneId) => Attribute(NO_DOCUMENTS, zoneId);

    public float GetDiscountUpgradeOfficeMultiplier(string procedureType, string zoneId) =>
        Reduction(Pair(GetDiscountUpgradesOfficeBonus(procedureType), zoneId));

    /// <summary>
    /// The discount itself, from 0 to 1, and not the factor left after it.
    /// </summary>
    public float GetInvestigationOfficeImprovementDiscount(string zoneType) =>
        Share(Global(GetInvestigationOfficeImprovementDiscountBonus(zoneType)));

    public float GetMarketingCampaignDurationMultiplier() => 1 + Global(INVESTIGATION_MARKETING_DURATION);

    /// <summary>A profits manager replaces the video boost; the two are never added.</summary>
    public float GetGlobalProfitsBonus() =>
        _managers.GetUnlockedManagerCountByType(ManagersService.PROFITS_TYPE) > 0
            ? _managerMultipliers.GetTotalProfitsMultiplier()
            : _videoProfits.GetProfitsBonus();

    /// <summary>
    /// Uses Share and not Reduction, so bonuses adding up to 1 or more bring the salary down to 0,
    /// without the floor of 0.1.
    /// </summary>
    public float GetOfficeLawyerLessSalaryMultiplier(string procedureType, string zoneId) =>
        1
        - Share(
            Pair(LAWYER_LESS_SALARY, zoneId)
                + Global(GetInvestigationLessSalaryBonus(procedureType))
                + _upgrades.GetBonus(Perk.SALARY, Target.GLOBAL)
        );

    public float GetReceptionWorkSpeedMultiplier(string zoneId) =>
        Reduction(
            Pair(RECEPTION_WORK_SPEED, zoneId)
                + Global(INVESTIGATION_WORK_SPEED_RECEPTION)
                + _upgrades.GetBonus(Perk.WORK_SPEED, Target.RECEPTION)
        );

    /// <summary>
    /// The attribute depends on the document being made, the counters only on the room and the
    /// firm.
    /// </summary>
    public float GetProductionWorkSpeedMultiplier(string zoneId, string documentId) =>
        Reduction(Attribute(GetJobSpeedStat(documentId), zoneId) + Pair(PRODUCTION_WORK_SPEED, zoneId));

    public float GetInstantaneousProductionBonus(string zoneId) => Pair(INSTANTANEOUS_PRODUCTION, zoneId);

    /// <summary>
    /// The upgrade is found by reading the procedure type as a target's name; a type with no such
    /// target is asked for as UNKNOWN.
    /// </summary>
    public float GetClientsPerMinuteBonus(string procedureType) =>
        _terms.GetGlobalAttributeBonus(GetClientsPerMinuteStat(procedureType))
        + _upgrades.GetBonus(Perk.MARKETING, TargetOf(procedureType));

    public int GetTotalStorageCapacityBonusAmount(string zoneId, string zoneType)
    {
        if (!_capacityIds.TryGetValue(zoneType, out var id))
        {
            id = GetInvestigationStorageCapacityBonus(zoneType);
            _capacityIds[zoneType] = id;
        }

        // The two parts are rounded up separately, so 0.2 from the counters and 0.2 from the
        // investigation add 2 places, not 1.
        return Ceiling(Pair(STORAGE_CAPACITY, zoneId)) + Ceiling(Global(id));
    }

    /// <summary>
    /// Zone types other than the reception and the ICU fall to the lawyer office's counter. The sum
    /// is rounded up, so 1.2 gives 2.
    /// </summary>
    public int GetUpgradeQueueBonus(string zoneId, string zoneType) =>
        Ceiling(
            zoneType switch
            {
                RECEPTION_TYPE => Pair(_ids.GetIdByCurrentVendrel(UPGRADE_QUEUE_RECEPTION), zoneId),
                ICU_TYPE => Pair(_ids.GetIdByCurrentVendrel(ICU_BEDS_COUNT), zoneId),
                _ => Pair(UPGRADE_QUEUE_LAWYER_OFFICE, zoneId),
            }
        );

    public float GetInvestigationDiscountBonus() => Share(Global(INVESTIGATION_DISCOUNT_INVESTIGATIONS));

    public float GetLawyerDraftRefreshMultiplier() => Reduction(Global(INVESTIGATION_DRAFT_UPDATE_TIME));

    public int GetLawyerDraftBonusCandidatesAmount() => Ceiling(Global(INVESTIGATION_QUANTITY_EMPLOYEES_DRAFT));

    public int GetMaxTrainableAttributes() => Floor(Global(INVESTIGATION_EMPLOYEES_TRAINING_LIMIT));

    public float GetTrainingDiscountBonus() => Global(INVESTIGATION_EMPLOYEES_TRAINING_DISCOUNT);

    /// <summary>
    /// Limited from above only: 0.25 gives 0.75 and 1.4 gives 0.1, while a negative sum gives more
    /// than 1.
    /// </summary>
    private static float Reduction(float sum) => 1 - Math.Min(sum, MAX_REDUCTION);

    private static float Share(float sum) => Math.Clamp(sum, 0, 1);

    private static int Floor(float value) => (int)MathF.Floor(value);

    private static int Ceiling(float value) => (int)MathF.Ceiling(value);

    /// <summary>
    /// Matching is case-sensitive, and null or an unmatched name gives UNKNOWN instead of throwing.
    /// </summary>
    private static Target TargetOf(string? name) => Enum.TryParse(name, out Target target) ? target : Target.UNKNOWN;

    /// <summary>
    /// Reputation upgrades add to this only when the zone is an office, since the target comes from
    /// the office's procedure type.
    /// </summary>
    private float OfficeWorkSpeed(string zoneId) =>
        Pair(LAWYER_WORK_SPEED, zoneId)
        + (
            _zones.Find(zoneId) is OfficeRoomController office
                ? _upgrades.GetBonus(Perk.WORK_SPEED, TargetOf(office.ProcedureType))
                : 0
        );

    private float Global(string id) => _terms.GetGlobalBonus(id);

    /// <summary>
    /// The room's counter plus the firm's under the same id: 0.1 and 0.2 give 0.3.
    /// </summary>
    private float Pair(string id, string zoneId) => _terms.GetBonusById(id, zoneId);

    /// <summary>
    /// Joins the local attribute of the lawyer in that zone with the global ones of lawyers in all
    /// built offices.
    /// </summary>
    private float Attribute(string stat, string zoneId) => _terms.GetAttributeBonus(stat, zoneId);
}
