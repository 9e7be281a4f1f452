using Billable.Engine.Injection;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Construction;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Offices.Procedures;
using Billable.Firm.Ui.Menus.Offices;
using Billable.Modules.Behaviours;
using Billable.Modules.Selection;
using Billable.Modules.Tutorials;

namespace Billable.Firm.Tutorials.Catalogue;

/// <summary>From an empty office to the first fee.</summary>
public sealed class Intro_TutorialController(ITutorialView view) : ZodTutorialController(view)
{
    private const string RECEPTIONIST_TYPE = "RECEPTIONIST";
    private const string TRAFFIC_PROCEDURE_TYPE = "TRAFFIC";

    // Its script names rooms that only the first building has.
    public override bool ShouldBeCompleted() =>
        LawyersSystem.HiredLawyers.Count > 1
        || HasHappened($"{TRAFFIC_PROCEDURE_TYPE}_PROCEDURES_FINISHED")
        || IsNextVendrelUnlocked(FIRST_VENDREL_LEVEL);

    public override void SetVariables(IFsm controller)
    {
        SetBoolReference(controller, "ReceptionistHired", AreThereHiredEmployees(RECEPTIONIST_TYPE));
        SetBoolReference(controller, "LawyerHired", AreThereHiredLawyers());
        SetBoolReference(controller, "LawyerAssigned", IsLawyerAssignedToOffice(OFFICEROOM_ID));
        SetBoolReference(
            controller,
            "FirstCaseBegun",
            GetZoneController(OFFICEROOM_ID) is OfficeRoomController { IsWorkingOnProcedure: true }
        );
    }
}

/// <summary>The first office can go up a level.</summary>
public sealed class LevelUpRank_TutorialController(ITutorialView view) : ZodTutorialController(view)
{
    [Inject]
    private readonly IZoneCanLevelUpService _levelUpRule = null!;

    [Inject]
    private readonly DocumentSupply _supply = null!;

    [Inject]
    private readonly ISelectService _selectService = null!;

    // The script waits for this office to start building, so its menu must be open and a builder must be free. An office that
    // then waited for documents would be the lesson's fault.
    public override bool ShouldStart() =>
        UISystem.CurrentMenuInStack is OfficeRoomMenu { CurrentSubMenu: OfficeSubMenu, Zone: { Model.Id: OFFICEROOM_ID } office }
        && !IsZoneBuilding(OFFICEROOM_ID)
        && office.HasEnoughCurrencyToBuild()
        && office.CanLevelUp
        && _levelUpRule.ZoneMeetRequirementsToLevelUp(office)
        && _supply.FindIdleRoomForNextLevel(office) is null
        && IsAnyBuilderAvailable();

    public override bool ShouldBeCompleted() => GetZoneController(OFFICEROOM_ID) is { Model.Level: > 1 };

    // The graph begins a frame later, by when a tap could have taken away the page that it points at.
    public override void Start()
    {
        base.Start();
        _selectService.Lock(DialogFromFileSystem.NoTaps);
    }
}

/// <summary>The vault holds no more.</summary>
public sealed class VaultFull_TutorialController(ITutorialView view) : ZodTutorialController(view)
{
    [Inject]
    private readonly ICurrencyService _currencies = null!;

    public override bool ShouldStart() =>
        IsOnMainMenu()
        && IsTutorialCompleted(eZodTutorial.Intro)
        && _currencies.MoneyController.GetAmount() >= _currencies.MoneyController.CapacityService.CurrencyCapacity;

    // Its script names a room that only the first building has.
    public override bool ShouldBeCompleted() =>
        IsNextVendrelUnlocked(FIRST_VENDREL_LEVEL) || GetZoneController(ZodZonesConstants.VAULT_ID) is { Model.Level: > 1 };
}
