/*
 * Declares the calls by which gameplay reports what has happened, and the listener that hears of
 * it as plain text. GameplayEventsListener turns the menu calls into such names. Menu calls have
 * four stages, will open, did open, will close and did close, and the order matters to whoever
 * saves state in one and restores it in another.
 */
using Billable.Firm.Rooms.Cases;
using Billable.Framework.Ui;
using Billable.Modules.Zones;

namespace Billable.Firm.Core.Events;

/// <summary>Waits for a gameplay event, such as "PROCEDURE/FINISHED/TRAFFIC".</summary>
public interface IGameplaySecondaryListener
{
    /// <summary>
    /// Names are paths split by slashes: OnSubMenuSelected(2) sends "UI/SUBMENU_SELECTED/2".
    /// Changing a part of a name breaks a match on it without a compile error.
    /// </summary>
    void OnGameplayEvent(string eventName);
}

/// <summary>Where gameplay reports whatever a tutorial, a dialog or analytics may care about.</summary>
public interface IGameplayEventsListener
{
    void OnMenuWillOpen(Menu menu);

    void OnMenuDidOpen(Menu menu);

    void OnMenuWillClose(Menu menu);

    /// <summary>
    /// To be called once the menu has left the stack, as the listener takes an empty stack to mean
    /// that the last one has closed.
    /// </summary>
    void OnMenuDidClose(Menu menu);

    void OnSubMenuSelected(int index);

    void AddSecondaryListener(IGameplaySecondaryListener listener);

    void RemoveSecondaryListener(IGameplaySecondaryListener listener);

    void OnZoneBuildStarted(ZoneController zone);

    void OnZoneBuildFinished(ZoneController zone);

    void OnZoneUpgradeStarted(ZoneController zone);

    void OnZoneImprovementUpgraded(string zoneId, string improvementId);

    void OnOfficeProcedureStarted(string procedureType);

    void OnOfficeProcedureFinished(string procedureType);

    void OnCaseTaken();

    void OnCaseInvestigationStarted();

    void OnCaseElementButtonClick(CaseElementModel caseElement);

    void OnCaseCompleted();

    void OnSpecialCaseCreated();

    void OnCurrencyUpdated();

    void OnEmployeeHired(string employeeType);

    void OnLawyerHired();

    void OnSkillPrizeReceived();

    void OnSkillActivated();

    void OnSkillSelected(string skillID);

    void OnSkillDeselected(string skillID);

    void OnSkillUsed(string skillID, string zoneID, bool isPersistentActivation);

    void OnReputationLevelUp(int level);

    void OnReputationUpgradeToggled(string upgradeId, bool on);

    void OnStartTravel(int level);
}
