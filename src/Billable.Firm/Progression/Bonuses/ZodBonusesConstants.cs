/*
 * Spells the ids under which bonuses are written and read, as fixed constants and as patterns
 * filled in with a procedure, document or zone type. ZodBonusesService passes them to BonusTerms,
 * which uses an id either as a lawyer's attribute or as a counter, prefixed with GLOBAL or a zone
 * id. Counters live in the saved statistics under that full name, so changing the text of an id
 * cuts it off from the values already stored.
 */
namespace Billable.Firm.Progression.Bonuses;

/// <summary>The ids of bonus counters and of lawyers' stats, as the design data spells them.</summary>
public static class ZodBonusesConstants
{
    public const string QUEUE_TIMEOUT = "QUEUE_TIMEOUT";
    public const string DELIVERY_SPEED = "DELIVERY_SPEED";
    public const string MARKETING_PRICE = "MARKETING_PRICE";
    public const string ADDITIONAL_PROFIT_PROCEDURE = "ADDITIONAL_PROFIT_PROCEDURE";
    public const string NO_DOCUMENTS = "NO_DOCUMENTS";
    public const string CLIENTS_SPEED = "CLIENTS_SPEED";
    public const string STORAGE_CAPACITY = "STORAGE_CAPACITY";
    public const string BUILD_ZONE = "BUILD_ZONE";
    public const string LAWYER_INCOME = "LAWYER_INCOME";
    public const string LAWYER_WORK_SPEED = "LAWYER_WORK_SPEED";
    public const string LAWYER_LESS_SALARY = "LAWYER_LESS_SALARY";
    public const string UPGRADE_QUEUE_LAWYER_OFFICE = "UPGRADE_QUEUE_LAWYER_OFFICE";
    public const string WAITING_TIME_CLIENTS_OFFICE = "WAITING_TIME_CLIENTS_OFFICE";
    public const string UPGRADE_QUEUE_RECEPTION = "UPGRADE_QUEUE_RECEPTION";
    public const string WAITING_TIME_CLIENTS_RECEPTION = "WAITING_TIME_CLIENTS_RECEPTION";
    public const string RECEPTION_WORK_SPEED = "RECEPTION_WORK_SPEED";
    public const string PRODUCTION_WORK_SPEED = "PRODUCTION_WORK_SPEED";
    public const string INSTANTANEOUS_PRODUCTION = "INSTANTANEOUS_PRODUCTION";
    public const string DELIVERY_MOVEMENT_SPEED = "DELIVERY_MOVEMENT_SPEED";
    public const string AMBULANCE_SPEED = "AMBULANCE_SPEED";
    public const string AMBULANCE_EXTRA_PATIENT = "AMBULANCE_EXTRA_PATIENT";
    public const string ICU_BEDS_COUNT = "ICU_BEDS_COUNT";
    /// <summary>
    /// The lookup uses the text and not the constant's name, so a room with id room7 has the
    /// counter room7_WORKER_SPEED and the firm has GLOBAL_WORKER_SPEED.
    /// </summary>
    public const string ICU_WORKER_SPEED = "WORKER_SPEED";
    public const string ICU_INSTANT_JOB_CHANCE = "INSTANT_WORK_PROBABILITY";
    public const string PROCEDURE_PROFIT = "PROCEDURE_PROFITS";
    public const string PROCEDURE_SPEED = "PROCEDURE_JOB_SPEED";

