using System.Globalization;
using Billable.Engine.Injection;
using Billable.Firm.Data.Statistics;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.LiveOps.Seasons.Prizes;
using Billable.Firm.LiveOps.Sessions;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.Reporting;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Cases;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Ui.Menus.Emergencies;
using Billable.Firm.Ui.Menus.Improvements;
using Billable.Firm.Ui.Menus.Skills;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using Billable.Modules.Cameras;
using Billable.Modules.Tutorials;
using Billable.Modules.Zones;
using static Billable.Firm.Tutorials.TutorialFsmEvents;

namespace Billable.Firm.Tutorials;

/// <summary>Where gameplay reports whatever a tutorial, a dialog or analytics may care about.</summary>
public interface IGameplayEventsListener
{
    void OnMenuWillOpen(Menu menu);

    void OnMenuDidOpen(Menu menu);

    void OnMenuWillClose(Menu menu);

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

/// <summary>Turns happenings into named events for the running tutorial and the waiting dialogs, and starts tutorials.</summary>
public sealed class GameplayEventsListener : IGameplayEventsListener
{
    public const float CameraZoomDuration = 0.4f;

    private const string Any = "ANY";
    private const float BirdsEyeZoom = 1f;

    [Inject]
    private readonly ITutorialsService _tutorials = null!;

    [Inject]
    private readonly ZodTutorialsHelper _tutorialGate = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly ZodStatisticsService _statistics = null!;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly IZodAnalyticsService _analytics = null!;

    [Inject]
    private readonly IPrestigeService _prestige = null!;

    [Inject]
    private readonly ISessionService _sessions = null!;

    [Inject]
    private readonly ICameraService _camera = null!;

    [Inject]
    private readonly ZodSeasonPrizeClaimService _seasonPrizes = null!;

    [Inject]
    private readonly ISeasonEndDialogService _seasonEndDialog = null!;

    private readonly List<IGameplaySecondaryListener> _listeners = [];
    private float _savedZoom;

    private bool IsInTutorial => _tutorialGate.IsAnyTutorialRunning;

    public void AddSecondaryListener(IGameplaySecondaryListener listener)
    {
        if (!_listeners.Contains(listener))
            _listeners.Add(listener);
    }

    public void RemoveSecondaryListener(IGameplaySecondaryListener listener) => _listeners.Remove(listener);

    public void OnZoneBuildStarted(ZoneController zone) => SendGameplayEvent(ZONE_BUILD_START_FORMAT, zone.Model.Id);

    public void OnZoneBuildFinished(ZoneController zone)
    {
        _statistics.OnZoneLevelUp(zone);
        if (IsInTutorial || !_tutorialGate.TryStartBuildRelatedTutorial(zone))
            SendGameplayEvent(ZONE_BUILT_FORMAT, zone.Model.Id);

        // The lesson on documents needs an idle builder, and an office that waits for documents starts no other case.
        if (!IsInTutorial)
            _tutorialGate.TryStartProcedureStartTutorial();
    }

    public void OnZoneUpgradeStarted(ZoneController zone) =>
        SendGameplayEvent(ZONE_UPGRADED_FORMAT, zone.Model.Id, zone.Model.Level);

    public void OnZoneImprovementUpgraded(string zoneId, string improvementId)
    {
        _prestige.RefreshPrestige();
        var zone = _zones.Find(zoneId) as ZodZoneController;
        (zone?.Hierarchy.ParentZone as ZodZoneController ?? zone)?.CheckUpgradableZoneView();
        zone?.RefreshAfterImprovementUpgrade();
        (_ui.CurrentMenuInStack as IImprovementWidgetListener)?.OnImproveLevelUp();
        if (!IsInTutorial)
            return;

        SendGameplayEvent(IMPROVEMENT_UPGRADED);
        if ((zone as OfficeRoomController)?.Improvements.GetImprovement(improvementId) is { } improvement)
            SendGameplayEvent(IMPROVEMENT_LEVEL_FORMAT, zoneId, improvementId, improvement.Level);
    }

    public void OnOfficeProcedureStarted(string procedureType)
    {
        SendGameplayEvent(PROCEDURE_STARTED, procedureType);
        if (!IsInTutorial)
            _tutorialGate.TryStartProcedureStartTutorial();
    }

    public void OnOfficeProcedureFinished(string procedureType)
    {
        SendGameplayEvent(PROCEDURE_FINISHED, procedureType);
        if (!IsInTutorial)
            _tutorialGate.TryStartProcedureFinishTutorial();
    }

    public void OnCaseTaken() => SendGameplayEvent(CASE_TAKEN);

    public void OnCaseInvestigationStarted() => SendGameplayEvent(CASE_INVESTIGATION_START);

    public void OnCaseElementButtonClick(CaseElementModel caseElement) => SendGameplayEvent(CASE_ELEMENT_CLICKED);

    public void OnCaseCompleted() { }

