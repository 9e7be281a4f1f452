using Billable.Firm.People;
using Billable.Firm.Rooms;
using Billable.Modules.Cameras;
using Billable.Modules.People;
using Billable.Modules.Zones;

namespace Billable.Firm.Tutorials.Actions;

/// <summary>Has the camera follow a person until it is unlocked. The game does not use it.</summary>
public sealed class LockCameraOnPerson(IPeopleSystem people, ICameraService camera) : TutorialAction
{
    public bool SearchByType { get; set; }

    public int PeopleId { get; set; }

    public eZodPeopleType PeopleType { get; set; }

    protected override void OnEnter()
    {
        if (people.FindFirst(Matches) is ZodPeopleController { View: { } view })
            camera.LockOnElement(view.Node);
    }

    private bool Matches(PeopleController person) =>
        person is ZodPeopleController
        && (SearchByType ? person.Model.Template.Type == $"{PeopleType}" : person.Model.Id == PeopleId);
}

/// <summary>
/// Sets the camera off towards a room. It neither waits for the move nor holds the camera there. The game does not use it.
/// </summary>
public sealed class LockCameraOnZone(IZonesSystem zones, ICameraService camera) : TutorialAction
{
    private const float ZoomDuration = 0.3f;
    private const float MoveDuration = 0.5f;

    public required string ZoneId { get; set; }

    protected override void OnEnter()
    {
        if (zones.Find(ZoneId) is not ZodZoneController { View.ZoomPoint: var point })
            return;
        camera.ZoomTo(point.Zoom, ZoomDuration);
        camera.CenterOn(point.Position, MoveDuration).Forget();
    }
}
