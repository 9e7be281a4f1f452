/*
 * Compares the stat names that three design tables raise with sets of names put together from the
 * constants and name helpers of the bonuses. The zones table supplies the procedures, documents
 * and room types that complete many of those names. Improvements are held to the room set or the
 * wider firm set, investigations to the firm set and attributes to the lawyer set. A name outside
 * its set becomes one finding, with its table and row.
 */
using static Billable.Firm.Progression.Bonuses.ZodBonusesConstants;

namespace Billable.Simulation.Checks.Tables;

/// <summary>Every stat that the design data raises is one that the bonuses service reads. Any other would do nothing, silently.</summary>
public sealed class StatNameRule : TableRule
{
    /// <summary>
    /// An id that ends in RECEPTION_01 also yields its building's prefix for three room counters:
    /// "B2_RECEPTION_01" would leave "B2_", which is put before each constant.
    /// </summary>
    public override IEnumerable<string> Check(Design design)
    {
        // A procedure that no zone names adds nothing to the sets, so a stat raised for it is
        // reported.
        var procedures = OfZones("procedure_type");
        var documents = OfZones("document_id");
        var rooms = OfZones("type");

        // What a room reads of its own counters and the firm's.
        HashSet<string> roomCounters =
        [
            LAWYER_INCOME,
            LAWYER_WORK_SPEED,
            LAWYER_LESS_SALARY,
            UPGRADE_QUEUE_LAWYER_OFFICE,
            WAITING_TIME_CLIENTS_OFFICE,
            RECEPTION_WORK_SPEED,
            PRODUCTION_WORK_SPEED,
            INSTANTANEOUS_PRODUCTION,
            DELIVERY_MOVEMENT_SPEED,
            STORAGE_CAPACITY,
            BUILD_ZONE,
            AMBULANCE_SPEED,
            AMBULANCE_EXTRA_PATIENT,
            ICU_WORKER_SPEED,
            ICU_INSTANT_JOB_CHANCE,
            .. OfZones("id")
                .Where(id => id.EndsWith("RECEPTION_01", StringComparison.Ordinal))
                .Select(id => id.Replace("RECEPTION_01", ""))
                .SelectMany(building =>
                    new[]
                    {
                        building + UPGRADE_QUEUE_RECEPTION,
                        building + WAITING_TIME_CLIENTS_RECEPTION,
                        building + ICU_BEDS_COUNT,
                    }
                ),
            .. documents.Select(GetOfficeImprovementLessDocumentBonus),
            .. procedures.Select(GetDiscountUpgradesOfficeBonus),
        ];
        // Contains the room set, so a firm-wide row may raise either kind. Document savings need a
        // name for each pair, document first: 3 documents and 4 procedures give 12.
        HashSet<string> firmCounters =
        [
            .. roomCounters,
            MARKETING_PRICE,
            INVESTIGATION_CUSTOMER_TIMEWAIT,
            INVESTIGATION_DISCOUNT_INVESTIGATIONS,
            INVESTIGATION_WORK_SPEED_DELIVERY,
            INVESTIGATION_WORK_SPEED_RECEPTION,
            INVESTIGATION_QUANTITY_EMPLOYEES_DRAFT,
            INVESTIGATION_DRAFT_UPDATE_TIME,
            INVESTIGATION_EMPLOYEES_TRAINING_LIMIT,
            INVESTIGATION_EMPLOYEES_TRAINING_DISCOUNT,
            INVESTIGATION_CLIENT_CREATION_SPEED,
            INVESTIGATION_MARKETING_DISCOUNT,
            INVESTIGATION_MARKETING_DURATION,
            .. Each(
                procedures,
                GetInvestigationProcedureProfitBonus,
                GetInvestigationLessSalaryBonus,
                GetInvestigationDepositBonus
            ),
            .. procedures.Select(GetInvestigationLawyerWorkSpeedBonus),
            .. documents.SelectMany(_ => procedures, GetInvestigationLessDocumentBonus),
            .. Each(rooms, GetInvestigationOfficeImprovementDiscountBonus, GetInvestigationStorageCapacityBonus),
        ];
        // Stands apart from the counters: an attribute that raises a counter's name is reported
        // unless a lawyer stat is spelled alike.
        HashSet<string> lawyerStats =
        [
            CLIENTS_SPEED,
            DELIVERY_SPEED,
            QUEUE_TIMEOUT,
            PROCEDURE_PROFIT,
            PROCEDURE_SPEED,
            ADDITIONAL_PROFIT_PROCEDURE,
            NO_DOCUMENTS,
            .. Each(procedures, GetProfitStat, GetAbsoluteProfitStat, GetJobSpeedStat, GetQueueTimeOutStat, GetInstantJobStat),
            .. procedures.Select(GetClientsPerMinuteStat),
            .. Each(documents, GetJobSpeedStat, GetLessDocumentsStat),
        ];

        // The type and the stat are separate columns, so the row id joins them in the check below.
        var firmWide = design
            .Column("improvements", "type")
            .Where(type => type.Value == "GLOBAL")
            .Select(type => type.Row)
            .ToHashSet();
        return
        [
            .. Unread("improvements", "statToImprove", row => firmWide.Contains(row) ? firmCounters : roomCounters),
            .. Unread("investigations", "statisticId", _ => firmCounters),
            .. Unread("attributes", "statToImprove", _ => lawyerStats),
        ];

        List<string> OfZones(string field) => [.. design.Column("zones", field).Select(zone => zone.Value).Distinct()];

        // The set is chosen per row, and the match is exact, case included.
        IEnumerable<string> Unread(string table, string field, Func<string, HashSet<string>> read) =>
            from stat in design.Column(table, field)
            where !read(stat.Row).Contains(stat.Value)
            select design.Finding(table, stat.Row, $"raises '{stat.Value}', which nothing reads");
    }

    /// <summary>
    /// Applies each helper to all subjects in turn: 2 helpers and 3 subjects give 6 names.
    /// </summary>
    private static IEnumerable<string> Each(List<string> subjects, params Func<string, string>[] names) =>
        names.SelectMany(subjects.Select);
}