    public void OnSpecialCaseCreated()
    {
        if (IsInTutorial)
            return;

        _tutorialGate.TryStartTutorial(eZodTutorial.Season01Start);
        _tutorialGate.TryStartTutorial(eZodTutorial.Season02Start);
    }

    public void OnCurrencyUpdated() => _tutorialGate.TryStartCurrencyRelatedTutorials();

    public void OnEmployeeHired(string employeeType) => SendGameplayEvent(EMPLOYEE_HIRED_FORMAT, employeeType);

    public void OnLawyerHired() => SendGameplayEvent(LAWYER_HIRED);

    public void OnSkillPrizeReceived()
    {
        if (!IsInTutorial)
            _tutorialGate.TryStartTutorial(eZodTutorial.FirstSkill);
    }

    public void OnSkillActivated() => SendGameplayEvent(SKILL_ACTIVATED);

    public void OnSkillSelected(string skillID) => SendAlsoAsAny(SKILL_SELECTED_FORMAT, skillID);

    public void OnSkillDeselected(string skillID) => SendAlsoAsAny(SKILL_DESELECTED_FORMAT, skillID);

    public void OnSkillUsed(string skillID, string zoneID, bool isPersistentActivation)
    {
        SendAlsoAsAny(SKILL_USED_FORMAT, skillID);
        if (!isPersistentActivation)
            _statistics.OnSkillUsed();
    }

    public void OnReputationLevelUp(int level) =>
        _analytics.SendZodEvent($"{level}", [AnalyticsConstants.CAT_REPUTATION, "Level"], _sessions.GetDaysSinceFirstSession());

    public void OnReputationUpgradeToggled(string upgradeId, bool on)
    {
        var state = on ? "ON" : "OFF";
        SendGameplayEvent(REPUTATION_UPGRADE_TOGGLED, state, upgradeId);
        SendGameplayEvent(REPUTATION_UPGRADE_TOGGLED, state, Any);
        _analytics.SendZodEvent(
            upgradeId,
            [AnalyticsConstants.CAT_REPUTATION, AnalyticsConstants.CAT_REPUTATION_UPGRADE, on ? "On" : "Off"]
        );
    }

    public void OnStartTravel(int level) => SendGameplayEvent(TRAVEL_STARTED, $"{level:00}");

    public void OnMenuWillOpen(Menu menu)
    {
        if (menu is not VendrelSkillMenu)
            return;

        _savedZoom = _camera.ZoomFactor;
        _camera.ZoomTo(BirdsEyeZoom, CameraZoomDuration);
    }

    public void OnMenuDidOpen(Menu menu)
    {
        SendAlsoAsAny(MENU_OPEN_FORMAT, menu.Node.Name.ToUpperInvariant());
        if (menu is EmergenciesMenu)
            _analytics.SendZodEvent(
                "MENU_OPENED",
                [AnalyticsConstants.CAT_EMERGENCIES, "Any"],
                _sessions.GetDaysSinceFirstSession()
            );
        if (IsInTutorial)
            return;

        _tutorialGate.TryStartTutorialAfterMenuOpens(menu);
        if (menu is VendrelSkillMenu)
            RefreshBuildIndicators();
    }

    public void OnMenuWillClose(Menu menu)
    {
        if (menu is VendrelSkillMenu)
            _camera.ZoomTo(_savedZoom, CameraZoomDuration);
    }

    public void OnMenuDidClose(Menu menu)
    {
        SendAlsoAsAny(MENU_CLOSED_FORMAT, menu.Node.Name.ToUpperInvariant());
        if (_ui.MenusStack.Count == 0 && !IsInTutorial)
            _tutorialGate.TryStartTutorialAfterMenuCloses();

        _seasonPrizes.CheckPrizeClaim();
        _seasonEndDialog.TryShowEndDialog();
        if (menu is VendrelSkillMenu)
            RefreshBuildIndicators();
        if (_ui.MenusStack.Count == 0)
            _ui.Header.Refresh();
    }

    public void OnSubMenuSelected(int index) => SendGameplayEvent(SUBMENU_SELECTED_FORMAT, index);

    private void SendAlsoAsAny(string format, string subject)
    {
        SendGameplayEvent(format, subject);
        SendGameplayEvent(format, Any);
    }

    private void SendGameplayEvent(string format, params ReadOnlySpan<object?> subjects) =>
        SendGameplayEvent(string.Format(CultureInfo.InvariantCulture, format, subjects));

    private void SendGameplayEvent(string eventId)
    {
        if (IsInTutorial)
            _tutorials.OnGameplayEventTriggered(eventId);

        // A listener removes itself once it has heard its event.
        foreach (var listener in _listeners.ToArray())
            listener.OnGameplayEvent(eventId);
    }

    private void RefreshBuildIndicators()
    {
        foreach (var zone in _zones.Find<ZodZoneController>(static zone => !zone.IsBuilt && !zone.Build.IsBuilding))
            zone.RefreshRoofAndBuildIndicator();
    }
}
