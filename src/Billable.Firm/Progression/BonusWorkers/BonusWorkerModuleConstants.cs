/*
 * These strings are matched against design rows and key the saved job queues, so changing one
 * strands saved jobs.
 */
namespace Billable.Firm.Progression.BonusWorkers;

/// <summary>The kinds of bonus worker.</summary>
public static class BonusWorkerModuleConstants
{
    public const string BONUS_TYPE_NONE = "none";
    public const string BONUS_TYPE_BUILDER = "builder";
    public const string BONUS_TYPE_RESEARCHER = "researcher";
}