    /// <summary>
    /// ZodBonusesService reads this group as firm-wide counters alone; a value stored under a
    /// room's prefix would not reach its answers.
    /// </summary>
    public const string INVESTIGATION_CUSTOMER_TIMEWAIT = "CUSTOMER_TIMEWAIT";
    public const string INVESTIGATION_DISCOUNT_INVESTIGATIONS = "DISCOUNT_INVESTIGATIONS";
    public const string INVESTIGATION_WORK_SPEED_DELIVERY = "WORK_SPEED_DELIVERY";
    public const string INVESTIGATION_WORK_SPEED_RECEPTION = "WORK_SPEED_RECEPTION";
    public const string INVESTIGATION_QUANTITY_EMPLOYEES_DRAFT = "QUANTITY_EMPLOYEES_DRAFT";
    public const string INVESTIGATION_DRAFT_UPDATE_TIME = "DRAFT_UPDATE_TIME";
    public const string INVESTIGATION_EMPLOYEES_TRAINING_LIMIT = "EMPLOYEES_TRAINING_LIMIT";
    public const string INVESTIGATION_EMPLOYEES_TRAINING_DISCOUNT = "EMPLOYEES_TRAINING_DISCOUNT";
    public const string INVESTIGATION_CLIENT_CREATION_SPEED = "INVESTIGATION_CLIENTS_CREATION_SPEED";
    public const string INVESTIGATION_MARKETING_DISCOUNT = "DISCOUNT_MARKETING";
    public const string INVESTIGATION_MARKETING_DURATION = "DURATION_MARKETING";

    /// <summary>
    /// A lawyer's attribute, one letter away from the investigation counter: TRAFFIC gives
    /// PROFIT_TRAFFIC here and PROFITS_TRAFFIC there.
    /// </summary>
    public static string GetProfitStat(string procedureType) => $"PROFIT_{procedureType}";

    /// <summary>
    /// Read as an amount of its own, whereas the stat without the suffix is added into the profit
    /// multiplier.
    /// </summary>
    public static string GetAbsoluteProfitStat(string procedureType) => $"PROFIT_{procedureType}_ABSOLUTE";

    /// <summary>
    /// Offices fill this in with a procedure type and production rooms with a document id, so the
    /// two kinds of name share one pattern.
    /// </summary>
    public static string GetJobSpeedStat(string procedureOrDocument) => $"JOB_SPEED_{procedureOrDocument}";

    /// <summary>
    /// The document id keeps its case here, unlike in the LESS patterns, which turn it into
    /// capitals.
    /// </summary>
    public static string GetLessDocumentsStat(string documentId) => $"PROCEDURE_LESS_{documentId}";

    public static string GetQueueTimeOutStat(string procedureType) => $"{procedureType}_QUEUE_TIMEOUT";

    public static string GetInstantJobStat(string procedureType) => $"INSTANT_{procedureType}";

    public static string GetClientsPerMinuteStat(string procedureType) => $"CLIENTS_{procedureType}_PER_MINUTE";

    /// <summary>
    /// Read for the room and the firm together. A document id of deed gives LESS_DEED.
    /// </summary>
    public static string GetOfficeImprovementLessDocumentBonus(string documentId) => $"LESS_{documentId.ToUpperInvariant()}";

    public static string GetDiscountUpgradesOfficeBonus(string procedureType) => $"DISCOUNT_{procedureType}_LEVEL_UP";

    public static string GetInvestigationProcedureProfitBonus(string procedureType) => $"PROFITS_{procedureType}";

    public static string GetInvestigationLessSalaryBonus(string procedureType) => $"SALARY_{procedureType}";

    public static string GetInvestigationDepositBonus(string procedureType) => $"DEPOSIT_{procedureType}";

    /// <summary>
    /// Capitals are forced so that a zone type written in lower case still meets the id: archive
    /// gives DISCOUNT_IMPROVEMENTS_ARCHIVE.
    /// </summary>
    public static string GetInvestigationOfficeImprovementDiscountBonus(string zoneType) =>
        $"DISCOUNT_IMPROVEMENTS_{zoneType.ToUpperInvariant()}";

    public static string GetInvestigationLawyerWorkSpeedBonus(string procedureType) => $"WORK_SPEED_LAWYER_{procedureType}";

    /// <summary>
    /// Narrower than the office improvement's id, since the procedure is added: deed and TRAFFIC
    /// give LESS_DEED_TRAFFIC.
    /// </summary>
    public static string GetInvestigationLessDocumentBonus(string documentId, string procedureType) =>
        $"LESS_{documentId.ToUpperInvariant()}_{procedureType}";

    public static string GetInvestigationStorageCapacityBonus(string zoneType) => $"CAPACITY_{zoneType.ToUpperInvariant()}";
}
