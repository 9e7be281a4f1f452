using Billable.Firm.People.Lawyers;

namespace Billable.Firm.Ui.Menus.Lawyers.Hiring;

/// <summary>Carries out the actions that a staff list offers in its mode. Each answers whether it did.</summary>
public interface ILawyerDraftStaffSubMenuListener
{
    /// <summary>Whether the list shows this lawyer.</summary>
    bool Lists(LawyerController lawyer) => true;

    bool OnFire(LawyerController lawyer) => false;

    bool OnAssign(LawyerController lawyer) => false;

    bool OnUnAssign(LawyerController lawyer) => false;

    bool OnReAssign(LawyerController lawyer) => false;

    /// <summary>The info popup has closed after an action.</summary>
    void OnPostHide() { }
}
