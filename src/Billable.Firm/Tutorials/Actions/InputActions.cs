using Billable.Engine.Injection;
using Billable.Engine.StateMachines;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.People;
using Billable.Firm.Rooms;
using Billable.Modules.Cameras;
using Billable.Modules.People;
using Billable.Modules.Selection;
using Billable.Modules.Zones;

namespace Billable.Firm.Tutorials.Actions;

/// <summary>The base of the actions that narrow what can be tapped.</summary>
public abstract class InputAction : StateAction
{
    [Inject]
    protected ISelectService SelectService { get; } = null!;
}

/// <summary>Lets no tap through, until an action, a dialog or a menu that comes or goes says otherwise.</summary>
public sealed class LockInput : InputAction
{
    protected override void OnEnter() => SelectService.Lock(DialogFromFileSystem.NoTaps);
}

/// <summary>Lets only the control or room of one name be tapped.</summary>
public sealed class LockInputToElement : InputAction
{
    public required string ElementName { get; set; }

    protected override void OnEnter() => SelectService.Lock(ElementName);
}

/// <summary>Lets every tap through again.</summary>
public sealed class UnlockInput : InputAction
{
    protected override void OnEnter() => SelectService.Unlock();
}

/// <summary>Has the camera follow a person until it is unlocked.</summary>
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

/// <summary>Sets the camera off towards a room. It neither waits for the move nor holds the camera there.</summary>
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
