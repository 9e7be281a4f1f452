using Billable.Engine.Injection;
using Billable.Engine.Storage;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Offices;
using Billable.Modules.Behaviours;
using Billable.Modules.Tutorials;

namespace Billable.Firm.Tutorials.Catalogue;

/// <summary>What the three ways into the lesson on paralegals and couriers have in common.</summary>
public abstract class DocumentsTutorialController(ITutorialView view) : ZodTutorialController(view)
{
    protected const string PARALEGALROOM_ID = ZodZonesConstants.MEDICATION_SUPPLIES_ID;
    protected const string DELIVERYROOM_ID = ZodZonesConstants.DELIVERY_ROOM_ID;

    private const string PARALEGAL_TYPE = "PARALEGAL";
    private const string DELIVERY_TYPE = "DELIVERY";

    protected bool IsFirstBuilding => !IsNextVendrelUnlocked(FIRST_VENDREL_LEVEL);

    protected bool IsParalegalHired => AreThereHiredEmployees(PARALEGAL_TYPE);

    protected bool IsDeliveryHired => AreThereHiredEmployees(DELIVERY_TYPE);

    public sealed override void SetVariables(IFsm controller)
    {
        if (!IsFirstBuilding)
            return;
        SetStaffVariables(controller);
        SetBoolReference(controller, "ParalegalRoomBuilt", IsZoneBuilt(PARALEGALROOM_ID));
        SetBoolReference(controller, "DeliveryRoomBuilt", IsZoneBuilt(DELIVERYROOM_ID));
    }

    protected abstract void SetStaffVariables(IFsm controller);
}

/// <summary>A case needs a document, and nobody makes any.</summary>
public sealed class FirstProcedureWithRequirements_TutorialController(ITutorialView view) : DocumentsTutorialController(view)
{
    [Inject] private readonly ZodTutorialProgressService _progress = null!;

    private readonly string[] _buildOrder = [PARALEGALROOM_ID, "PARALEGAL_STATION_01", DELIVERYROOM_ID, "DELIVERY_BOOTH_01"];

    public override bool ShouldStart() =>
        IsOnMainMenu() && IsFirstBuilding && (CanBegin() || CanResume())
        && GetZoneController(OFFICEROOM_ID) is OfficeRoomController { CurrentProcedure: { } procedure }
        && procedure.GetRequisites().Count > 0;

    public override bool ShouldBeCompleted() => !IsFirstBuilding || (IsParalegalHired && IsDeliveryHired);

    protected override void SetStaffVariables(IFsm controller)
    {
        SetBoolReference(controller, "ParalegalHired", IsParalegalHired);
        SetBoolReference(controller, "DeliveryHired", IsDeliveryHired);
    }

    private bool CanBegin() => !IsZoneBuilt(PARALEGALROOM_ID) && !IsZoneBuilt(DELIVERYROOM_ID) && IsAnyBuilderAvailable();

    // What an interrupted lesson has built, or is building, must not keep it from going on: the office cannot earn until it does.
    private bool CanResume() =>
        _progress.HasBegun(Id)
        && (IsAnyBuilderAvailable() || _buildOrder.FirstOrDefault(id => !IsZoneBuilt(id)) is not { } next || IsZoneBuilding(next));
}

/// <summary>The player has tapped one of the two rooms before any case needed it.</summary>
public abstract class FirstClickTutorialController(ITutorialView view, string roomId, string tappedPreference)
    : DocumentsTutorialController(view)
{
    [Inject] private readonly Preferences _preferences = null!;

    public override bool ShouldStart() =>
        IsOnMainMenu() && IsFirstBuilding && !IsParalegalHired && !IsDeliveryHired && !IsZoneBuilt(roomId)
        && AreZoneDependenciesMet(roomId) && IsAnyBuilderAvailable() && _preferences.GetInt(tappedPreference) > 0;

    public override bool ShouldBeCompleted() => !IsFirstBuilding || (IsParalegalHired && IsDeliveryHired && IsZoneBuilt(roomId));

    protected override void SetStaffVariables(IFsm controller) =>
        SetBoolReference(controller, "WorkersHired", IsParalegalHired && IsDeliveryHired);
}

/// <inheritdoc/>
public sealed class FirstClickOverMedicationSupplies_TutorialController(ITutorialView view)
    : FirstClickTutorialController(view, PARALEGALROOM_ID, TutorialCounters.ParalegalRoomTappedPreference);

/// <inheritdoc/>
public sealed class FirstClickOverDeliveryRoom_TutorialController(ITutorialView view)
    : FirstClickTutorialController(view, DELIVERYROOM_ID, TutorialCounters.DeliveryRoomTappedPreference);

/// <summary>A case needs a file from the archive.</summary>
public sealed class ArchiveRequirements_TutorialController(ITutorialView view) : ZodTutorialController(view)
{
    private const string ARCHIVE_REQUIREMENT_ID = "ARCHIVE";

    public override bool ShouldStart() => IsOnMainMenu() && ZonesSystem.FindFirst<OfficeRoomController>(NeedsArchive) is not null;

    private static bool NeedsArchive(OfficeRoomController office) =>
        office is { IsBuilt: true, CurrentProcedure: { } procedure } && procedure.GetRequisites().ContainsKey(ARCHIVE_REQUIREMENT_ID);
}
