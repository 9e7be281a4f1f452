using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.Dialogs;
using Billable.Firm.People;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Staff;
using Billable.Firm.Progression.Builders;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Stack;
using Billable.Framework.GameData.Statistics;
using Billable.Modules.Behaviours;
using Billable.Modules.Cities;
using Billable.Modules.People;
using Billable.Modules.Tutorials;
using Billable.Modules.Zones;

namespace Billable.Firm.Tutorials.Catalogue;

/// <summary>The base of the firm's tutorial rules, with the questions they ask of the game.</summary>
public abstract class ZodTutorialController(ITutorialView view) : TutorialController(view)
{
    protected const string OFFICEROOM_ID = "OFFICEROOM_TRAFFIC_01";
    protected const int FIRST_VENDREL_LEVEL = 1;
    protected const int SECOND_VENDREL_LEVEL = 2;

    [Inject]
    private readonly IDialogService _dialogService = null!;

    [Inject]
    private readonly EmployeesSystem _employeesSystem = null!;

    [Inject]
    private readonly ZodTutorialsHelper _tutorialsHelper = null!;

    [Inject]
    private readonly UIZonesAdapter _uiZonesAdapter = null!;

    [Inject]
    private readonly IInvestigationSystem _investigationSystem = null!;

    [Inject]
    private readonly IBuildersService _builderService = null!;

    [Inject]
    private readonly IStatisticsSystem _statisticsSystem = null!;

    [Inject]
    private readonly IPeopleSystem _peopleSystem = null!;

    [Inject]
    protected IZonesSystem ZonesSystem { get; } = null!;

    [Inject]
    protected ZodUISystem UISystem { get; } = null!;

    [Inject]
    protected LawyersSystem LawyersSystem { get; } = null!;

    [Inject]
    protected ICitySystem CitySystem { get; } = null!;

    protected int BuildingLevel => CitySystem.CurrentLoadedCity?.Model.Level ?? FIRST_VENDREL_LEVEL;

    public override void SetVariables(IFsm controller) { }

    public override bool ShouldStart() => true;

    public override bool ShouldBeCompleted() => false;

    protected override void SubscribeToEventsInternal() { }

    protected override void UnSubscribeToEventsInternal() { }

    protected static bool SetBoolReference(IFsm? controller, string name, bool value) =>
        SetReference(controller, name, value, fsm => fsm.SetGlobalBool(name, value));

    protected static bool SetIntReference(IFsm? controller, string name, int value) =>
        SetReference(controller, name, value, fsm => fsm.SetGlobalInt(name, value));

    protected static bool SetFloatReference(IFsm? controller, string name, float value) =>
        SetReference(controller, name, value, fsm => fsm.SetGlobalFloat(name, value));

    protected static bool SetStringReference(IFsm? controller, string name, string value) =>
        value.Length > 0 && SetReference(controller, name, value, fsm => fsm.SetGlobalString(name, value));

    /// <summary>Stores where the camera looks at a room. Without a name, the variable is the one called like the room.</summary>
    protected void SetZoneViewObjectReference(IFsm controller, string variableName, string id) =>
        controller.SetGameObject(
            variableName.Length > 0 ? variableName : id,
            GetZoneController(id)?.View?.ZoomPoint.Transform.Node
        );

    protected void SetPeopleViewObjectReference(IFsm controller, string variableName, int id)
    {
        if (_peopleSystem.FindFirst(person => person.Model.Id == id) is ZodPeopleController { View: { } view })
            controller.SetGameObject(variableName, view.Node);
    }

    protected bool IsOnMainMenu() => UISystem.MainMenu.IsVisible && UISystem.MenusStack.Count == 0 && !_dialogService.IsVisible;

    /// <summary>Whether a statistic has counted anything.</summary>
    protected bool HasHappened(string statistic) => _statisticsSystem.GetInt(statistic) > 0;

    protected bool AreThereHiredLawyers() => LawyersSystem.HiredLawyers.Count > 0;

    protected bool AreThereHiredEmployees(string employeeType) =>
        _employeesSystem.HiredEmployees.Values.Any(employee => employee.Model.Template.Type == employeeType);

    protected ZodZoneController? GetZoneController(string zoneId) => ZonesSystem.Find(zoneId) as ZodZoneController;

    protected bool IsZoneBuilt(string zoneId) => GetZoneController(zoneId) is { IsBuilt: true };

    protected bool IsZoneBuilding(string zoneId) => GetZoneController(zoneId) is { Build.IsBuilding: true };

    protected bool AreZoneDependenciesMet(string zoneId) =>
        GetZoneController(zoneId) is { } zone && _uiZonesAdapter.AreZoneDependenciesMet(zone);

    protected bool IsLawyerAssignedToOffice(string zoneId) =>
        GetZoneController(zoneId) is OfficeRoomController { Lawyer: not null };

    protected bool IsTutorialCompleted(eZodTutorial tutorial) => _tutorialsHelper.IsTutorialCompleted(tutorial);

    /// <summary>Whether the player is in a building after that one.</summary>
    protected bool IsNextVendrelUnlocked(int maxLevel) => maxLevel < BuildingLevel;

    protected bool IsResearchUnlocked(string investigationId) => _investigationSystem.IsInvestigationUnlocked(investigationId);

    protected bool IsAnyBuilderAvailable() => _builderService.ThereIsAnyIdle;

    private static bool SetReference<T>(IFsm? controller, string name, T value, Action<IFsm> set)
    {
        if (controller is null || name.Length == 0)
            return false;
        set(controller);
        Log.Info($"#Tutorial# Set {name} to {value}");
        return true;
    }
}
