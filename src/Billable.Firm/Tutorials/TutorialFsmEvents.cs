namespace Billable.Firm.Tutorials;

/// <summary>The gameplay events that a tutorial or a dialog can wait for. The subjects of an event fill its placeholders.</summary>
public static class TutorialFsmEvents
{
    public const string MENU_OPEN_FORMAT = "UI/OPEN/{0}";
    public const string MENU_CLOSED_FORMAT = "UI/CLOSE/{0}";
    public const string SUBMENU_SELECTED_FORMAT = "UI/SUBMENU_SELECTED/{0}";
    public const string ZONE_BUILD_START_FORMAT = "ZONE_BUILD_START/{0}";
    public const string ZONE_BUILT_FORMAT = "ZONE_BUILT/{0}";
    public const string ZONE_UPGRADED_FORMAT = "ZONE_UPGRADED/{0}/{1}";
    public const string EMPLOYEE_HIRED_FORMAT = "EMPLOYEE/HIRED/{0}";
    public const string LAWYER_HIRED = "LAWYER/HIRED";
    public const string CASE_TAKEN = "CASE/TAKEN";
    public const string CASE_INVESTIGATION_START = "CASE/INVESTIGATION_START";
    public const string IMPROVEMENT_UPGRADED = "OFFICE_ROOM/IMPROVEMENT_UPGRADED";
    public const string IMPROVEMENT_LEVEL_FORMAT = "IMPROVEMENT/{0}/{1}/{2}";
    public const string CASE_ELEMENT_CLICKED = "CASE_ELEMENT_CLICKED";
    public const string PROCEDURE_STARTED = "PROCEDURE/STARTED/{0}";
    public const string PROCEDURE_FINISHED = "PROCEDURE/FINISHED/{0}";
    public const string SKILL_ACTIVATED = "SKILL_ACTIVATED";
    public const string SKILL_SELECTED_FORMAT = "SKILLS/SELECTED/{0}";
    public const string SKILL_DESELECTED_FORMAT = "SKILLS/DESELECTED/{0}";
    public const string SKILL_USED_FORMAT = "SKILLS/USED/{0}";
    public const string REPUTATION_UPGRADE_TOGGLED = "REPUTATION/{0}/{1}";
    public const string TRAVEL_STARTED = "TRAVEL/VENDREL_{0}";
}
