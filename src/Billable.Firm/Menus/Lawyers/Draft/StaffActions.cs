using Billable.Firm.People.Lawyers;

namespace Billable.Firm.Menus.Lawyers.Draft;

/// <summary>Whether a staff list manages the roster or fills an office.</summary>
public enum eStaffMenuMode
{
    STAFF_MENU,
    ASSIGN_MENU,
}

/// <summary>What the option under a lawyer's card does.</summary>
public enum eStaffAction
{
    FIRE,
    UNASSIGN,
    ASSIGN,
    REASSIGN,
}

/// <summary>Carries out the actions that a staff list offers in its mode. Each answers whether it did.</summary>
public interface ILawyerDraftStaffSubMenuListener
{
    bool OnFire(LawyerController lawyer) => false;

    bool OnAssign(LawyerController lawyer) => false;

    bool OnUnAssign(LawyerController lawyer) => false;

    bool OnReAssign(LawyerController lawyer) => false;

    /// <summary>The info popup has closed after an action.</summary>
    void OnPostHide()
    {
    }
}
