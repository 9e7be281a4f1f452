/*
 * Decides when three lessons about documents may begin: two after a tap on a certain room, one
 * when a case calls for an archive file. The two tap lessons differ only in the room id and
 * counter they hand to their shared base, which checks building, staff, room and builders. The
 * archive lesson looks through the offices afresh whenever it is asked.
 */
using Billable.Engine.Injection;
using Billable.Engine.Storage;
using Billable.Firm.Rooms.Offices;
using Billable.Modules.Behaviours;
using Billable.Modules.Tutorials;

namespace Billable.Firm.Tutorials.Catalogue;

/// <summary>The player has tapped one of the two rooms before any case needed it.</summary>
public abstract class FirstClickTutorialController(ITutorialView view, string roomId, string tappedPreference)
    : DocumentsTutorialController(view)
{
    [Inject]
    private readonly Preferences _preferences = null!;

    /// <summary>
    /// The counter is only read here, so a tap made while no builder was free still counts once one
    /// is.
    /// </summary>
    public override bool ShouldStart() =>
        IsOnMainMenu()
        && IsFirstBuilding
        && !IsParalegalHired
        && !IsDeliveryHired
        && !IsZoneBuilt(roomId)
        && AreZoneDependenciesMet(roomId)
        && IsAnyBuilderAvailable()
        && _preferences.GetInt(tappedPreference) > 0;

    /// <summary>
    /// Either hire alone stops the lesson from starting, but both hires and the room are needed to
    /// complete it within the first building.
    /// </summary>
    public override bool ShouldBeCompleted() => !IsFirstBuilding || (IsParalegalHired && IsDeliveryHired && IsZoneBuilt(roomId));

    /// <summary>
    /// One flag stands for both hires: a paralegal without a courier gives false.
    /// </summary>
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

    /// <summary>
    /// An office without a current case fails the pattern, so no requisites are read. The key alone
    /// decides, not the value stored under it.
    /// </summary>
    private static bool NeedsArchive(OfficeRoomController office) =>
        office is { IsBuilt: true, CurrentProcedure: { } procedure }
        && procedure.GetRequisites().ContainsKey(ARCHIVE_REQUIREMENT_ID);
}
