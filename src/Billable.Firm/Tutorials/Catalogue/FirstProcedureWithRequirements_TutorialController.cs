/*
 * Starts the lesson on paralegals and couriers when the first office's case needs a document,
 * either afresh or by picking up an interrupted lesson. ShouldStart accepts CanBegin or CanResume,
 * and the staff flags tell the graph which hires are already made. Completion depends on the
 * hires, not on the rooms.
 */
using Billable.Engine.Injection;
using Billable.Firm.Rooms.Offices;
using Billable.Modules.Behaviours;
using Billable.Modules.Tutorials;

namespace Billable.Firm.Tutorials.Catalogue;

/// <summary>A case needs a document, and nobody makes any.</summary>
public sealed class FirstProcedureWithRequirements_TutorialController(ITutorialView view) : DocumentsTutorialController(view)
{
    [Inject]
    private readonly ZodTutorialProgressService _progress = null!;

    /// <summary>
    /// CanResume takes the first unbuilt id in this order. With the first room built and every
    /// builder busy, only work on PARALEGAL_STATION_01 lets the lesson resume; work on a later
    /// entry does not.
    /// </summary>
    private readonly string[] _buildOrder = [PARALEGALROOM_ID, "PARALEGAL_STATION_01", DELIVERYROOM_ID, "DELIVERY_BOOTH_01"];

    public override bool ShouldStart() =>
        IsOnMainMenu()
        && IsFirstBuilding
        && (CanBegin() || CanResume())
        && GetZoneController(OFFICEROOM_ID) is OfficeRoomController { CurrentProcedure: { } procedure }
        && procedure.GetRequisites().Count > 0;

    public override bool ShouldBeCompleted() => !IsFirstBuilding || (IsParalegalHired && IsDeliveryHired);

    protected override void SetStaffVariables(IFsm controller)
    {
        SetBoolReference(controller, "ParalegalHired", IsParalegalHired);
        SetBoolReference(controller, "DeliveryHired", IsDeliveryHired);
    }

    /// <summary>
    /// With either room built this is false, which leaves only CanResume to start the lesson.
    /// </summary>
    private bool CanBegin() => !IsZoneBuilt(PARALEGALROOM_ID) && !IsZoneBuilt(DELIVERYROOM_ID) && IsAnyBuilderAvailable();

    // What an interrupted lesson has built, or is building, must not keep it from going on: the office cannot earn until it does.
    private bool CanResume() =>
        (
            _progress.HasBegun(Id)
            || _progress.HasBegun(nameof(eZodTutorial.FirstClickOverMedicationSupplies))
            || _progress.HasBegun(nameof(eZodTutorial.FirstClickOverDeliveryRoom))
        )
        && (
            IsAnyBuilderAvailable() || _buildOrder.FirstOrDefault(id => !IsZoneBuilt(id)) is not { } next || IsZoneBuilding(next)
        );
}
