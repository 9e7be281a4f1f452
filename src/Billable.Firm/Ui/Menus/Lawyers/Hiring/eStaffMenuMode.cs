namespace Billable.Firm.Ui.Menus.Lawyers.Hiring;

/// <summary>Whether a staff list manages the roster or fills an office.</summary>
public enum eStaffMenuMode
{
    STAFF_MENU,
    ASSIGN_MENU,
}
