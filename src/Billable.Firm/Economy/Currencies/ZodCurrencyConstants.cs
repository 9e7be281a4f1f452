/*
 * Labels that go with an amount of money when it is added or spent. Salaries, for example, are
 * charged under EMPLOYEE_TYPE and time away is credited under WELCOME_ITEM_TYPE. Being constants,
 * they are compiled into the code that uses them, so a changed value needs that code rebuilt.
 */
namespace Billable.Firm.Economy.Currencies;

/// <summary>The reasons for which money comes and goes.</summary>
public static class ZodCurrencyConstants
{
    public const string PROCEDURE_ITEM_TYPE = "Procedure";
    public const string INVESTIGATION_ITEM_TYPE = "Investigation";
    public const string BUILD_ITEM_TYPE = "Build";
    public const string IMPROVEMENT_ITEM_TYPE = "Improvement";
    public const string EMPLOYEE_TYPE = "Employee";
    public const string STUDY_ITEM_TYPE = "Study";
    public const string SPECIAL_CASE_PRIZE_TYPE = "SpecialCasePrize";
    public const string VIP_ITEM_TYPE = "Vip";
    public const string TUTORIAL_ITEM_TYPE = "Tutorial";
    public const string WELCOME_ITEM_TYPE = "Welcome";
    public const string QUEST_TYPE = "Quests";
    public const string EMERGENCY_TYPE = "Emergency";
    public const string CLUB_UNLOCK_TYPE = "ClubUnlock";
    public const string MARKETING_TYPE = "Marketing";
    public const string DEPOSIT_ITEM_TYPE = "Deposit";
    public const string SEASON_ITEM_TYPE = "Season";
    public const string ICU_ITEM_TYPE = "ICU";
}
