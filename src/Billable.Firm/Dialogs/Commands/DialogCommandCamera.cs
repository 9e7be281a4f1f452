/*
 * Steers the camera from one script line, whose first word picks the branch in Process. An object
 * or a room becomes a point to glide to, with a short wait, while a person is locked on to and
 * followed. Rooms are found by FindRoom, either by name or as the first office whose current or
 * last completed case has a given requirement. A missing room throws, but a missing person leaves
 * the camera as it is.
 */
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.People;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Offices.Procedures;
using Billable.Firm.World.Buildings;
using Billable.Modules.Cameras;
using Billable.Modules.People;
using Billable.Modules.Zones;

namespace Billable.Firm.Dialogs.Commands;

/// <summary>CAMERA: moves to an object or a room, follows a person, or locks and unlocks. A move unlocks.</summary>
public sealed class DialogCommandCamera(
    ICameraService camera,
    IZonesSystem zones,
    IPeopleSystem people,
    IVendrelDependantDataProvider ids
) : DialogCommandBase
{
    private const float CenterSeconds = 0.5f;
    private const float ZoomSeconds = 0.3f;
    /// <summary>
    /// Shorter than CenterSeconds, so the script goes on 0.1 seconds before the time given to the
    /// centring is up.
    /// </summary>
    private const float WaitSeconds = 0.4f;
    private const float FollowZoom = 0.25f;

    private string _targetType = "";
    private string _targetName = "";
    private string _extra = "";

    public override IEnumerable<Wait> Process()
    {
        switch (_targetType)
        {
            case "OBJECT":
                yield return CenterCameraOnTransform(Require(_targetName).Transform);
                break;
            case "ZONE":
                yield return CenterCameraOnZone();
                break;
            case "PEOPLE":
                CenterCameraOnPerson();
                yield return Wait.NextFrame;
                break;
            case "LOCK":
                camera.Lock();
                break;
            case "UNLOCK":
                camera.Unlock();
                break;
        }
    }

    protected override void Read(CommandLine line)
    {
        _targetType = line.Word(1);
        _targetName = line.Optional(2) ?? "";
        _extra = line.Optional(3) ?? "";
    }

    private Wait CenterCameraOnZone()
    {
        // A room that has no view ends in the same exception as a room that is not found.
        var point =
            FindRoom()?.View?.ZoomPoint ?? throw new InvalidOperationException($"There is no room {_targetName} {_extra}.");
        return CenterCameraOnTransform(point.Transform, point.Zoom);
    }

    private Wait CenterCameraOnTransform(Transform target, float? zoom = null)
    {
        // Must come before the move, as an earlier LOCK or PEOPLE command may still hold the
        // camera.
        camera.Unlock();
        if (zoom is { } factor)
            camera.ZoomTo(factor, ZoomSeconds);
        // The move is not awaited; the fixed wait returned below is what holds the script.
        camera.CenterOn(target.Position, CenterSeconds).Forget();
        return Wait.Seconds(WaitSeconds);
    }

    private void CenterCameraOnPerson()
    {
        // The pattern fails both for no match and for a person without a view, so there is a node
        // to follow past this point.
        if (people.FindFirst(person => person.Model.Template.Type == _targetName) is not ZodPeopleController { View: { } view })
            return;

        camera.LockOnElement(view.Node);
        camera.ZoomTo(FollowZoom, CenterSeconds);
    }

    /// <summary>
    /// A plain name is tried as a zone id first, and only then through the id that the provider
    /// gives for it. In the two office cases the third word is the requirement.
    /// </summary>
    private ZodZoneController? FindRoom() =>
        _targetName switch
        {
            "OFFICE_WITH_REQUIREMENT" => GetFirstOfficeWithRequirement(_extra),
            "OFFICE_LAST_CASE_REQUIREMENT" => GetFirstOfficeWithLastCompletedCaseWithRequirement(_extra),
            _ => (zones.Find(_targetName) ?? zones.Find(ids.GetIdByCurrentVendrel(_targetName))) as ZodZoneController,
        };

    private OfficeRoomController? GetFirstOfficeWithRequirement(string requirementId) =>
        FindOffice(requirementId, office => office.CurrentProcedure);

    private OfficeRoomController? GetFirstOfficeWithLastCompletedCaseWithRequirement(string requirementId) =>
        FindOffice(requirementId, office => office.LastCompletedProcedure);

    /// <summary>
    /// An office with no such case never matches, not even for NONE, because the null check comes
    /// before the switch. NONE therefore means a case that needs nothing, ANY one that needs at
    /// least one thing, and any other word one that needs that very id.
    /// </summary>
    private OfficeRoomController? FindOffice(string requirementId, Func<OfficeRoomController, ProcedureModel?> caseOf) =>
        zones.FindFirst<OfficeRoomController>(office =>
            office.IsBuilt
            && caseOf(office)?.GetRequisites() is { } needs
            && requirementId switch
            {
                "ANY" => needs.Count > 0,
                "NONE" => needs.Count == 0,
                _ => needs.ContainsKey(requirementId),
            }
        );
}
