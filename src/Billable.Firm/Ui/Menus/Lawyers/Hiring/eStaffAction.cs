namespace Billable.Firm.Ui.Menus.Lawyers.Hiring;

/// <summary>What the option under a lawyer's card does.</summary>
public enum eStaffAction
{
    FIRE,
    UNASSIGN,
    ASSIGN,
    REASSIGN,
}
